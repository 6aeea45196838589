/*
 * Describes a JSON service whose later calls depend on the first: `CreateScalingPlan` returns a
 * version number, and updating, deleting or inspecting that plan requires it together with the
 * name.
 */
import { double, integer, long, operation, required, service, string, timestamp } from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
/**
 * A name alone doesn't address a plan here. `DescribeScalingPlans` doesn't spread this, because it
 * searches by a list of names and an optional version.
 */
const planVersion = { ScalingPlanName: required, ScalingPlanVersion: required(long) };
/**
 * Declares no fields of its own. Creating a plan requires one source, while `DescribeScalingPlans`
 * accepts a list of them as a filter.
 */
const applicationSource = {};

/** Scaling plans for the resources of whole applications. */
export const model = service(
  {
    apiVersion: '2018-01-06',
    endpointPrefix: 'bandrell-plans',
    signingName: 'bandrell-plans',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'MarrenPlanFrontendService',
    serviceId: 'Bandrell Plans',
    serviceFullName: 'BRENN Bandrell Plans',
    uid: 'bandrell-plans-2018-01-06',
    inPart: true,
  },
  {
    // Plans
    CreateScalingPlan: operation(
      { ScalingPlanName: required, ApplicationSource: required(applicationSource), ScalingInstructions: required([{}]) },
      { ScalingPlanVersion: required(long) },
    ),
    UpdateScalingPlan: operation({ ...planVersion }, {}),
    DeleteScalingPlan: operation({ ...planVersion }, {}),
    DescribeScalingPlans: operation(
      { ScalingPlanNames: [string], ScalingPlanVersion: long, ApplicationSources: [applicationSource], ...page },
      { NextToken: string },
    ),

    // Their resources
    DescribeScalingPlanResources: operation({ ...planVersion, ...page }, { NextToken: string }),
    GetScalingPlanResourceForecastData: operation(
      {
        ...planVersion,
        ServiceNamespace: required,
        ResourceId: required,
        ScalableDimension: required,
        ForecastDataType: required,
        StartTime: required(timestamp),
        EndTime: required(timestamp),
      },
      { Datapoints: required([{ Timestamp: timestamp, Value: double }]) },
    ),
  },
);
