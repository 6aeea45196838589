/*
 * Builds a description of a REST service that lists stored video fragments, returns their media
 * and hands out playback addresses. Each operation pairs a path with a request shape and, after
 * it, a result shape; small constants are spread into those shapes, so an edit to one constant
 * reaches the operations that use it. The paging table at the end refers back to operations and
 * result members by name, as plain strings.
 */
import {
  header,
  integer,
  long,
  map,
  paging,
  payload,
  post,
  required,
  service,
  stream,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Neither member is marked required, so the shapes accept a stream given by name or by the other
 * member.
 */
const videoStream = { StreamName: string, StreamTYX: string };
/**
 * Belongs in requests only. The results of ListFragments and GetImages write NextToken themselves,
 * because MaxResults isn't part of an answer.
 */
const page = { MaxResults: long, NextToken: string };

/**
 * GetClip wraps the whole selector in required, while ListFragments takes it as it is, so there a
 * request may leave it out.
 */
const fragmentSelector = {
  FragmentSelectorType: required,
  TimestampRange: required({ StartTimestamp: required(timestamp), EndTimestamp: required(timestamp) }),
};
/**
 * Same member names as fragmentSelector but without its required marks. Merging the two would make
 * a type and both timestamps mandatory for the DASH and HLS sessions.
 */
const playbackSelector = { FragmentSelectorType: string, TimestampRange: { StartTimestamp: timestamp, EndTimestamp: timestamp } };

/**
 * The body itself is the media stream, and its type comes from the Content-Type header rather than
 * from a JSON member.
 */
const media = { ContentType: header('Content-Type'), Payload: payload(stream()) };

/** Video that was stored: clips and images of it, and addresses that play it. */
export const model = service(
  {
    apiVersion: '2017-09-30',
    endpointPrefix: 'morvathvideo',
    protocol: 'rest-json',
    serviceId: 'Morvath Video Archived Media',
    serviceAbbreviation: 'Morvath Video Archived Media',
    serviceFullName: 'Quellon Morvath Video Streams Archived Media',
    uid: 'morvath-video-archived-media-2017-09-30',
  },
  {
    // Fragments and their media
    ListFragments: post(
      '/listFragments',
      { ...videoStream, ...page, FragmentSelector: fragmentSelector },
      {
        Fragments: [
          {
            FragmentNumber: string,
            FragmentSizeInBytes: long,
            ProducerTimestamp: timestamp,
            ServerTimestamp: timestamp,
            FragmentLengthInMilliseconds: long,
          },
        ],
        NextToken: string,
      },
    ),
    GetMediaForFragmentList: post('/getMediaForFragmentList', { ...videoStream, Fragments: required([string]) }, { ...media }),
    GetClip: post('/getClip', { ...videoStream, ClipFragmentSelector: required(fragmentSelector) }, { ...media }),
    GetImages: post(
      '/getImages',
      {
        ...videoStream,
        ImageSelectorType: required,
        StartTimestamp: required(timestamp),
        EndTimestamp: required(timestamp),
        SamplingInterval: integer,
        Format: required,
        FormatConfig: map(),
        WidthPixels: integer,
        HeightPixels: integer,
        ...page,
      },
      { Images: [{ TimeStamp: timestamp, Error: string, ImageContent: string }], NextToken: string },
    ),

    // Playback
    GetDASHStreamingSessionURL: post(
      '/getDASHStreamingSessionURL',
      {
        ...videoStream,
        PlaybackMode: string,
        DisplayFragmentTimestamp: string,
        DisplayFragmentNumber: string,
        DASHFragmentSelector: playbackSelector,
        Expires: integer,
        MaxManifestFragmentResults: long,
      },
      { DASHStreamingSessionURL: string },
    ),
    GetHLSStreamingSessionURL: post(
      '/getHLSStreamingSessionURL',
      {
        ...videoStream,
        PlaybackMode: string,
        HLSFragmentSelector: playbackSelector,
        ContainerFormat: string,
        DiscontinuityMode: string,
        DisplayFragmentTimestamp: string,
        Expires: integer,
        MaxMediaPlaylistFragmentResults: long,
      },
      { HLSStreamingSessionURL: string },
    ),
  },
);

/**
 * Keys must equal operation names and values the list member of that operation's result, for
 * example ListFragments with Fragments.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { GetImages: 'Images', ListFragments: 'Fragments' });
