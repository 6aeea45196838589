import {
  del,
  get,
  hyphened,
  integer,
  label,
  none,
  paging,
  partly,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  token,
} from '../../definition/notation.ts';

const ok = { status: 200 };
const done = { status: 204 };

const meetingId = { MeetingId: label };
const attendeeId = { ...meetingId, AttendeeId: label };

const externalUserId = secret();
const capabilities = { Audio: required, Video: required, Content: required };
const newAttendee = { ExternalUserId: required(externalUserId), Capabilities: capabilities };
const attendee = { ExternalUserId: externalUserId, AttendeeId: string, JoinToken: secret, Capabilities: capabilities };
const anAttendee = partly({});
const attendees = {
  Attendees: [attendee],
  Errors: [{ ExternalUserId: externalUserId, ErrorCode: string, ErrorMessage: string }],
};

const meetingHostId = secret();
const externalMeetingId = secret();
const meeting = {
  MeetingId: string,
  MeetingHostId: meetingHostId,
  ExternalMeetingId: externalMeetingId,
  MediaRegion: string,
  MediaPlacement: {
    AudioHostUrl: string,
    AudioFallbackUrl: string,
    SignalingUrl: string,
    TurnControlUrl: string,
    ScreenDataUrl: string,
    ScreenViewingUrl: string,
    ScreenSharingUrl: string,
    EventIngestionUrl: string,
  },
  MeetingFeatures: {
    Audio: { EchoReduction: string },
    Video: { MaxResolution: string },
    Content: { MaxResolution: string },
    Attendee: { MaxCount: integer },
  },
  PrimaryMeetingId: string,
  TenantIds: [string],
  MeetingTyx: string,
};
const theMeeting = { Meeting: meeting };

const newMeeting = {
  ClientRequestToken: required(token(secret)),
  MediaRegion: required,
  MeetingHostId: meetingHostId,
  ExternalMeetingId: required(externalMeetingId),
};

const tags = [{ Key: string, Value: string }];

/** Audio and video meetings, their attendees and their live transcription. */
export const model = service(
  {
    apiVersion: '2021-07-15',
    endpointPrefix: 'meetings-tuskel',
    signingName: 'tuskel',
    protocol: 'rest-json',
    serviceId: 'Tuskel SDK Meetings',
    serviceFullName: 'Quellon Tuskel SDK Meetings',
    uid: 'tuskel-sdk-meetings-2021-07-15',
    wire: { querystring: hyphened },
  },
  {
    // Meetings
    CreateMeeting: post('/meetings', partly(newMeeting), theMeeting),
    CreateMeetingWithAttendees: post(
      '/meetings?operation=create-attendees',
      partly({ ...newMeeting, Attendees: required([newAttendee]) }),
      { ...theMeeting, ...attendees },
    ),
    GetMeeting: get('/meetings/{MeetingId}', meetingId, theMeeting),
    DeleteMeeting: del('/meetings/{MeetingId}', meetingId, none, done),

    // Attendees
    CreateAttendee: post('/meetings/{MeetingId}/attendees', { ...meetingId, ...newAttendee }, anAttendee),
    BatchCreateAttendee: post(
      '/meetings/{MeetingId}/attendees?operation=batch-create',
      { ...meetingId, Attendees: required([newAttendee]) },
      attendees,
    ),
    GetAttendee: get('/meetings/{MeetingId}/attendees/{AttendeeId}', attendeeId, anAttendee),
    ListAttendees: get(
      '/meetings/{MeetingId}/attendees',
      { ...meetingId, NextToken: query, MaxResults: query(integer) },
      { Attendees: [attendee], NextToken: string },
      ok,
    ),
    UpdateAttendeeCapabilities: put(
      '/meetings/{MeetingId}/attendees/{AttendeeId}/capabilities',
      { ...attendeeId, Capabilities: required(capabilities) },
      anAttendee,
    ),
    BatchUpdateAttendeeCapabilitiesExcept: put(
      '/meetings/{MeetingId}/attendees/capabilities?operation=batch-update-except',
      { ...meetingId, ExcludedAttendeeIds: required([{ AttendeeId: required }]), Capabilities: required(capabilities) },
      none,
      ok,
    ),
    DeleteAttendee: del('/meetings/{MeetingId}/attendees/{AttendeeId}', attendeeId, none, done),

    // Transcription
    StartMeetingTranscription: post(
      '/meetings/{MeetingId}/transcription?operation=start',
      {
        ...meetingId,
        TranscriptionConfiguration: required({
          EngineTranscribeSettings: partly({}),
          EngineTranscribeMedicalSettings: {
            LanguageCode: required,
            Specialty: required,
            Type: required,
            VocabularyName: string,
            Region: string,
            ContentIdentificationType: string,
          },
        }),
      },
      none,
      ok,
    ),
    StopMeetingTranscription: post('/meetings/{MeetingId}/transcription?operation=stop', meetingId, none, ok),

    // Tags
    ListTagsForResource: get('/tags', { ResourceTYX: required(query('tyx')) }, { Tags: tags }, ok),
    TagResource: post('/tags?operation=tag-resource', { ResourceTYX: required, Tags: required(tags) }, {}, done),
    UntagResource: post('/tags?operation=untag-resource', { ResourceTYX: required, TagKeys: required([string]) }, {}, done),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListAttendees: null });
