import { useState } from 'react';

/** Why a question has no answer yet. It is said on while the question is asked again, until the answer comes. */
export function useLastError({ error, isAnswered }: { error: unknown; isAnswered: boolean }) {
  const [last, setLast] = useState(error);
  const lasting = isAnswered ? error : (error ?? last);
  if (lasting !== last) setLast(lasting);
  return lasting;
}
