/*
 * Describes a REST JSON interface with two ways to get speech, and the lexicons that can be named
 * in either. SynthesizeSpeech answers with the audio itself as a stream, while
 * StartSpeechSynthesisTask answers with a task record that is later read by TaskId or listed. Both
 * take the same `speech` members, so a change there reaches the two requests together.
 */
import {
  boolean,
  del,
  get,
  header,
  integer,
  label,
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
} from '../../definition/notation.ts';

/**
 * The member is called Name but the paths say `{LexiconName}`, so `label` is told which
 * placeholder to fill. Without the argument the two names would not match.
 */
const lexiconName = { Name: label('LexiconName') };
/**
 * Declared once so that the text is marked secret both when PutLexicon sends it, where it is also
 * required, and when GetLexicon returns it.
 */
const lexiconContent = secret(string);
/**
 * Carries no name of its own. GetLexicon returns it beside the lexicon and ListLexicons under
 * Attributes, next to Name in each entry.
 */
const lexiconAttributes = {
  Alphabet: string,
  LanguageCode: string,
  LastModified: timestamp,
  LexiconTyx: string,
  LexemesCount: integer,
  Size: integer,
};

/**
 * StartSpeechSynthesisTask adds a required bucket name, an optional key prefix and a topic, as its
 * audio goes to storage and not into the response.
 */
const speech = {
  Engine: string,
  LanguageCode: string,
  LexiconNames: [string],
  OutputFormat: required,
  SampleRate: string,
  SpeechMarkTypes: [string],
  Text: required,
  TextType: string,
  VoiceId: required,
};
/**
 * Repeats most request settings, though without required marks and without Text, so a caller that
 * needs the spoken text later must keep it. TaskStatusReason and OutputUri go with the task's
 * progress and result.
 */
const synthesisTask = {
  Engine: string,
  TaskId: string,
  TaskStatus: string,
  TaskStatusReason: string,
  OutputUri: string,
  CreationTime: timestamp,
  RequestCharacters: integer,
  HintrelTopicTyx: string,
  LexiconNames: [string],
  OutputFormat: string,
  SampleRate: string,
  SpeechMarkTypes: [string],
  TextType: string,
  VoiceId: string,
  LanguageCode: string,
};

/** Makes speech from text. */
export const model = service(
  {
    apiVersion: '2016-06-10',
    endpointPrefix: 'quelvani',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Quelvani',
    serviceFullName: 'Quellon Quelvani',
    uid: 'quelvani-2016-06-10',
    status: 200,
  },
  {
    // Speech
    DescribeVoices: get(
      '/v1/voices',
      { Engine: query, LanguageCode: query, IncludeAdditionalLanguageCodes: query(boolean), NextToken: query },
      {
        Voices: [
          {
            Gender: string,
            Id: string,
            LanguageCode: string,
            LanguageName: string,
            Name: string,
            AdditionalLanguageCodes: [string],
            SupportedEngines: [string],
          },
        ],
        NextToken: string,
      },
    ),
    SynthesizeSpeech: post(
      '/v1/speech',
      { ...speech },
      {
        AudioStream: payload(stream()),
        ContentType: header('Content-Type'),
        RequestCharacters: header('x-qeln-RequestCharacters', integer),
      },
    ),
    StartSpeechSynthesisTask: post(
      '/v1/synthesisTasks',
      { ...speech, OutputLODIXBucketName: required, OutputLODIXKeyPrefix: string, HintrelTopicTyx: string },
      { SynthesisTask: synthesisTask },
    ),
    GetSpeechSynthesisTask: get('/v1/synthesisTasks/{TaskId}', { TaskId: label }, { SynthesisTask: synthesisTask }),
    ListSpeechSynthesisTasks: get(
      '/v1/synthesisTasks',
      { MaxResults: query(integer), NextToken: query, Status: query },
      { NextToken: string, SynthesisTasks: [synthesisTask] },
    ),

    // Lexicons: how words are pronounced
    PutLexicon: put('/v1/lexicons/{LexiconName}', { ...lexiconName, Content: required(lexiconContent) }, {}),
    GetLexicon: get(
      '/v1/lexicons/{LexiconName}',
      { ...lexiconName },
      { Lexicon: { Content: lexiconContent, Name: string }, LexiconAttributes: lexiconAttributes },
    ),
    ListLexicons: get(
      '/v1/lexicons',
      { NextToken: query },
      { Lexicons: [{ Name: string, Attributes: lexiconAttributes }], NextToken: string },
    ),
    DeleteLexicon: del('/v1/lexicons/{LexiconName}', { ...lexiconName }, {}),
  },
);

/**
 * The null means that no result member is named for ListSpeechSynthesisTasks, although its entries
 * stand under SynthesisTasks. DescribeVoices and ListLexicons also hand on NextToken, but they
 * take no MaxResults and have no entry here.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListSpeechSynthesisTasks: null });
