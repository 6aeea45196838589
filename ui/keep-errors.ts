import type { Query, QueryCache } from '@tanstack/react-query';

/**
 * Lets the reason why a question has no answer stay while it is asked again: the cache would forget it with each try, and it would blink. And has
 * `errorUpdateCount` tell how many times in a row it was not answered.
 */
export function keepErrors(cache: QueryCache) {
  const reasons = new WeakMap<Query, Error>();
  cache.subscribe((event) => {
    if (event.type !== 'updated') return;
    const { query, action } = event;
    const reason = reasons.get(query);
    if (action.type === 'error') reasons.set(query, action.error);
    else if (action.type === 'fetch' && reason && query.state.data === undefined) query.setState({ error: reason, status: 'error' });
    // It was answered, or is another question now, as with another account.
    else if (query.state.error === null) reasons.delete(query);
    if (action.type === 'success' && query.state.errorUpdateCount > 0) query.setState({ errorUpdateCount: 0 });
  });
}
