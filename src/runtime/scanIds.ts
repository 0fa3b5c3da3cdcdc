let lastId = 0;

/** By its id a caller knows the scanner's answer to its own request. */
export const getNextScanId = () => ++lastId;
