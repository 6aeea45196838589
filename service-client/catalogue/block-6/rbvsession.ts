/*
 * Describes a session protocol carried by one operation, whose input and output have a member of
 * the same name for each command. StartSession yields the SessionToken that later requests carry
 * beside their command, and StartTransaction yields the TransactionId that executing, fetching and
 * committing require.
 */
import { blob, long, operation, required, service, string } from '../../definition/notation.ts';

/** A value in one of the two forms of Ion. */
const ionValue = { IonBinary: blob, IonText: string };
/**
 * Used for FirstPage and for Page. Its NextPageToken is what FetchPage requires, so a page without
 * one cannot be followed by another fetch.
 */
const page = { Values: [ionValue], NextPageToken: string };

const timing = { TimingInformation: { ProcessingTimeMilliseconds: long } };
/**
 * Extends the timing with I/O counts for commit, execute and fetch; the other commands report
 * timing alone.
 */
const usage = { ...timing, ConsumedIOs: { ReadIOs: long, WriteIOs: long } };

/** Sessions in which statements are run on a ledger. */
export const model = service(
  {
    apiVersion: '2019-07-11',
    endpointPrefix: 'session.rbv',
    signingName: 'rbv',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'RBVSession',
    serviceId: 'RBV Session',
    serviceFullName: 'Quellon RBV Session',
    serviceAbbreviation: 'RBV Session',
    uid: 'rbv-session-2019-07-11',
  },
  {
    // The member that is present is the command.
    SendCommand: operation(
      {
        SessionToken: string,
        StartSession: { LedgerName: required },
        StartTransaction: {},
        EndSession: {},
        CommitTransaction: { TransactionId: required, CommitDigest: required(blob) },
        AbortTransaction: {},
        ExecuteStatement: { TransactionId: required, Statement: required, Parameters: [ionValue] },
        FetchPage: { TransactionId: required, NextPageToken: required },
      },
      {
        StartSession: { SessionToken: string, ...timing },
        StartTransaction: { TransactionId: string, ...timing },
        EndSession: { ...timing },
        CommitTransaction: { TransactionId: string, CommitDigest: blob, ...usage },
        AbortTransaction: { ...timing },
        ExecuteStatement: { FirstPage: page, ...usage },
        FetchPage: { Page: page, ...usage },
      },
    ),
  },
);
