import {
  boolean,
  get,
  header,
  integer,
  label,
  long,
  lowerFirst,
  paging,
  payload,
  post,
  put,
  query,
  required,
  secret,
  service,
  stream,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const page = { NextToken: query('pageToken'), MaxResults: query(integer), StartingBlockIndex: query(integer) };
const listed = { ExpiryTime: timestamp, VolumeSize: long, BlockSize: integer, NextToken: string };
const tags = [{ Key: string, Value: string }];

const blockData = secret(stream());
const dataLength = header('x-qel-Data-Length', integer);
const checksum = { Checksum: header('x-qel-Checksum'), ChecksumAlgorithm: header('x-qel-Checksum-Algorithm') };
const keyTyx = secret(string);

/** Reads and writes the blocks of disk snapshots. */
export const model = service(
  {
    apiVersion: '2019-11-02',
    endpointPrefix: 'ordevo',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'ORDEVO',
    serviceFullName: 'Quellon Ordered Volume Blocks',
    serviceAbbreviation: 'Quellon ORDEVO',
    uid: 'ordevo-2019-11-02',
    wire: { uri: lowerFirst, querystring: lowerFirst },
  },
  {
    // Writing a snapshot
    StartSnapshot: post(
      '/snapshots',
      {
        VolumeSize: required(long),
        ParentSnapshotId: string,
        Tags: tags,
        Description: string,
        ClientToken: token,
        Encrypted: boolean,
        JovascKeyTyx: keyTyx,
        Timeout: integer,
      },
      {
        Description: string,
        SnapshotId: string,
        OwnerId: string,
        Status: string,
        StartTime: timestamp,
        VolumeSize: long,
        BlockSize: integer,
        Tags: tags,
        ParentSnapshotId: string,
        JovascKeyTyx: keyTyx,
        SseType: string,
      },
      { status: 201 },
    ),
    PutSnapshotBlock: put(
      '/snapshots/{snapshotId}/blocks/{blockIndex}',
      {
        SnapshotId: label,
        BlockIndex: label(integer),
        BlockData: required(payload(blockData)),
        DataLength: required(dataLength),
        Progress: header('x-qel-Progress', integer),
        Checksum: required(checksum.Checksum),
        ChecksumAlgorithm: required(checksum.ChecksumAlgorithm),
      },
      { ...checksum },
      { status: 201, authtype: 'v4-unsigned-body' },
    ),
    CompleteSnapshot: post(
      '/snapshots/completion/{snapshotId}',
      {
        SnapshotId: label,
        ChangedBlocksCount: required(header('x-qel-ChangedBlocksCount', integer)),
        ...checksum,
        ChecksumAggregationMethod: header('x-qel-Checksum-Aggregation-Method'),
      },
      { Status: string },
      { status: 202 },
    ),

    // Reading a snapshot
    ListSnapshotBlocks: get(
      '/snapshots/{snapshotId}/blocks',
      { SnapshotId: label, ...page },
      { Blocks: secret([{ BlockIndex: integer, BlockToken: string }]), ...listed },
    ),
    ListChangedBlocks: get(
      '/snapshots/{secondSnapshotId}/changedblocks',
      { FirstSnapshotId: query, SecondSnapshotId: label, ...page },
      { ChangedBlocks: [secret({ BlockIndex: integer, FirstBlockToken: string, SecondBlockToken: string })], ...listed },
    ),
    GetSnapshotBlock: get(
      '/snapshots/{snapshotId}/blocks/{blockIndex}',
      { SnapshotId: label, BlockIndex: label(integer), BlockToken: required(query) },
      { DataLength: dataLength, BlockData: payload(blockData), ...checksum },
    ),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListChangedBlocks: null, ListSnapshotBlocks: null });
