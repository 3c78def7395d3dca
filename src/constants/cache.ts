/** Storage keys for the time at which each reminder was last shown. */
export const CACHE_COUNTER_CHECK_AFTERSALE = 'qov-cache-check-aftersale'
export const CACHE_COUNTER_PICKUP = 'qov-cache-check-pickup'
export const CACHE_COUNTER_HITAO_TIPS = 'qov-cache-counter-haitao-tips'
