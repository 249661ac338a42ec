export type Buyer = 'gold' | 'gold2' | 'normal' | 'picky' | 'shady';

/** Saved. */
export interface Flat {
  st: 'wait' | 'ok' | 'remarks' | 'claim' | 'court';
  defects: number;
  buyer: Buyer;
  claim?: 'claim' | 'court' | null; // what the owner means to do; without a defect nothing comes of it
  just?: boolean; // there is a defect behind it
  flood?: boolean;
  outcome?: 'won' | 'lost'; // of a dispute; such a flat is never disputed again
}

/** Saved. `kind`: start keys flood lost noqc queue leak heating elevator expert gold uk. */
export interface OccLog {
  m: number;
  kind: string;
  text: string;
  tone?: 'good' | 'info' | 'bad';
  flat?: number;
}

/** Saved. Counts of flats; `m` move-in month, `month` project month. */
export interface OccDay {
  m: number;
  month: number;
  keys: number;
  viewings: number;
  remarks: number;
  lost: number;
  claims: number;
  ok: number;
  total: number;
}
