export class BrokerError extends Error {
  override readonly name = 'BrokerError';
}
