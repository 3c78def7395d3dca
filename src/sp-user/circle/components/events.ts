declare module '@/kit/bus' {
  interface BusEvents {
    /** A post or its counts have changed. */
    refreshPage: []
    /** Toggles every community video player; with `false` it only pauses them. */
    videoPlayChange: [shouldPlay?: false]
    videoSeek: [percent: number]
    videoProgress: [percent: number]
  }
}

export {}
