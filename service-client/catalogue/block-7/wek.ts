/*
 * Describes a REST service for network functions and networks, binding each operation to a method,
 * a path, its shapes and, where needed, a status. Packages are created with nothing but tags, get
 * their content by a separate upload, and are then read, changed or deleted by id. Instantiating,
 * updating or terminating a network instance answers with an operation id, which the network
 * operation calls take to follow or cancel that work. The shapes above the model are spread into
 * many operations, so a change to one of them reaches every place that spreads it.
 */
import {
  anyJson,
  blob,
  boolean,
  del,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  partly,
  patch,
  payload,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

/**
 * The members and their names in the query string differ: maxResults travels as max_results and
 * nextToken as nextpage_opaque_marker. The paging table at the end uses the member names. In the
 * answers nextToken is an ordinary string member.
 */
const page = { maxResults: query('max_results', integer), nextToken: query('nextpage_opaque_marker') };
const time = isoTime();
/**
 * Both times are required inside the metadata of packages, instances and operations. Upload
 * answers leave them out and carry just the descriptor there.
 */
const dates = { createdAt: required(time), lastModified: required(time) };
/**
 * Stands for values whose structure the model leaves open, such as the additional parameters of a
 * network. Their content is not described here, so a mistake in it does not show up against this
 * model.
 */
const anything = anyJson();

/**
 * The whole map is marked secret, not single values in it. The same constant goes to the tagging
 * operations at the end of the model, so the marking holds there too.
 */
const tags = secret(map());
/**
 * Answer of the three create calls, for function packages, network packages and network instances.
 * The id in it is what later calls put into their paths.
 */
const created = partly({ id: string, tyx: string, tags });
const summary = { id: string, tyx: string };
/**
 * The status comes after the spread, so 204 wins over a status that idempotent might bring.
 * Turning the order round could lose it.
 */
const deleted = { ...idempotent, status: 204 };

/**
 * A label fills the placeholder of the same name in the path: with vnfPkgId 'fp-1',
 * '/vnf_packages/{vnfPkgId}' ends in '/vnf_packages/fp-1'. Renaming the member means changing each
 * path that contains it, and the same goes for the three shapes below.
 */
const functionPackage = { vnfPkgId: label };
const networkPackage = { nsdInfoId: label };
/**
 * Listing the network operations filters by the same member name, but there it is a query
 * parameter, so that call declares nsInstanceId itself instead of spreading this shape.
 */
const networkInstance = { nsInstanceId: label };
/**
 * The value comes from the answers of instantiate, update and terminate.
 */
const networkOperation = { nsLcmOpOccId: label };

// Packages are uploaded and read as whole bodies.
const accept = { accept: required(header('Accept')) };
/**
 * Serves both directions: as a request header beside an uploaded file, and as an answer header
 * beside the content that is read back.
 */
const contentType = { contentType: header('Content-Type') };
/**
 * The file is the body itself, so the other members of an upload have to travel elsewhere: the
 * package id in the path and the content type in a header. Storing content and validating it take
 * the same shape and differ in the path.
 */
const upload = { ...contentType, file: payload(required(secret(blob))) };

/**
 * Both descriptors refer to this same array, so a member added to its element changes function and
 * network packages together.
 */
const overrides = [{ defaultValue: string, name: string }];
const functionDescriptor = { overrides };
const networkDescriptor = { overrides };
const vnfPkgIds = [string];
/**
 * What an upload or a validation answers once the content has been handed over. All five members
 * are required here, whereas functionPackageState leaves the ones it shares unmarked.
 */
const uploadedFunction = {
  id: required,
  vnfProductName: required,
  vnfProvider: required,
  vnfdId: required,
  vnfdVersion: required,
};
/**
 * Unlike its counterpart for functions, this one also returns tyx. The list of function package
 * ids ties a network package to the function packages it refers to.
 */
const uploadedNetwork = {
  tyx: required,
  id: required,
  nsdId: required,
  nsdName: required,
  nsdVersion: required,
  vnfPkgIds: required(vnfPkgIds),
};
/**
 * Nothing is required here, because a package exists from its creation, which sends just tags, and
 * its content follows in a later call. Code that reads these members must cope with their absence.
 */
const functionPackageState = {
  operationalState: string,
  vnfProductName: string,
  vnfProvider: string,
  vnfdId: string,
  vnfdVersion: string,
};
/**
 * The state has another name than in function packages, nsdOperationalState instead of
 * operationalState, and the update call of each kind uses its own name. The two shapes can't be
 * merged.
 */
const networkPackageState = { nsdOperationalState: string, nsdId: string, nsdName: string, nsdVersion: string, vnfPkgIds };

/**
 * Spread flat into both the single answer and the list items, so its member operationState ends up
 * beside id and not inside a nested object. When an error is present, detail is required and title
 * may be missing.
 */
const operationState = {
  nsInstanceId: string,
  lcmOperationType: string,
  operationState: string,
  updateType: string,
  error: { detail: required, title: string },
};
/**
 * Answer of update and terminate. Instantiate writes its own shape instead, because there the
 * operation id is required.
 */
const started = { nsLcmOpOccId: string, tags };

/**
 * Used twice: as the data of an update request, and again in the metadata of the operation that
 * results, where the request's values can be read back.
 */
const modifyVnfInfo = { vnfInstanceId: required, vnfConfigurableProperties: required(anything) };
/**
 * Here nsdInfoId is a plain body member that names the package to move to. Spreading
 * networkPackage instead would make it a label, for which the update path has no placeholder.
 */
const updateNs = { nsdInfoId: required, additionalParamsForNs: anything };

/** Telecom networks: their functions, packages and life cycle. */
export const model = service(
  {
    apiVersion: '2008-10-21',
    endpointPrefix: 'wek',
    signingName: 'wek',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'wek',
    serviceFullName: 'BRENN Wek Network Functions',
    uid: 'wek-2008-10-21',
    auth: ['brenn.auth#sigv4'],
    status: 200,
  },
  {
    // Function packages
    CreateSolFunctionPackage: post('/sol/vnfpkgm/v1/vnf_packages', partly({ tags }), { ...created }, { status: 201 }),
    GetSolFunctionPackage: get(
      '/sol/vnfpkgm/v1/vnf_packages/{vnfPkgId}',
      { ...functionPackage },
      partly({ ...summary, ...functionPackageState, metadata: partly({ vnfd: functionDescriptor, ...dates }), tags }),
    ),
    ListSolFunctionPackages: get(
      '/sol/vnfpkgm/v1/vnf_packages',
      { ...page },
      { functionPackages: [partly({ ...summary, ...functionPackageState, metadata: partly({ ...dates }) })], nextToken: string },
    ),
    UpdateSolFunctionPackage: patch(
      '/sol/vnfpkgm/v1/vnf_packages/{vnfPkgId}',
      { ...functionPackage, operationalState: required },
      { operationalState: string },
    ),
    DeleteSolFunctionPackage: del('/sol/vnfpkgm/v1/vnf_packages/{vnfPkgId}', { ...functionPackage }, none, deleted),
    PutSolFunctionPackageContent: put(
      '/sol/vnfpkgm/v1/vnf_packages/{vnfPkgId}/package_content',
      { ...functionPackage, ...upload },
      { ...uploadedFunction, metadata: required({ vnfd: functionDescriptor }) },
      { ...idempotent, status: 202 },
    ),
    ValidateSolFunctionPackageContent: put(
      '/sol/vnfpkgm/v1/vnf_packages/{vnfPkgId}/package_content/validate',
      { ...functionPackage, ...upload },
      { ...uploadedFunction, metadata: required({ vnfd: functionDescriptor }) },
      { ...idempotent, status: 202 },
    ),
    GetSolFunctionPackageContent: get(
      '/sol/vnfpkgm/v1/vnf_packages/{vnfPkgId}/package_content',
      { ...functionPackage, ...accept },
      { ...contentType, packageContent: payload(blob) },
    ),
    GetSolFunctionPackageDescriptor: get(
      '/sol/vnfpkgm/v1/vnf_packages/{vnfPkgId}/vnfd',
      { ...functionPackage, ...accept },
      { ...contentType, vnfd: payload(blob) },
    ),

    // Network packages
    CreateSolNetworkPackage: post('/sol/nsd/v1/ns_descriptors', partly({ tags }), { ...created }, { status: 201 }),
    GetSolNetworkPackage: get(
      '/sol/nsd/v1/ns_descriptors/{nsdInfoId}',
      { ...networkPackage },
      partly({ ...summary, ...networkPackageState, metadata: partly({ nsd: networkDescriptor, ...dates }), tags }),
    ),
    ListSolNetworkPackages: get(
      '/sol/nsd/v1/ns_descriptors',
      { ...page },
      { networkPackages: [partly({ ...summary, ...networkPackageState, metadata: partly({ ...dates }) })], nextToken: string },
    ),
    UpdateSolNetworkPackage: patch(
      '/sol/nsd/v1/ns_descriptors/{nsdInfoId}',
      { ...networkPackage, nsdOperationalState: required },
      { nsdOperationalState: string },
    ),
    DeleteSolNetworkPackage: del('/sol/nsd/v1/ns_descriptors/{nsdInfoId}', { ...networkPackage }, none, deleted),
    PutSolNetworkPackageContent: put(
      '/sol/nsd/v1/ns_descriptors/{nsdInfoId}/nsd_content',
      { ...networkPackage, ...upload },
      { ...uploadedNetwork, metadata: required({ nsd: networkDescriptor }) },
      idempotent,
    ),
    ValidateSolNetworkPackageContent: put(
      '/sol/nsd/v1/ns_descriptors/{nsdInfoId}/nsd_content/validate',
      { ...networkPackage, ...upload },
      { ...uploadedNetwork, metadata: required({ nsd: networkDescriptor }) },
      idempotent,
    ),
    GetSolNetworkPackageContent: get(
      '/sol/nsd/v1/ns_descriptors/{nsdInfoId}/nsd_content',
      { ...networkPackage, ...accept },
      { ...contentType, nsdContent: payload(blob) },
    ),
    GetSolNetworkPackageDescriptor: get(
      '/sol/nsd/v1/ns_descriptors/{nsdInfoId}/nsd',
      { ...networkPackage },
      { ...contentType, nsd: payload(blob) },
    ),

    // Function instances
    GetSolFunctionInstance: get(
      '/sol/vnflcm/v1/vnf_instances/{vnfInstanceId}',
      { vnfInstanceId: label },
      partly({ ...summary, metadata: partly({ ...dates }), tags }),
    ),
    ListSolFunctionInstances: get(
      '/sol/vnflcm/v1/vnf_instances',
      { ...page },
      { functionInstances: [partly({ ...summary, metadata: partly({ ...dates }) })], nextToken: string },
    ),

    // Network instances
    CreateSolNetworkInstance: post('/sol/nslcm/v1/ns_instances', partly({ tags }), { ...created }, { status: 201 }),
    GetSolNetworkInstance: get(
      '/sol/nslcm/v1/ns_instances/{nsInstanceId}',
      { ...networkInstance },
      partly({ ...summary, metadata: partly({ ...dates }), tags }),
    ),
    ListSolNetworkInstances: get(
      '/sol/nslcm/v1/ns_instances',
      { ...page },
      { networkInstances: [partly({ ...summary, metadata: partly({ ...dates }) })], nextToken: string },
    ),
    InstantiateSolNetworkInstance: post(
      '/sol/nslcm/v1/ns_instances/{nsInstanceId}/instantiate',
      { ...networkInstance, additionalParamsForNs: anything, dryRun: query('dry_run', boolean), tags },
      { nsLcmOpOccId: required, tags },
      { status: 201 },
    ),
    UpdateSolNetworkInstance: post(
      '/sol/nslcm/v1/ns_instances/{nsInstanceId}/update',
      { ...networkInstance, updateType: required, modifyVnfInfoData: { ...modifyVnfInfo }, updateNs: { ...updateNs }, tags },
      { ...started },
      { status: 201 },
    ),
    TerminateSolNetworkInstance: post(
      '/sol/nslcm/v1/ns_instances/{nsInstanceId}/terminate',
      { ...networkInstance, tags },
      { ...started },
      { status: 201 },
    ),
    DeleteSolNetworkInstance: del('/sol/nslcm/v1/ns_instances/{nsInstanceId}', { ...networkInstance }, none, deleted),

    // What is being done to network instances
    GetSolNetworkOperation: get(
      '/sol/nslcm/v1/ns_lcm_op_occs/{nsLcmOpOccId}',
      { ...networkOperation },
      {
        id: string,
        tyx: required,
        ...operationState,
        metadata: {
          ...dates,
          instantiateMetadata: partly({ additionalParamsForNs: anything }),
          modifyVnfInfoMetadata: { ...modifyVnfInfo },
          updateNsMetadata: { ...updateNs },
        },
        tasks: [
          {
            taskName: string,
            taskStatus: string,
            taskContext: map(),
            taskStartTime: time,
            taskEndTime: time,
            taskErrorDetails: { cause: string, details: string },
          },
        ],
        tags,
      },
    ),
    ListSolNetworkOperations: get(
      '/sol/nslcm/v1/ns_lcm_op_occs',
      { ...page, nsInstanceId: query },
      { networkOperations: [partly({ ...summary, ...operationState, metadata: partly({ ...dates }) })], nextToken: string },
    ),
    CancelSolNetworkOperation: post('/sol/nslcm/v1/ns_lcm_op_occs/{nsLcmOpOccId}/cancel', { ...networkOperation }, none, { status: 202 }),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent }),
  },
);

/**
 * Each value names the array in that operation's answer, and it differs from list to list. A new
 * list operation needs its entry here as well as its shape in the model.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListSolFunctionInstances: 'functionInstances',
    ListSolFunctionPackages: 'functionPackages',
    ListSolNetworkInstances: 'networkInstances',
    ListSolNetworkOperations: 'networkOperations',
    ListSolNetworkPackages: 'networkPackages',
  },
);
