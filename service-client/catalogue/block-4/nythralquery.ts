/*
 * Describes a blockchain query service as data: each operation is a POST with a path, an input
 * shape and an output shape, handed to `service` together with the protocol settings. The shapes
 * come from plain objects that operations nest or spread, so a change to one of them reaches the
 * requests and answers built on it. Lookups answer with one record, while the list operations
 * answer with part of a list and a token for the next part. `pages` repeats the names of those
 * operations and of their list members, so it must change along with the model.
 */
import { anyJson, boolean, integer, long, paging, partly, post, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Spread into the list inputs, so both members sit at the top level beside the filters. The two
 * names are repeated as `token` and `limit` in `pages`, and a rename here has to be made there
 * too. Neither is required, which lets a first call go out without a token.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * An instant is an object around the timestamp, so a request carries `{ atBlockchainInstant: {
 * time: ... } }` and not a bare time.
 */
const instant = { time: timestamp };
/**
 * Nested under a `sort` member and not spread, so `sortBy` never lies beside the filters.
 */
const sort = { sortBy: string, sortOrder: string };

/**
 * Only the network must be given; contract address and token id may be missing. Requests and
 * answers share this shape, so marking another member as required would tighten both.
 */
const tokenIdentifier = { network: required, contractAddress: string, tokenId: string };
/**
 * Whether an owner must be named is decided where this is used: balance lookups wrap it in
 * `required`, while `ListTokenBalances` takes it as an optional filter and requires the token
 * filter instead.
 */
const ownerIdentifier = { address: required };
/**
 * The question for one balance. `GetTokenBalance` spreads it as its whole input and
 * `BatchGetTokenBalance` takes a list of it, so both accept the same members. The instant may be
 * left out, the two identifiers may not.
 */
const wantedBalance = {
  tokenIdentifier: required(tokenIdentifier),
  ownerIdentifier: required(ownerIdentifier),
  atBlockchainInstant: instant,
};
/**
 * The loose form, used in lists. `GetTokenBalance` spreads it and then names `balance` and
 * `atBlockchainInstant` again as required; those overrides must follow the spread, or the optional
 * forms would win. The balance is a string because a JavaScript number is exact only up to
 * 9007199254740991, which an amount with 18 decimals passes at about 0.009 of a unit.
 */
const tokenBalance = {
  ownerIdentifier,
  tokenIdentifier,
  balance: string,
  atBlockchainInstant: instant,
  lastUpdatedTime: anyJson(),
};

/**
 * Unlike a token identifier, this one needs the contract address as well as the network.
 */
const contractIdentifier = { network: required, contractAddress: required };

/**
 * The filter as a whole is optional where it is used, but once present it needs its list: `{}`
 * does not fit, `{ include: [...] }` does.
 */
const confirmationStatusFilter = { include: required([string]) };
/**
 * Hash and id are both optional, so the shape itself accepts either of them next to the network.
 */
const transactionKey = { network: required, transactionHash: string, transactionId: string };
/**
 * One shape covers events of different kinds, so only the network, the hash and the event type are
 * sure to be there. Code that reads an event has to allow for each other member being absent,
 * including `from`, `to` and the members about spent outputs. As with balances, `value` stays a
 * string to keep its digits.
 */
const event = {
  network: required,
  transactionHash: required,
  eventType: required,
  from: string,
  to: string,
  value: string,
  contractAddress: string,
  tokenId: string,
  transactionId: string,
  voutIndex: integer,
  voutSpent: boolean,
  spentVoutTransactionId: string,
  spentVoutTransactionHash: string,
  spentVoutIndex: integer,
  blockchainInstant: instant,
  confirmationStatus: string,
};
/**
 * The complete answer of both event operations, which spread it. The list is required but the
 * token is not, so a page without a token is a valid answer.
 */
const events = { events: required([event]), nextToken: string };

/** Balances, contracts and transactions of public blockchains. */
export const model = service(
  {
    apiVersion: '2023-05-04',
    endpointPrefix: 'nythral-query',
    signingName: 'nythral-query',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    ripServiceName: 'nythralquery',
    serviceId: 'Nythral Query',
    serviceFullName: 'Quellon Nythral Query',
    uid: 'nythral-query-2023-05-04',
    status: 200,
  },
  {
    // Tokens
    GetTokenBalance: post(
      '/get-token-balance',
      { ...wantedBalance },
      { ...tokenBalance, balance: required, atBlockchainInstant: required(instant) },
    ),
    BatchGetTokenBalance: post(
      '/batch-get-token-balance',
      { getTokenBalanceInputs: [wantedBalance] },
      {
        tokenBalances: required([partly(tokenBalance)]),
        errors: required([
          {
            tokenIdentifier,
            ownerIdentifier,
            atBlockchainInstant: instant,
            errorCode: required,
            errorMessage: required,
            errorType: required,
          },
        ]),
      },
    ),
    ListTokenBalances: post(
      '/list-token-balances',
      { ownerFilter: ownerIdentifier, tokenFilter: required(tokenIdentifier), ...page },
      { tokenBalances: required([partly(tokenBalance)]), nextToken: string },
    ),

    // Contracts
    GetAssetContract: post(
      '/get-asset-contract',
      { contractIdentifier: required(contractIdentifier) },
      {
        contractIdentifier: required(contractIdentifier),
        tokenStandard: required,
        deployerAddress: required,
        metadata: required({ name: string, symbol: string, decimals: integer }),
      },
    ),
    ListAssetContracts: post(
      '/list-asset-contracts',
      { contractFilter: required({ network: required, tokenStandard: required, deployerAddress: required }), ...page },
      { contracts: required([partly({ contractIdentifier, tokenStandard: string, deployerAddress: string })]), nextToken: string },
    ),

    // Transactions
    GetTransaction: post(
      '/get-transaction',
      { ...transactionKey },
      {
        transaction: required({
          network: required,
          transactionHash: required,
          transactionTimestamp: required(timestamp),
          transactionIndex: required(long),
          numberOfTransactions: required(long),
          to: required,
          blockHash: string,
          blockNumber: string,
          from: string,
          contractAddress: string,
          gasUsed: string,
          cumulativeGasUsed: string,
          effectiveGasPrice: string,
          signatureV: integer,
          signatureR: string,
          signatureS: string,
          transactionFee: string,
          transactionId: string,
          confirmationStatus: string,
          executionStatus: string,
        }),
      },
    ),
    ListTransactions: post(
      '/list-transactions',
      {
        address: required,
        network: required,
        fromBlockchainInstant: instant,
        toBlockchainInstant: instant,
        sort,
        ...page,
        confirmationStatusFilter,
      },
      {
        transactions: required([
          {
            transactionHash: required,
            network: required,
            transactionTimestamp: required(timestamp),
            transactionId: string,
            confirmationStatus: string,
          },
        ]),
        nextToken: string,
      },
    ),
    ListTransactionEvents: post('/list-transaction-events', { ...transactionKey, ...page }, { ...events }),
    ListFilteredTransactionEvents: post(
      '/list-filtered-transaction-events',
      {
        network: required,
        addressIdentifierFilter: required({ transactionEventToAddress: required([string]) }),
        timeFilter: { from: instant, to: instant },
        voutFilter: { voutSpent: required(boolean) },
        confirmationStatusFilter,
        sort,
        ...page,
      },
      { ...events },
    ),
  },
);

/**
 * Each key must be an operation of the model and each value the output member that holds its
 * items, for example `contracts` for `ListAssetContracts`. The token has the same name in inputs
 * and outputs, so one entry serves for reading it and for sending it back. `BatchGetTokenBalance`
 * does not belong here, because its shapes have no token or limit.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAssetContracts: 'contracts',
    ListFilteredTransactionEvents: 'events',
    ListTokenBalances: 'tokenBalances',
    ListTransactionEvents: 'events',
    ListTransactions: 'transactions',
  },
);
