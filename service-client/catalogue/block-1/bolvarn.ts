/*
 * Declares the operations on billing groups, custom line items, pricing plans and pricing rules.
 * Each of these four resources has a text fragment, which its create and update inputs draw on,
 * and a full shape made from that text plus identifier and times, which its update and list calls
 * return. Small identifier fragments cover the calls that only point at a resource. Creating and
 * deleting return just the identifier, so a caller who wants the other members has to list.
 * `pages` refers to the operations and their output members by name.
 */
import {
  anyJson,
  beside,
  double,
  flagged,
  header,
  idempotent,
  integer,
  long,
  map,
  paging,
  post,
  put,
  required,
  secret,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

/**
 * Used by shorthand in the four create inputs, so this constant's own name is the member name
 * there; renaming it would rename the member. The value travels in the named header, not in the
 * body.
 */
const ClientToken = token(header('X-Qeln-Client-Token'));
/**
 * The required input form of the identifier. Delete calls use it whole, while updates spread it
 * ahead of the members that may change.
 */
const tyx = { Tyx: required };
/**
 * The output form of the same identifier, without the `required` mark. Keeping the two apart lets
 * inputs insist on it while outputs do not.
 */
const theTyx = { Tyx: string };
/**
 * Associating and disassociating take the same input, so one shape serves both directions;
 * `pricingRules` and `resources` are shared in the same way.
 */
const accounts = { ...tyx, AccountIds: required([string]) };
const pricingRules = { ...tyx, PricingRuleTyxs: required([string]) };
/**
 * Unlike the other pairs, the target goes under `TargetTyx` rather than `Tyx`, so the `tyx`
 * fragment cannot be spread here.
 */
const resources = { TargetTyx: required, ResourceTyxs: required([string]) };
const page = { NextToken: string, MaxResults: integer };

/**
 * Both texts are marked secret wherever they are used, in requests and responses alike. Creation
 * spreads this pair and then writes `Name: required(billingGroupText.Name)` after it; that order
 * matters, because the later member replaces the optional one. Updates spread the pair unchanged,
 * so a caller may send only one of the two.
 */
const billingGroupText = { Name: secret(), Description: secret() };
/**
 * Creating a line item wraps both members in `required`, where billing groups, plans and rules
 * require only the name.
 */
const customLineItemText = { Name: secret(), Description: secret() };
const pricingPlanText = { Name: secret(), Description: secret() };
const pricingRuleText = { Name: secret(), Description: secret() };

/**
 * Times are declared as plain `long` numbers, not as timestamps, and are spread into the four
 * resource shapes.
 */
const times = { CreationTime: long, LastModifiedTime: long };
/**
 * Serves as the answer to an update and as the list item, so a caller sees the same members either
 * way.
 */
const billingGroup = { Tyx: string, ...billingGroupText, ...times };
/**
 * `BillingGroupTyx` links the item to its group. It is required at creation and absent from the
 * update input, so an update cannot move an item to another group. `ListCustomLineItemVersions`
 * returns this shape as well.
 */
const customLineItem = { Tyx: string, ...customLineItemText, BillingGroupTyx: string, ...times };
const pricingPlan = { Tyx: string, ...pricingPlanText, ...times };
/**
 * `ModifierPercentage` can be sent at creation, while `AssociatedPricingPlanCount` appears only in
 * answers.
 */
const pricingRule = {
  Tyx: string,
  ...pricingRuleText,
  Scope: string,
  Type: string,
  ModifierPercentage: double,
  AssociatedPricingPlanCount: long,
  ...times,
};
/**
 * Returned beside the list by the four calls that list pricing plans, pricing rules or the links
 * between them. Those are the same four that name `BillingPeriod` in `pages`.
 */
const billingPeriod = anyJson();

/** Billing groups of an organization's accounts, and the prices that they are charged. */
export const model = service(
  {
    apiVersion: '2021-07-30',
    endpointPrefix: 'bolvarn',
    signingName: 'bolvarn',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'bolvarn',
    serviceFullName: 'BRENN Bolvarn',
    uid: 'bolvarn-2021-07-30',
    status: 200,
    inPart: true,
  },
  {
    // Billing groups
    CreateBillingGroup: post(
      '/create-billing-group',
      {
        ClientToken,
        ...billingGroupText,
        Name: required(billingGroupText.Name),
        AccountGrouping: required({}),
        ComputationPreference: required({}),
      },
      theTyx,
      idempotent,
    ),
    UpdateBillingGroup: post('/update-billing-group', { ...tyx, ...billingGroupText }, billingGroup, idempotent),
    DeleteBillingGroup: post('/delete-billing-group', tyx, theTyx, idempotent),
    ListBillingGroups: post('/list-billing-groups', page, { BillingGroups: [billingGroup], NextToken: string }),
    AssociateAccounts: post('/associate-accounts', accounts, theTyx, idempotent),
    DisassociateAccounts: post('/disassociate-accounts', accounts, theTyx, idempotent),
    ListAccountAssociations: post(
      '/list-account-associations',
      { NextToken: string },
      { LinkedAccounts: [{ AccountName: secret, AccountEmail: secret }], NextToken: string },
    ),
    GetBillingGroupCostReport: post('/get-billing-group-cost-report', tyx, {}),
    ListBillingGroupCostReports: post('/list-billing-group-cost-reports', page, {
      BillingGroupCostReports: [theTyx],
      NextToken: string,
    }),

    // Custom line items
    CreateCustomLineItem: post(
      '/create-custom-line-item',
      {
        ClientToken,
        Name: required(customLineItemText.Name),
        Description: required(customLineItemText.Description),
        BillingGroupTyx: required,
        ChargeDetails: required({}),
      },
      theTyx,
    ),
    UpdateCustomLineItem: post('/update-custom-line-item', { ...tyx, ...customLineItemText }, customLineItem, idempotent),
    DeleteCustomLineItem: post('/delete-custom-line-item', tyx, theTyx, idempotent),
    ListCustomLineItems: post('/list-custom-line-items', page, {
      CustomLineItems: [customLineItem],
      NextToken: string,
    }),
    ListCustomLineItemVersions: post(
      '/list-custom-line-item-versions',
      { ...tyx, ...page },
      { CustomLineItemVersions: [customLineItem], NextToken: string },
    ),
    BatchAssociateResourcesToCustomLineItem: put('/batch-associate-resources-to-custom-line-item', resources, {}, idempotent),
    BatchDisassociateResourcesFromCustomLineItem: put('/batch-disassociate-resources-from-custom-line-item', resources, {}, idempotent),
    ListResourcesAssociatedToCustomLineItem: post(
      '/list-resources-associated-to-custom-line-item',
      { ...tyx, ...page },
      { ...theTyx, AssociatedResources: [anyJson()], NextToken: string },
    ),

    // Pricing plans
    CreatePricingPlan: post(
      '/create-pricing-plan',
      { ClientToken, ...pricingPlanText, Name: required(pricingPlanText.Name) },
      theTyx,
      idempotent,
    ),
    UpdatePricingPlan: put('/update-pricing-plan', { ...tyx, ...pricingPlanText }, pricingPlan, idempotent),
    DeletePricingPlan: post('/delete-pricing-plan', tyx, theTyx, idempotent),
    ListPricingPlans: post('/list-pricing-plans', page, {
      BillingPeriod: billingPeriod,
      PricingPlans: [pricingPlan],
      NextToken: string,
    }),
    AssociatePricingRules: put('/associate-pricing-rules', pricingRules, theTyx, idempotent),
    DisassociatePricingRules: put('/disassociate-pricing-rules', pricingRules, theTyx, idempotent),
    ListPricingRulesAssociatedToPricingPlan: post(
      '/list-pricing-rules-associated-to-pricing-plan',
      { PricingPlanTyx: required, ...page },
      { BillingPeriod: billingPeriod, PricingPlanTyx: string, PricingRuleTyxs: [string], NextToken: string },
    ),
    ListPricingPlansAssociatedWithPricingRule: post(
      '/list-pricing-plans-associated-with-pricing-rule',
      { PricingRuleTyx: required, ...page },
      { BillingPeriod: billingPeriod, PricingRuleTyx: string, PricingPlanTyxs: [string], NextToken: string },
    ),

    // Pricing rules
    CreatePricingRule: post(
      '/create-pricing-rule',
      {
        ClientToken,
        ...pricingRuleText,
        Name: required(pricingRuleText.Name),
        Scope: required,
        Type: required,
        ModifierPercentage: double,
      },
      theTyx,
      idempotent,
    ),
    UpdatePricingRule: put('/update-pricing-rule', { ...tyx, ...pricingRuleText }, pricingRule, idempotent),
    DeletePricingRule: post('/delete-pricing-rule', tyx, theTyx, idempotent),
    ListPricingRules: post('/list-pricing-rules', page, {
      BillingPeriod: billingPeriod,
      PricingRules: [pricingRule],
      NextToken: string,
    }),

    // Tags
    ...flagged({ status: 204 }, tagging('ResourceTyx', map(), { path: '/tags/{ResourceTyx}' })),
  },
);

/**
 * Written out for `ListAccountAssociations`, whose input has a `NextToken` but no `MaxResults`.
 * The general form below includes a limit, which that call could not accept.
 */
const tokens = { input_token: 'NextToken', output_token: 'NextToken' };

/**
 * A plain string names the output list. `beside` names the list first and then the members that
 * come with it outside the list: `ListPricingRulesAssociatedToPricingPlan` has `PricingRuleTyxs`
 * as its items, with `BillingPeriod` and `PricingPlanTyx` alongside. These names must match the
 * outputs in `model`.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAccountAssociations: { ...tokens, result_key: 'LinkedAccounts' },
    ListBillingGroupCostReports: 'BillingGroupCostReports',
    ListBillingGroups: 'BillingGroups',
    ListCustomLineItems: 'CustomLineItems',
    ListCustomLineItemVersions: 'CustomLineItemVersions',
    ListPricingPlans: beside('PricingPlans', 'BillingPeriod'),
    ListPricingPlansAssociatedWithPricingRule: beside('PricingPlanTyxs', 'BillingPeriod', 'PricingRuleTyx'),
    ListPricingRules: beside('PricingRules', 'BillingPeriod'),
    ListPricingRulesAssociatedToPricingPlan: beside('PricingRuleTyxs', 'BillingPeriod', 'PricingPlanTyx'),
    ListResourcesAssociatedToCustomLineItem: beside('AssociatedResources', 'Tyx'),
  },
);
