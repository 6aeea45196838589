/*
 * Describes an image and video analysis service as data, with an input and an output shape for
 * every operation. Shared fragments come first and are combined into the model by reference or by
 * spreading, so one edit can change requests and responses together. Work on stored videos runs in
 * two steps: a start operation returns a JobId, and the matching get operation takes that id and
 * reads status and results page by page. The paging table and the waiters point into the model
 * with strings, so operation and member names there must follow any rename. Custom-label versions
 * are the part that the waiters poll, through DescribeProjectVersions.
 */
import {
  blob,
  boolean,
  failure,
  float,
  idempotent,
  integer,
  jsonText,
  long,
  type Members,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  success,
  tagging,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';

/**
 * Holds just the request half of paging; outputs declare their own NextToken. ListUsers and the
 * operations that read video jobs spread it, while others, such as ListFaces and ListCollections,
 * write the two members out and do not follow a change made here.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Tags are a map in this service, not a list of Key and Value pairs. The same map serves the
 * create operations and the tagging operations at the end of the model, so the two stay in step.
 */
const tags = map();

/**
 * None of the three members is marked required, even where the object around them is. The shape
 * also appears in responses, for instance in the results of a media analysis job, so marking a
 * member required here would alter those too.
 */
const lodixObject = { Bucket: string, Name: string, Version: string };
/**
 * An image is given either as bytes or as a reference to a stored object. The shape does not
 * express that choice: required(image) asks for the image member itself, yet neither of the two
 * members inside is marked.
 */
const image = { Bytes: blob, LODIXObject: lodixObject };
/**
 * Has no Bytes member, so a video can be named only as a stored object. Start operations require
 * it, and the job details in the results return it in the same shape.
 */
const video = { LODIXObject: lodixObject };

// Places in an image
const boundingBox = { Width: float, Height: float, Left: float, Top: float };
/**
 * A list of points, where the order of the items gives the outline its shape. Keep it a list when
 * reusing it: geometry and regionsOfInterest both embed it.
 */
const polygon = [{ X: float, Y: float }];
/**
 * Tells where a piece of text or a custom label was found. It has the same two members as an item
 * of regionsOfInterest, but this one occurs in results and is a single object.
 */
const geometry = { BoundingBox: boundingBox, Polygon: polygon };
/**
 * Several regions can be passed at once, each as a box, a polygon or both as far as the shape
 * goes. Text detection takes them inside Filters, while stream processors take them at the top
 * level and also return them when described.
 */
const regionsOfInterest = [{ BoundingBox: boundingBox, Polygon: polygon }];

// Faces
const landmarks = [{ Type: string, X: float, Y: float }];
/**
 * Turning of the head around three axes. EyeDirection in faceDetail looks similar but has no Roll
 * and carries its own Confidence, so the two shapes cannot be exchanged.
 */
const pose = { Roll: float, Yaw: float, Pitch: float };
/**
 * Quality of the face, without the Contrast member that imageQuality has. Keep the two apart: this
 * one belongs to faces, the other to whole images and their foreground and background.
 */
const faceQuality = { Brightness: float, Sharpness: float };
/**
 * A list because one face can be given several emotions, each with its own confidence. The shape
 * states no order, so code that wants the likeliest one should compare the Confidence values.
 */
const emotions = [{ Type: string, Confidence: float }];
/**
 * Value and Confidence belong together: a false Value with a Confidence of 98 is a firm no, not a
 * weak yes. Eyeglasses, Beard and similar members of faceDetail repeat this shape inline, so a
 * change here affects Smile alone.
 */
const smile = { Value: boolean, Confidence: float };
/**
 * The smaller face description, used by CompareFaces and RecognizeCelebrities. It lacks members
 * such as AgeRange, Gender and EyesOpen, so code written for faceDetail cannot count on them here.
 * SourceImageFace in CompareFaces is smaller still, with just a box and a confidence.
 */
const comparedFace = {
  BoundingBox: boundingBox,
  Confidence: float,
  Landmarks: landmarks,
  Pose: pose,
  Quality: faceQuality,
  Emotions: emotions,
  Smile: smile,
};
/**
 * The full face description, returned for single images, for faces being indexed and for faces in
 * videos. No member is marked required, so a reader must cope with any of them being absent. Since
 * the constant is embedded in person as well, a new member also shows up in person tracking and
 * face search results.
 */
const faceDetail = {
  BoundingBox: boundingBox,
  AgeRange: { Low: integer, High: integer },
  Smile: smile,
  Eyeglasses: { Value: boolean, Confidence: float },
  Sunglasses: { Value: boolean, Confidence: float },
  Gender: { Value: string, Confidence: float },
  Beard: { Value: boolean, Confidence: float },
  Mustache: { Value: boolean, Confidence: float },
  EyesOpen: { Value: boolean, Confidence: float },
  MouthOpen: { Value: boolean, Confidence: float },
  Emotions: emotions,
  Landmarks: landmarks,
  Pose: pose,
  Quality: faceQuality,
  Confidence: float,
  FaceOccluded: { Value: boolean, Confidence: float },
  EyeDirection: { Yaw: float, Pitch: float, Confidence: float },
};
/**
 * The record of a face that a collection keeps, as opposed to what was seen in the picture;
 * IndexFaces returns it side by side with a faceDetail. Its FaceId is the key for later calls:
 * SearchFaces looks up one, DeleteFaces takes a list, and AssociateFaces ties a list of them to a
 * user.
 */
const storedFace = {
  FaceId: string,
  BoundingBox: boundingBox,
  ImageId: string,
  ExternalImageId: string,
  Confidence: float,
  IndexFacesModelVersion: string,
  UserId: string,
};
/**
 * Sent as DetectionAttributes by IndexFaces and as Attributes by DetectFaces. StartFaceDetection
 * does not use this list: its FaceAttributes is a single string.
 */
const attributes = [string];

// Collections and their users
const faceIds = [string];
/**
 * Has the same shape as faceIds but is a separate constant. AssociateFaces and DisassociateFaces
 * use this one, ListFaces and DeleteFaces the other, so a change to one pair's ids leaves the
 * other pair alone.
 */
const faceIdsOfUser = [string];
/**
 * Matches against a collection, hence the storedFace with its FaceId. CompareFaces also returns a
 * member called FaceMatches, but it compares two images without a collection, so its items hold a
 * comparedFace that has no id.
 */
const faceMatches = [{ Similarity: float, Face: storedFace }];
/**
 * The counterpart of faceMatches for searches that look for users. An item carries the user's id
 * and status but no faces; those can be listed by passing the UserId to ListFaces.
 */
const userMatches = [{ Similarity: float, User: { UserId: string, UserStatus: string } }];

// What is found in images and videos
const labelFilter = [string];
/**
 * Inclusion and exclusion lists, once by label and once by category, which all share the
 * labelFilter shape. DetectLabels and StartLabelDetection both take them under
 * Settings.GeneralLabels; the image operation additionally accepts ImageProperties there.
 */
const generalLabels = {
  LabelInclusionFilters: labelFilter,
  LabelExclusionFilters: labelFilter,
  LabelCategoryInclusionFilters: labelFilter,
  LabelCategoryExclusionFilters: labelFilter,
};
/**
 * One entry describes the same color in several ways: as red, green and blue numbers, as a hex
 * code and by name. The list is used for a single label instance, for the whole image, and for its
 * foreground and background, so PixelPercent has to be read relative to the part that holds the
 * list.
 */
const dominantColors = [
  { Red: integer, Blue: integer, Green: integer, HexCode: string, CSSColor: string, SimplifiedColor: string, PixelPercent: float },
];
/**
 * DetectLabels returns this three times under ImageProperties: for the whole image, for the
 * foreground and for the background.
 */
const imageQuality = { Brightness: float, Sharpness: float, Contrast: float };
/**
 * Instances locate single occurrences with a box, and the list may be empty for a label that has
 * no location. Parents, Aliases and Categories hold names instead of nested labels, which keeps
 * the shape free of recursion. In this file the name label means this shape, not a marker for path
 * parameters.
 */
const label = {
  Name: string,
  Confidence: float,
  Instances: [{ BoundingBox: boundingBox, Confidence: float, DominantColors: dominantColors }],
  Parents: [{ Name: string }],
  Aliases: [{ Name: string }],
  Categories: [{ Name: string }],
};
/**
 * The hierarchy of labels is flattened: an entry refers to the label above it by ParentName, and
 * TaxonomyLevel gives its depth. To rebuild the tree, match ParentName against the Name of other
 * entries.
 */
const moderationLabel = { Confidence: float, Name: string, ParentName: string, TaxonomyLevel: integer };
/**
 * DetectModerationLabels returns this list once for the image. GetContentModeration returns it
 * with each timestamped label, because the kind of content can change during a video.
 */
const contentTypes = [{ Confidence: float, Name: string }];
/**
 * Drops words by confidence or by size of their box. It sits next to RegionsOfInterest under
 * Filters, in both DetectText and StartTextDetection, so a member added here becomes available for
 * images and videos alike.
 */
const wordFilter = { MinConfidence: float, MinBoundingBoxHeight: float, MinBoundingBoxWidth: float };
/**
 * Lines and words come in one flat list and are tied together by number. For example, an entry
 * with Id 7 and ParentId 2 belongs to the entry whose Id is 2. Type tells the kinds of entry
 * apart, so joining every DetectedText would repeat text.
 */
const textDetection = { DetectedText: string, Type: string, Id: integer, ParentId: integer, Confidence: float, Geometry: geometry };
/**
 * The numbers refer to the Id of the entries in Persons of the same response. With [0, 2] in
 * PersonsWithRequiredEquipment, the persons with Id 0 and 2 are meant; treat the numbers as ids,
 * not as list positions.
 */
const personIds = [integer];
/**
 * Plain strings that both RecognizeCelebrities and GetCelebrityInfo return, as does the video
 * variant for celebrities.
 */
const urls = [string];
/**
 * Differs from Gender in faceDetail, which has Value and Confidence. This one belongs to the
 * identified celebrity and not to the analysed face, so it has a Type and no confidence.
 */
const knownGender = { Type: string };
/**
 * Here Bytes is wrapped in secret, unlike in image, because the pictures show the person who took
 * part in the liveness check. The shape covers the single ReferenceImage as well as the items of
 * AuditImages, so removing the wrapper would unmark both.
 */
const referenceImage = { Bytes: secret(blob), LODIXObject: lodixObject, BoundingBox: boundingBox };

// Jobs on stored videos
const jobChannel = { HINTRELTopicTyx: required, RoleTyx: required };
/**
 * The members that the video start operations have in common. Four of them spread this constant;
 * content moderation, face detection, face search and label detection write the same members out.
 * A new common member therefore has to be added here and in those four places.
 */
const jobRequest = { Video: required(video), ClientRequestToken: string, NotificationChannel: jobChannel, JobTag: string };
/**
 * Fixes what the video start operations share: the output is a JobId and the operation is marked
 * idempotent. The const type parameter lets the compiler keep the exact type of the object literal
 * passed in, so the specific members of an operation are not widened to Members. The returned
 * JobId is the required input of the matching get operation.
 */
const startJob = <const Input extends Members>(input: Input) => operation(input, { JobId: string }, idempotent);
/**
 * Durations are in milliseconds, while FrameRate is a float because rates such as 29.97 are
 * common. GetSegmentDetection returns a list of this shape under VideoMetadata; the other get
 * operations return a single object under the same name.
 */
const videoMetadata = {
  Codec: string,
  DurationMillis: long,
  Format: string,
  FrameRate: float,
  FrameHeight: long,
  FrameWidth: long,
  ColorRange: string,
};
/**
 * Opens the output of each video get operation. The results may be read while a job is still at
 * work, so an empty list of findings proves nothing until JobStatus has been checked.
 * StatusMessage gives the accompanying text.
 */
const progress = { JobStatus: string, StatusMessage: string };
/**
 * Returns what identifies the job: its id, the video it was started on and the caller's JobTag.
 * With these a reader can assign a result to its request without having kept the request.
 */
const job = { JobId: string, Video: video, JobTag: string };
/**
 * Index is the only identifier of a person here; there is no FaceId. GetPersonTracking returns the
 * person alone, whereas GetFaceSearch puts FaceMatches beside it, and those matches lead to the
 * ids in the collection.
 */
const person = { Index: long, BoundingBox: boundingBox, Face: faceDetail };
/** The part of a video in which something was found. */
const timeSpan = { StartTimestampMillis: long, EndTimestampMillis: long, DurationMillis: long };

// Analysis of many images that a manifest lists
const operationsConfig = { DetectModerationLabels: { MinConfidence: float, ProjectVersion: string } };
/**
 * The manifest must be a stored object, since there is no member for sending its content directly.
 * Required applies to the reference as a whole; Bucket, Name and Version inside it remain
 * unmarked.
 */
const mediaInput = { LODIXObject: required(lodixObject) };
/**
 * The bucket is required and the key prefix is optional. The constant versionOutputConfig has the
 * same two names but requires neither, so merging the two would change what one of the operations
 * demands.
 */
const mediaOutputConfig = { LODIXBucket: required, LODIXKeyPrefix: string };
/**
 * GetMediaAnalysisJob returns this description and ListMediaAnalysisJobs returns a list of them,
 * so both change together. StartMediaAnalysisJob yields just the JobId. CompletionTimestamp,
 * FailureDetails and Results are left optional: an unfinished job has no completion time, and a
 * successful one has no failure to report. Code must look at Status before it relies on them.
 */
const mediaAnalysisJob = {
  JobId: required,
  JobName: string,
  OperationsConfig: required(operationsConfig),
  Status: required,
  FailureDetails: { Code: string, Message: string },
  CreationTimestamp: required(timestamp),
  CompletionTimestamp: timestamp,
  Input: required(mediaInput),
  OutputConfig: required(mediaOutputConfig),
  JovascKeyId: string,
  Results: { LODIXObject: lodixObject, ModelVersions: { Moderation: string } },
  ManifestSummary: { LODIXObject: lodixObject },
};

// Stream processors
const streamInput = { MorvathVideoStream: { Tyx: string } };
/**
 * Offers two destinations, a data stream and a bucket with a key prefix. The wrapper in
 * CreateStreamProcessor requires the output object, but the shape does not say which destination
 * must be filled in.
 */
const streamOutput = { MorvathDataStream: { Tyx: string }, LODIXDestination: { Bucket: string, KeyPrefix: string } };
/**
 * Creating a processor with ConnectedHome settings requires this list, while UpdateStreamProcessor
 * takes it as optional. An update can thus change MinConfidence and leave the labels out.
 */
const connectedHomeLabels = [string];
/**
 * Holds the settings for face search and for connected homes. UpdateStreamProcessor does not reuse
 * this shape: its SettingsForUpdate has a ConnectedHomeForUpdate member only, so the collection
 * and threshold of a face search cannot be changed through it.
 */
const streamSettings = {
  FaceSearch: { CollectionId: string, FaceMatchThreshold: float },
  ConnectedHome: { Labels: required(connectedHomeLabels), MinConfidence: float },
};
/**
 * Has no RoleTyx, in contrast to jobChannel. A stream processor gets its role as a top-level
 * member of the create request, so the channel needs nothing but the topic.
 */
const streamChannel = { HINTRELTopicTyx: required };
/**
 * OptIn is required inside, but the preference as a whole is optional. Leaving it out is therefore
 * different from sending OptIn: false, which states a choice.
 */
const dataSharingPreference = { OptIn: required(boolean) };

// Versions of custom-label projects
const versionOutputConfig = { LODIXBucket: string, LODIXKeyPrefix: string };
/**
 * Names a manifest in storage. It serves as the source of a new dataset, as an item in assets and
 * as the ManifestSummary of a project version.
 */
const groundTruthManifest = { LODIXObject: lodixObject };
/**
 * A list, so training or testing data can be put together from several manifests. Training,
 * testing and validation data all build on it, which means that a change to an item reaches the
 * three of them.
 */
const assets = [{ GroundTruthManifest: groundTruthManifest }];
/**
 * CreateProjectVersion accepts this shape, and DescribeProjectVersions returns it twice, as Input
 * and as Output of TrainingDataResult. Compare the two there to see what was supplied and what was
 * used.
 */
const trainingData = { Assets: assets };
/**
 * Adds AutoCreate to the assets, which training data does not have. Since the flag is part of the
 * shape, it also occurs in both halves of TestingDataResult.
 */
const testingData = { Assets: assets, AutoCreate: boolean };
/**
 * Occurs in results alone, next to Input and Output for training as well as testing. It matches
 * trainingData in shape but is not something a caller can send.
 */
const validation = { Assets: assets };
/**
 * Can be set when a project version is created and is returned when versions are described.
 * CopyProjectVersion has no such member, so a copy request cannot give a different threshold.
 */
const featureConfig = { ContentModeration: { ConfidenceThreshold: float } };

/** Recognises faces, labels and text in images and videos. */
export const model = service(
  {
    apiVersion: '2016-06-27',
    endpointPrefix: 'revidane',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'RevidaneService',
    serviceId: 'Revidane',
    serviceFullName: 'Quellon Revidane',
    uid: 'revidane-2016-06-27',
  },
  {
    // Collections
    CreateCollection: operation(
      { CollectionId: required, Tags: tags },
      { StatusCode: integer, CollectionTyx: string, FaceModelVersion: string },
    ),
    DescribeCollection: operation(
      { CollectionId: required },
      // The service writes CollectionTYX here and CollectionTyx above.
      { FaceCount: long, FaceModelVersion: string, CollectionTYX: string, CreationTimestamp: timestamp, UserCount: long },
    ),
    ListCollections: operation(
      { NextToken: string, MaxResults: integer },
      { CollectionIds: [string], NextToken: string, FaceModelVersions: [string] },
    ),
    DeleteCollection: operation({ CollectionId: required }, { StatusCode: integer }),

    // Faces in a collection
    IndexFaces: operation(
      {
        CollectionId: required,
        Image: required(image),
        ExternalImageId: string,
        DetectionAttributes: attributes,
        MaxFaces: integer,
        QualityFilter: string,
      },
      {
        FaceRecords: [{ Face: storedFace, FaceDetail: faceDetail }],
        OrientationCorrection: string,
        FaceModelVersion: string,
        UnindexedFaces: [{ Reasons: [string], FaceDetail: faceDetail }],
      },
    ),
    ListFaces: operation(
      { CollectionId: required, NextToken: string, MaxResults: integer, UserId: string, FaceIds: faceIds },
      { Faces: [storedFace], NextToken: string, FaceModelVersion: string },
    ),
    DeleteFaces: operation(
      { CollectionId: required, FaceIds: required(faceIds) },
      { DeletedFaces: faceIds, UnsuccessfulFaceDeletions: [{ FaceId: string, UserId: string, Reasons: [string] }] },
    ),
    SearchFaces: operation(
      { CollectionId: required, FaceId: required, MaxFaces: integer, FaceMatchThreshold: float },
      { SearchedFaceId: string, FaceMatches: faceMatches, FaceModelVersion: string },
    ),
    SearchFacesByImage: operation(
      { CollectionId: required, Image: required(image), MaxFaces: integer, FaceMatchThreshold: float, QualityFilter: string },
      { SearchedFaceBoundingBox: boundingBox, SearchedFaceConfidence: float, FaceMatches: faceMatches, FaceModelVersion: string },
    ),

    // Users in a collection
    CreateUser: operation({ CollectionId: required, UserId: required, ClientRequestToken: token }, {}),
    DeleteUser: operation({ CollectionId: required, UserId: required, ClientRequestToken: token }, {}),
    ListUsers: operation({ CollectionId: required, ...page }, { Users: [{ UserId: string, UserStatus: string }], NextToken: string }),
    AssociateFaces: operation(
      { CollectionId: required, UserId: required, FaceIds: required(faceIdsOfUser), UserMatchThreshold: float, ClientRequestToken: token },
      {
        AssociatedFaces: [{ FaceId: string }],
        UnsuccessfulFaceAssociations: [{ FaceId: string, UserId: string, Confidence: float, Reasons: [string] }],
        UserStatus: string,
      },
    ),
    DisassociateFaces: operation(
      { CollectionId: required, UserId: required, ClientRequestToken: token, FaceIds: required(faceIdsOfUser) },
      {
        DisassociatedFaces: [{ FaceId: string }],
        UnsuccessfulFaceDisassociations: [{ FaceId: string, UserId: string, Reasons: [string] }],
        UserStatus: string,
      },
    ),
    SearchUsers: operation(
      { CollectionId: required, UserId: string, FaceId: string, UserMatchThreshold: float, MaxUsers: integer },
      { UserMatches: userMatches, FaceModelVersion: string, SearchedFace: { FaceId: string }, SearchedUser: { UserId: string } },
    ),
    SearchUsersByImage: operation(
      { CollectionId: required, Image: required(image), UserMatchThreshold: float, MaxUsers: integer, QualityFilter: string },
      {
        UserMatches: userMatches,
        FaceModelVersion: string,
        SearchedFace: { FaceDetail: faceDetail },
        // FaceDetails is a single face here.
        UnsearchedFaces: [{ FaceDetails: faceDetail, Reasons: [string] }],
      },
    ),

    // Analysis of one image
    CompareFaces: operation(
      { SourceImage: required(image), TargetImage: required(image), SimilarityThreshold: float, QualityFilter: string },
      {
        SourceImageFace: { BoundingBox: boundingBox, Confidence: float },
        FaceMatches: [{ Similarity: float, Face: comparedFace }],
        UnmatchedFaces: [comparedFace],
        SourceImageOrientationCorrection: string,
        TargetImageOrientationCorrection: string,
      },
    ),
    DetectFaces: operation(
      { Image: required(image), Attributes: attributes },
      { FaceDetails: [faceDetail], OrientationCorrection: string },
    ),
    DetectLabels: operation(
      {
        Image: required(image),
        MaxLabels: integer,
        MinConfidence: float,
        Features: [string],
        Settings: { GeneralLabels: generalLabels, ImageProperties: { MaxDominantColors: integer } },
      },
      {
        Labels: [label],
        OrientationCorrection: string,
        LabelModelVersion: string,
        ImageProperties: {
          Quality: imageQuality,
          DominantColors: dominantColors,
          Foreground: { Quality: imageQuality, DominantColors: dominantColors },
          Background: { Quality: imageQuality, DominantColors: dominantColors },
        },
      },
    ),
    DetectModerationLabels: operation(
      {
        Image: required(image),
        MinConfidence: float,
        HumanLoopConfig: { HumanLoopName: required, FlowDefinitionTyx: required, DataAttributes: { ContentClassifiers: [string] } },
        ProjectVersion: string,
      },
      {
        ModerationLabels: [moderationLabel],
        ModerationModelVersion: string,
        HumanLoopActivationOutput: {
          HumanLoopTyx: string,
          HumanLoopActivationReasons: [string],
          HumanLoopActivationConditionsEvaluationResults: jsonText,
        },
        ProjectVersion: string,
        ContentTypes: contentTypes,
      },
    ),
    DetectProtectiveEquipment: operation(
      { Image: required(image), SummarizationAttributes: { MinConfidence: required(float), RequiredEquipmentTypes: required([string]) } },
      {
        ProtectiveEquipmentModelVersion: string,
        Persons: [
          {
            BodyParts: [
              {
                Name: string,
                Confidence: float,
                EquipmentDetections: [
                  { BoundingBox: boundingBox, Confidence: float, Type: string, CoversBodyPart: { Confidence: float, Value: boolean } },
                ],
              },
            ],
            BoundingBox: boundingBox,
            Confidence: float,
            Id: integer,
          },
        ],
        Summary: { PersonsWithRequiredEquipment: personIds, PersonsWithoutRequiredEquipment: personIds, PersonsIndeterminate: personIds },
      },
    ),
    DetectText: operation(
      { Image: required(image), Filters: { WordFilter: wordFilter, RegionsOfInterest: regionsOfInterest } },
      { TextDetections: [textDetection], TextModelVersion: string },
    ),
    DetectCustomLabels: operation(
      { ProjectVersionTyx: required, Image: required(image), MaxResults: integer, MinConfidence: float },
      { CustomLabels: [{ Name: string, Confidence: float, Geometry: geometry }] },
    ),
    RecognizeCelebrities: operation(
      { Image: required(image) },
      {
        CelebrityFaces: [{ Urls: urls, Name: string, Id: string, Face: comparedFace, MatchConfidence: float, KnownGender: knownGender }],
        UnrecognizedFaces: [comparedFace],
        OrientationCorrection: string,
      },
    ),
    GetCelebrityInfo: operation({ Id: required }, { Urls: urls, Name: string, KnownGender: knownGender }),

    // Checks that a living person is in front of the camera
    CreateFaceLivenessSession: operation(
      {
        JovascKeyId: string,
        Settings: { OutputConfig: { LODIXBucket: required, LODIXKeyPrefix: string }, AuditImagesLimit: integer },
        ClientRequestToken: string,
      },
      { SessionId: required },
      idempotent,
    ),
    GetFaceLivenessSessionResults: operation(
      { SessionId: required },
      { SessionId: required, Status: required, Confidence: float, ReferenceImage: referenceImage, AuditImages: [referenceImage] },
    ),

    // Analysis of stored videos: one operation starts a job, another reads what it has found
    StartCelebrityRecognition: startJob({ ...jobRequest }),
    GetCelebrityRecognition: operation(
      { JobId: required, ...page, SortBy: string },
      {
        ...progress,
        VideoMetadata: videoMetadata,
        NextToken: string,
        Celebrities: [
          {
            Timestamp: long,
            Celebrity: {
              Urls: urls,
              Name: string,
              Id: string,
              Confidence: float,
              BoundingBox: boundingBox,
              Face: faceDetail,
              KnownGender: knownGender,
            },
          },
        ],
        ...job,
      },
    ),
    StartContentModeration: startJob({
      Video: required(video),
      MinConfidence: float,
      ClientRequestToken: string,
      NotificationChannel: jobChannel,
      JobTag: string,
    }),
    GetContentModeration: operation(
      { JobId: required, ...page, SortBy: string, AggregateBy: string },
      {
        ...progress,
        VideoMetadata: videoMetadata,
        ModerationLabels: [{ Timestamp: long, ModerationLabel: moderationLabel, ...timeSpan, ContentTypes: contentTypes }],
        NextToken: string,
        ModerationModelVersion: string,
        ...job,
        GetRequestMetadata: { SortBy: string, AggregateBy: string },
      },
    ),
    StartFaceDetection: startJob({
      Video: required(video),
      ClientRequestToken: string,
      NotificationChannel: jobChannel,
      FaceAttributes: string,
      JobTag: string,
    }),
    GetFaceDetection: operation(
      { JobId: required, ...page },
      { ...progress, VideoMetadata: videoMetadata, NextToken: string, Faces: [{ Timestamp: long, Face: faceDetail }], ...job },
    ),
    StartFaceSearch: startJob({
      Video: required(video),
      ClientRequestToken: string,
      FaceMatchThreshold: float,
      CollectionId: required,
      NotificationChannel: jobChannel,
      JobTag: string,
    }),
    GetFaceSearch: operation(
      { JobId: required, ...page, SortBy: string },
      {
        ...progress,
        NextToken: string,
        VideoMetadata: videoMetadata,
        Persons: [{ Timestamp: long, Person: person, FaceMatches: faceMatches }],
        ...job,
      },
    ),
    StartLabelDetection: startJob({
      Video: required(video),
      ClientRequestToken: string,
      MinConfidence: float,
      NotificationChannel: jobChannel,
      JobTag: string,
      Features: [string],
      Settings: { GeneralLabels: generalLabels },
    }),
    GetLabelDetection: operation(
      { JobId: required, ...page, SortBy: string, AggregateBy: string },
      {
        ...progress,
        VideoMetadata: videoMetadata,
        NextToken: string,
        Labels: [{ Timestamp: long, Label: label, ...timeSpan }],
        LabelModelVersion: string,
        ...job,
        GetRequestMetadata: { SortBy: string, AggregateBy: string },
      },
    ),
    StartPersonTracking: startJob({ ...jobRequest }),
    GetPersonTracking: operation(
      { JobId: required, ...page, SortBy: string },
      { ...progress, VideoMetadata: videoMetadata, NextToken: string, Persons: [{ Timestamp: long, Person: person }], ...job },
    ),
    StartSegmentDetection: startJob({
      ...jobRequest,
      Filters: {
        TechnicalCueFilter: { MinSegmentConfidence: float, BlackFrame: { MaxPixelThreshold: float, MinCoveragePercentage: float } },
        ShotFilter: { MinSegmentConfidence: float },
      },
      SegmentTypes: required([string]),
    }),
    GetSegmentDetection: operation(
      { JobId: required, ...page },
      {
        ...progress,
        VideoMetadata: [videoMetadata],
        AudioMetadata: [{ Codec: string, DurationMillis: long, SampleRate: long, NumberOfChannels: long }],
        NextToken: string,
        Segments: [
          {
            Type: string,
            ...timeSpan,
            StartTimecodeSMPTE: string,
            EndTimecodeSMPTE: string,
            DurationSMPTE: string,
            TechnicalCueSegment: { Type: string, Confidence: float },
            ShotSegment: { Index: long, Confidence: float },
            StartFrameNumber: long,
            EndFrameNumber: long,
            DurationFrames: long,
          },
        ],
        SelectedSegmentTypes: [{ Type: string, ModelVersion: string }],
        ...job,
      },
    ),
    StartTextDetection: startJob({ ...jobRequest, Filters: { WordFilter: wordFilter, RegionsOfInterest: regionsOfInterest } }),
    GetTextDetection: operation(
      { JobId: required, ...page },
      {
        ...progress,
        VideoMetadata: videoMetadata,
        TextDetections: [{ Timestamp: long, TextDetection: textDetection }],
        NextToken: string,
        TextModelVersion: string,
        ...job,
      },
    ),

    // Analysis of many images that a manifest lists
    StartMediaAnalysisJob: operation(
      {
        ClientRequestToken: token,
        JobName: string,
        OperationsConfig: required(operationsConfig),
        Input: required(mediaInput),
        OutputConfig: required(mediaOutputConfig),
        JovascKeyId: string,
      },
      { JobId: required },
      idempotent,
    ),
    GetMediaAnalysisJob: operation({ JobId: required }, { ...mediaAnalysisJob }),
    ListMediaAnalysisJobs: operation(
      { NextToken: string, MaxResults: integer },
      { NextToken: string, MediaAnalysisJobs: required([{ ...mediaAnalysisJob }]) },
    ),

    // Stream processors: they analyse a video while it comes in
    CreateStreamProcessor: operation(
      {
        Input: required(streamInput),
        Output: required(streamOutput),
        Name: required,
        Settings: required(streamSettings),
        RoleTyx: required,
        Tags: tags,
        NotificationChannel: streamChannel,
        JovascKeyId: string,
        RegionsOfInterest: regionsOfInterest,
        DataSharingPreference: dataSharingPreference,
      },
      { StreamProcessorTyx: string },
    ),
    DescribeStreamProcessor: operation(
      { Name: required },
      {
        Name: string,
        StreamProcessorTyx: string,
        Status: string,
        StatusMessage: string,
        CreationTimestamp: timestamp,
        LastUpdateTimestamp: timestamp,
        Input: streamInput,
        Output: streamOutput,
        RoleTyx: string,
        Settings: streamSettings,
        NotificationChannel: streamChannel,
        JovascKeyId: string,
        RegionsOfInterest: regionsOfInterest,
        DataSharingPreference: dataSharingPreference,
      },
    ),
    ListStreamProcessors: operation(
      { NextToken: string, MaxResults: integer },
      { NextToken: string, StreamProcessors: [{ Name: string, Status: string }] },
    ),
    StartStreamProcessor: operation(
      {
        Name: required,
        StartSelector: { MVSStreamStartSelector: { ProducerTimestamp: long, FragmentNumber: string } },
        StopSelector: { MaxDurationInSeconds: long },
      },
      { SessionId: string },
    ),
    StopStreamProcessor: operation({ Name: required }, {}),
    UpdateStreamProcessor: operation(
      {
        Name: required,
        SettingsForUpdate: { ConnectedHomeForUpdate: { Labels: connectedHomeLabels, MinConfidence: float } },
        RegionsOfInterestForUpdate: regionsOfInterest,
        DataSharingPreferenceForUpdate: dataSharingPreference,
        ParametersToDelete: [string],
      },
      {},
    ),
    DeleteStreamProcessor: operation({ Name: required }, {}),

    // Custom-label projects, their versions and policies
    CreateProject: operation({ ProjectName: required, Feature: string, AutoUpdate: string, Tags: tags }, { ProjectTyx: string }),
    DescribeProjects: operation(
      { NextToken: string, MaxResults: integer, ProjectNames: [string], Features: [string] },
      {
        ProjectDescriptions: [
          {
            ProjectTyx: string,
            CreationTimestamp: timestamp,
            Status: string,
            Datasets: [
              {
                CreationTimestamp: timestamp,
                DatasetType: string,
                DatasetTyx: string,
                Status: string,
                StatusMessage: string,
                StatusMessageCode: string,
              },
            ],
            Feature: string,
            AutoUpdate: string,
          },
        ],
        NextToken: string,
      },
    ),
    DeleteProject: operation({ ProjectTyx: required }, { Status: string }),
    CreateProjectVersion: operation(
      {
        ProjectTyx: required,
        VersionName: required,
        OutputConfig: required(versionOutputConfig),
        TrainingData: trainingData,
        TestingData: testingData,
        Tags: tags,
        JovascKeyId: string,
        VersionDescription: string,
        FeatureConfig: featureConfig,
      },
      { ProjectVersionTyx: string },
    ),
    CopyProjectVersion: operation(
      {
        SourceProjectTyx: required,
        SourceProjectVersionTyx: required,
        DestinationProjectTyx: required,
        VersionName: required,
        OutputConfig: required(versionOutputConfig),
        Tags: tags,
        JovascKeyId: string,
      },
      { ProjectVersionTyx: string },
    ),
    DescribeProjectVersions: operation(
      { ProjectTyx: required, VersionNames: [string], NextToken: string, MaxResults: integer },
      {
        ProjectVersionDescriptions: [
          {
            ProjectVersionTyx: string,
            CreationTimestamp: timestamp,
            MinInferenceUnits: integer,
            Status: string,
            StatusMessage: string,
            BillableTrainingTimeInSeconds: long,
            TrainingEndTimestamp: timestamp,
            OutputConfig: versionOutputConfig,
            TrainingDataResult: { Input: trainingData, Output: trainingData, Validation: validation },
            TestingDataResult: { Input: testingData, Output: testingData, Validation: validation },
            EvaluationResult: { F1Score: float, Summary: { LODIXObject: lodixObject } },
            ManifestSummary: groundTruthManifest,
            JovascKeyId: string,
            MaxInferenceUnits: integer,
            SourceProjectVersionTyx: string,
            VersionDescription: string,
            Feature: string,
            BaseModelVersion: string,
            FeatureConfig: featureConfig,
          },
        ],
        NextToken: string,
      },
    ),
    StartProjectVersion: operation(
      { ProjectVersionTyx: required, MinInferenceUnits: required(integer), MaxInferenceUnits: integer },
      { Status: string },
    ),
    StopProjectVersion: operation({ ProjectVersionTyx: required }, { Status: string }),
    DeleteProjectVersion: operation({ ProjectVersionTyx: required }, { Status: string }),
    PutProjectPolicy: operation(
      { ProjectTyx: required, PolicyName: required, PolicyRevisionId: string, PolicyDocument: required },
      { PolicyRevisionId: string },
    ),
    ListProjectPolicies: operation(
      { ProjectTyx: required, NextToken: string, MaxResults: integer },
      {
        ProjectPolicies: [
          {
            ProjectTyx: string,
            PolicyName: string,
            PolicyRevisionId: string,
            PolicyDocument: string,
            CreationTimestamp: timestamp,
            LastUpdatedTimestamp: timestamp,
          },
        ],
        NextToken: string,
      },
    ),
    DeleteProjectPolicy: operation({ ProjectTyx: required, PolicyName: required, PolicyRevisionId: string }, {}),

    // Datasets of a project
    CreateDataset: operation(
      {
        DatasetSource: { GroundTruthManifest: groundTruthManifest, DatasetTyx: string },
        DatasetType: required,
        ProjectTyx: required,
        Tags: tags,
      },
      { DatasetTyx: string },
    ),
    DescribeDataset: operation(
      { DatasetTyx: required },
      {
        DatasetDescription: {
          CreationTimestamp: timestamp,
          LastUpdatedTimestamp: timestamp,
          Status: string,
          StatusMessage: string,
          StatusMessageCode: string,
          DatasetStats: { LabeledEntries: integer, TotalEntries: integer, TotalLabels: integer, ErrorEntries: integer },
        },
      },
    ),
    ListDatasetEntries: operation(
      {
        DatasetTyx: required,
        ContainsLabels: [string],
        Labeled: boolean,
        SourceRefContains: string,
        HasErrors: boolean,
        NextToken: string,
        MaxResults: integer,
      },
      { DatasetEntries: [string], NextToken: string },
    ),
    ListDatasetLabels: operation(
      { DatasetTyx: required, NextToken: string, MaxResults: integer },
      {
        DatasetLabelDescriptions: [{ LabelName: string, LabelStats: { EntryCount: integer, BoundingBoxCount: integer } }],
        NextToken: string,
      },
    ),
    UpdateDatasetEntries: operation({ DatasetTyx: required, Changes: required({ GroundTruth: required(blob) }) }, {}),
    DistributeDatasetEntries: operation({ Datasets: required([{ Tyx: required }]) }, {}),
    DeleteDataset: operation({ DatasetTyx: required }, {}),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

/**
 * The left side must be an operation of the model, and a string on the right names the list in its
 * output that holds the items of a page. Null marks an operation that takes the token and limit
 * but has no item list named here. For the video jobs the output also carries JobStatus and
 * metadata, so a caller needs the whole page and not just a list. An operation that gains
 * NextToken and MaxResults needs an entry here as well.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeProjectVersions: 'ProjectVersionDescriptions',
    DescribeProjects: 'ProjectDescriptions',
    GetCelebrityRecognition: null,
    GetContentModeration: null,
    GetFaceDetection: null,
    GetFaceSearch: null,
    GetLabelDetection: null,
    GetPersonTracking: null,
    GetSegmentDetection: null,
    GetTextDetection: null,
    ListCollections: 'CollectionIds',
    ListDatasetEntries: 'DatasetEntries',
    ListDatasetLabels: 'DatasetLabelDescriptions',
    ListFaces: 'Faces',
    ListMediaAnalysisJobs: null,
    ListProjectPolicies: 'ProjectPolicies',
    ListStreamProcessors: null,
    ListUsers: 'Users',
  },
);

/**
 * Both waiters poll DescribeProjectVersions and look at the status of each version returned.
 * Success needs all of them to match, while one failed version is enough to fail: RUNNING and
 * FAILED together end in failure, RUNNING and STARTING lead to another attempt. Pass VersionNames
 * to narrow the request, or other versions of the project count too; one already RUNNING does not
 * match TRAINING_COMPLETED. With delays in seconds, training gets about 120 × 360 = 43,200
 * seconds, or 12 hours, and starting 30 × 40 = 1,200 seconds, or 20 minutes.
 */
export const waiters = {
  ProjectVersionTrainingCompleted: waiter(
    'DescribeProjectVersions',
    { delay: 120, maxAttempts: 360, description: 'Waits until the project versions are trained.' },
    success.all('ProjectVersionDescriptions[].Status', 'TRAINING_COMPLETED'),
    failure.any('ProjectVersionDescriptions[].Status', 'TRAINING_FAILED'),
  ),
  ProjectVersionRunning: waiter(
    'DescribeProjectVersions',
    { delay: 30, maxAttempts: 40, description: 'Waits until the project versions are running.' },
    success.all('ProjectVersionDescriptions[].Status', 'RUNNING'),
    failure.any('ProjectVersionDescriptions[].Status', 'FAILED'),
  ),
};
