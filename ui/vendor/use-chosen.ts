import { usePlace } from '../place.ts';

/** What the address names behind its page: "job-9f77" in "#/orders/job-9f77". */
export const useChosen = () => usePlace().split('/')[2];
