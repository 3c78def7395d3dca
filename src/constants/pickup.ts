/**
 * Exports nothing, but makes this a module that the index can import.
 */
export {}
