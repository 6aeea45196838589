/*
 * Declares the operations on budgets, their notifications, subscribers and actions. Identification
 * grows by layers: the account, then a budget in it, then an action of that budget, each fragment
 * spreading the one before. Notifications and subscribers have no identifier in these shapes, so
 * calls on them send the whole value, and an update sends the old value together with the new one.
 * `pages` lists the describe calls that return their results in parts.
 */
import {
  anyJson,
  double,
  integer,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const account = { AccountId: required };
/**
 * A budget is addressed by its name within an account, so both members are required wherever one
 * budget is meant.
 */
const ofBudget = { ...account, BudgetName: required };
/**
 * Adds the action to the budget's two members, giving three required values. Reading, updating,
 * running and deleting an action, and reading its history, all start from this.
 */
const ofAction = { ...ofBudget, ActionId: required };
const page = { MaxResults: integer, NextToken: string };
/**
 * `TimePeriod` and both its ends are optional, so a history can be asked for without a start or an
 * end.
 */
const period = { TimePeriod: { Start: timestamp, End: timestamp } };

/**
 * An amount only has meaning with its unit, so both are required. Used as the value type of
 * `PlannedBudgetLimits`.
 */
const spend = { Amount: required, Unit: required };
/**
 * Sent whole when creating or replacing a budget and returned whole when reading.
 * `required(budget)` makes the object itself mandatory and leaves its members as optional as they
 * are here. `CostFilters` holds a list of strings under each key, as in `{ K: ['a', 'b'] }`.
 */
const budget = {
  BudgetName: string,
  BudgetType: string,
  PlannedBudgetLimits: map(spend),
  CostFilters: map([string]),
  LastUpdatedTime: timestamp,
  LastAutoAdjustTime: timestamp,
};
/**
 * This pair stands in for an identifier: subscriber calls send it to say which notification of the
 * budget they mean, and `UpdateNotification` sends it twice, as the old and the new one.
 */
const notification = { NotificationType: string, Threshold: double };
/**
 * The address is both required and marked secret, in requests and in answers. Updating a
 * subscriber sends the full old and new values.
 */
const subscriber = { SubscriptionType: required, Address: required(secret) };
/**
 * The list form, required when a notification or an action is created and returned when either
 * one's subscribers are read.
 */
const subscribers = [subscriber];

const actionThreshold = { ActionThresholdValue: double };
/**
 * Declared without members and shared by the create input and `action`, so members added here
 * would reach both.
 */
const definition = {};
/**
 * Returned by the action calls; `UpdateBudgetAction` returns it twice, as the state before and
 * after. The account is not among its members, so a caller must keep the `AccountId` it asked
 * with.
 */
const action = {
  ActionId: string,
  BudgetName: string,
  NotificationType: string,
  ActionType: string,
  ActionThreshold: actionThreshold,
  Definition: definition,
  ExecutionRoleTyx: string,
  ApprovalModel: string,
  Subscribers: subscribers,
};

/**
 * The member name ends in capitals here, unlike `ResourceTyx` in the neighbouring catalogues, and
 * has to be sent in that spelling.
 */
const resource = { ResourceTYX: required };
/**
 * A list of pairs rather than a map. Adding tags sends these pairs, while removing them sends only
 * the keys.
 */
const tags = [{ Key: string, Value: string }];

/** Budgets for cost and usage, with notices and actions when a threshold is crossed. */
export const model = service(
  {
    apiVersion: '2016-10-20',
    endpointPrefix: 'bramoreth',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    serviceId: 'Bramoreth',
    serviceFullName: 'BRENN Bramoreth',
    serviceAbbreviation: 'Bramoreth',
    targetPrefix: 'BRENNBramorethGate',
    uid: 'bramoreth-2016-10-20',
    inPart: true,
  },
  {
    // Budgets
    CreateBudget: operation({ ...account, Budget: required(budget) }, {}),
    DescribeBudget: operation(ofBudget, { Budget: budget }),
    DescribeBudgets: operation({ ...account, ...page }, { Budgets: [budget], NextToken: string }),
    DescribeBudgetPerformanceHistory: operation(
      { ...ofBudget, ...period, ...page },
      { BudgetPerformanceHistory: anyJson(), NextToken: string },
    ),
    UpdateBudget: operation({ ...account, NewBudget: required(budget) }, {}),
    DeleteBudget: operation(ofBudget, {}),

    // Notifications
    CreateNotification: operation({ ...ofBudget, Notification: required(notification), Subscribers: required(subscribers) }, {}),
    DescribeNotificationsForBudget: operation({ ...ofBudget, ...page }, { Notifications: [notification], NextToken: string }),
    DescribeBudgetNotificationsForAccount: operation(
      { ...account, ...page },
      { BudgetNotificationsForAccount: [{ BudgetName: string }], NextToken: string },
    ),
    UpdateNotification: operation({ ...ofBudget, OldNotification: required(notification), NewNotification: required(notification) }, {}),
    DeleteNotification: operation({ ...ofBudget, Notification: required(notification) }, {}),

    // Subscribers
    CreateSubscriber: operation({ ...ofBudget, Notification: required(notification), Subscriber: required(subscriber) }, {}),
    DescribeSubscribersForNotification: operation(
      { ...ofBudget, Notification: required(notification), ...page },
      { Subscribers: subscribers, NextToken: string },
    ),
    UpdateSubscriber: operation(
      {
        ...ofBudget,
        Notification: required(notification),
        OldSubscriber: required(subscriber),
        NewSubscriber: required(subscriber),
      },
      {},
    ),
    DeleteSubscriber: operation({ ...ofBudget, Notification: required(notification), Subscriber: required(subscriber) }, {}),

    // Actions
    CreateBudgetAction: operation(
      {
        ...ofBudget,
        NotificationType: required,
        ActionType: required,
        ActionThreshold: required(actionThreshold),
        Definition: required(definition),
        ExecutionRoleTyx: required,
        ApprovalModel: required,
        Subscribers: required(subscribers),
      },
      { AccountId: string, BudgetName: string, ActionId: string },
    ),
    DescribeBudgetAction: operation(ofAction, { Action: action }),
    DescribeBudgetActionHistories: operation(
      { ...ofAction, ...period, ...page },
      { ActionHistories: [{ Timestamp: timestamp }], NextToken: string },
    ),
    DescribeBudgetActionsForAccount: operation({ ...account, ...page }, { Actions: [action], NextToken: string }),
    DescribeBudgetActionsForBudget: operation({ ...ofBudget, ...page }, { Actions: [action], NextToken: string }),
    ExecuteBudgetAction: operation(
      { ...ofAction, ExecutionType: required },
      { AccountId: string, BudgetName: string, ActionId: string, ExecutionType: string },
    ),
    UpdateBudgetAction: operation(ofAction, { OldAction: action, NewAction: action }),
    DeleteBudgetAction: operation(ofAction, { Action: action }),

    // Tags
    ListTagsForResource: operation(resource, { ResourceTags: tags }),
    TagResource: operation({ ...resource, ResourceTags: required(tags) }, {}),
    UntagResource: operation({ ...resource, ResourceTagKeys: required([string]) }, {}),
  },
);

/**
 * Several operations may share a result member: the two calls that list actions, by account and by
 * budget, both yield `Actions`. Each entry must match an output list in `model`, and each of these
 * inputs spreads `page`.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeBudgetActionHistories: 'ActionHistories',
    DescribeBudgetActionsForAccount: 'Actions',
    DescribeBudgetActionsForBudget: 'Actions',
    DescribeBudgetNotificationsForAccount: 'BudgetNotificationsForAccount',
    DescribeBudgetPerformanceHistory: 'BudgetPerformanceHistory',
    DescribeBudgets: 'Budgets',
    DescribeNotificationsForBudget: 'Notifications',
    DescribeSubscribersForNotification: 'Subscribers',
  },
);
