export type Slot = 'sod' | 'ksp' | 'qc' | 'id' | 'handover' | 'mobile' | 'ai'; // every loop runs in this order
export type Stack = Record<Slot, string>; // product key for each slot; saved

/** Row of the catalogue. The live rows are rewritten by the market: never saved, never written to by readers.
    Parameters stand beside the fixed fields; each slot has its own. */
export interface Product {
  name: string;
  vendor?: string; // missing: free product
  cost: number; // for one project; 0 marks the slot's free product
  rollout?: number; // months
  desc?: string; // later products only
  approve?: number;
  catchCollisions?: number;
  breakChance?: number; // sod
  delayMult?: number;
  see?: boolean; // ksp
  detect?: number;
  dispute?: number;
  punchFind?: number;
  punchFix?: number; // qc, partly mobile
  app?: boolean;
  revealsGp?: boolean;
  subSwap?: boolean; // qc
  missingChance?: number;
  missingMonths?: [number, number]; // id
  lateFix?: number;
  rating?: number; // handover
  idMult?: number;
  fix?: number; // mobile
  approveMult?: number; // ai
}

/** What a slot does in a project: a copy of the row with the vendor's synergy in it. */
export type SoftwareEffect = Product & { syn?: number };
