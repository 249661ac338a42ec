/** A month of site supervision. Twelve at most are kept; they start anew after a load. */
export interface QcMonth {
  m: number;
  found: number;
  fixed: number;
  disp: number;
}
