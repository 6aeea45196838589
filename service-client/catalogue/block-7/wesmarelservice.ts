/*
 * Describes a speech-to-text service as data, with the create, read, list, update and delete
 * operations of its jobs, vocabularies, filters, models and call categories. The categories have
 * the most detailed shapes: a set of rules is built from shared time and speaker members, then
 * used in both requests and answers. Most other operations carry little more than a name or the
 * paging members. The constants are evaluated from top to bottom when the module loads, so parts
 * must stay above the shapes that spread them.
 */
import { boolean, integer, long, operation, paging, required, service, string, timestamp, union } from '../../definition/notation.ts';

/**
 * Spread into the request of all nine list operations. Their answers repeat NextToken, which has
 * to go into the next request to continue.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Shared by ordinary and medical vocabularies, in the requests as well as the answers of create,
 * get and update. The name is not marked required here, unlike CategoryName in the category calls.
 */
const vocabularyName = { VocabularyName: string };
const vocabularyFilterName = { VocabularyFilterName: string };
const languageModelName = { LanguageModelName: string };

/**
 * Same four roles as in the relative range below, but with other types: long values here, and
 * integers there, where the outer two members are percentages.
 */
const absoluteTimeRange = { StartTime: long, EndTime: long, First: long, Last: long };
const relativeTimeRange = { StartPercentage: integer, EndPercentage: integer, First: integer, Last: integer };
/**
 * Common to all four rule filters. Neither range is marked required, and the shape itself does not
 * say that one excludes the other.
 */
const when = { AbsoluteTimeRange: absoluteTimeRange, RelativeTimeRange: relativeTimeRange, Negate: boolean };
/**
 * Left out of NonTalkTimeFilter, the one filter that is not tied to a participant.
 */
const who = { ParticipantRole: string };
/**
 * A list whose elements are each one variant of the union, so a category with two conditions has
 * two elements and not one element with two keys. The spreads lie flat in a variant:
 * InterruptionFilter ends up with Threshold, one member from who and three from when, five in all.
 */
const rules = [
  union({
    NonTalkTimeFilter: { Threshold: long, ...when },
    InterruptionFilter: { Threshold: long, ...who, ...when },
    TranscriptFilter: { TranscriptFilterType: required, Targets: required([string]), ...who, ...when },
    SentimentFilter: { Sentiments: required([string]), ...who, ...when },
  }),
];
/**
 * Request of both create and update. Since the name and the rules are required in either case, an
 * update has to send its rules again even if something else is what changes.
 */
const category = { CategoryName: required, Rules: required(rules), InputType: string };
/**
 * The same data as read back, with two times added. Nothing is marked required, so this can't be
 * replaced by spreading category.
 */
const categoryProperties = { CategoryName: string, Rules: rules, CreateTime: timestamp, LastUpdateTime: timestamp, InputType: string };
/**
 * Create, get and update wrap their answer in this one member, so the category's fields are found
 * one level down.
 */
const theCategory = { CategoryProperties: categoryProperties };

/** Text, made from recorded speech. */
export const model = service(
  {
    apiVersion: '2017-10-26',
    endpointPrefix: 'wesmarel',
    signingName: 'wesmarel',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'Wesmarel',
    serviceId: 'Wesmarel',
    serviceFullName: 'Quellon Wesmarel Service',
    uid: 'wesmarel-2017-10-26',
    inPart: true,
  },
  {
    // Categories of call analytics
    CreateCallAnalyticsCategory: operation({ ...category }, { ...theCategory }),
    GetCallAnalyticsCategory: operation({ CategoryName: required }, { ...theCategory }),
    ListCallAnalyticsCategories: operation({ ...page }, { NextToken: string }),
    UpdateCallAnalyticsCategory: operation({ ...category }, { ...theCategory }),
    DeleteCallAnalyticsCategory: operation({ CategoryName: required }, {}),

    // Call-analytics jobs
    StartCallAnalyticsJob: operation({}, {}),
    GetCallAnalyticsJob: operation({}, {}),
    ListCallAnalyticsJobs: operation({ ...page }, { NextToken: string }),
    DeleteCallAnalyticsJob: operation({}, {}),

    // Transcription jobs
    StartTranscriptionJob: operation({}, {}),
    GetTranscriptionJob: operation({}, {}),
    ListTranscriptionJobs: operation({ ...page }, { NextToken: string }),
    DeleteTranscriptionJob: operation({}),

    // Medical transcription jobs
    StartMedicalTranscriptionJob: operation({}, {}),
    GetMedicalTranscriptionJob: operation({}, {}),
    ListMedicalTranscriptionJobs: operation({ ...page }, { NextToken: string }),
    DeleteMedicalTranscriptionJob: operation({}),

    // Medical scribe jobs
    StartMedicalScribeJob: operation({}, {}),
    GetMedicalScribeJob: operation({}, {}),
    ListMedicalScribeJobs: operation({ ...page }, { NextToken: string }),
    DeleteMedicalScribeJob: operation({}),

    // Vocabularies
    CreateVocabulary: operation({ ...vocabularyName }, { ...vocabularyName }),
    GetVocabulary: operation({ ...vocabularyName }, { ...vocabularyName }),
    ListVocabularies: operation({ ...page }, { NextToken: string }),
    UpdateVocabulary: operation({ ...vocabularyName }, { ...vocabularyName }),
    DeleteVocabulary: operation({ ...vocabularyName }),

    // Medical vocabularies
    CreateMedicalVocabulary: operation({ ...vocabularyName }, { ...vocabularyName }),
    GetMedicalVocabulary: operation({ ...vocabularyName }, { ...vocabularyName }),
    ListMedicalVocabularies: operation({ ...page }, { NextToken: string }),
    UpdateMedicalVocabulary: operation({ ...vocabularyName }, { ...vocabularyName }),
    DeleteMedicalVocabulary: operation({ ...vocabularyName }),

    // Vocabulary filters
    CreateVocabularyFilter: operation({ ...vocabularyFilterName }, { ...vocabularyFilterName }),
    GetVocabularyFilter: operation({ ...vocabularyFilterName }, { ...vocabularyFilterName }),
    ListVocabularyFilters: operation({ ...page }, { NextToken: string }),
    UpdateVocabularyFilter: operation({ ...vocabularyFilterName }, { ...vocabularyFilterName }),
    DeleteVocabularyFilter: operation({ ...vocabularyFilterName }),

    // Language models
    CreateLanguageModel: operation({ ...languageModelName }, { ...languageModelName }),
    DescribeLanguageModel: operation({ ...languageModelName }, {}),
    ListLanguageModels: operation({ ...page }, { NextToken: string }),
    DeleteLanguageModel: operation({ ...languageModelName }),

    // Tags
    ListTagsForResource: operation({}, {}),
    TagResource: operation({}, {}),
    UntagResource: operation({}, {}),
  },
);

/**
 * The values are null because the list answers above declare NextToken and no member for the
 * results, which leaves no name to give. Once a list answer gets such a member, its name belongs
 * here, as in the other catalogues that name their arrays.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListCallAnalyticsCategories: null,
    ListCallAnalyticsJobs: null,
    ListLanguageModels: null,
    ListMedicalScribeJobs: null,
    ListMedicalTranscriptionJobs: null,
    ListMedicalVocabularies: null,
    ListTranscriptionJobs: null,
    ListVocabularies: null,
    ListVocabularyFilters: null,
  },
);
