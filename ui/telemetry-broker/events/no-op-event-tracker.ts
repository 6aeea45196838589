/** Takes the events of an interface that no page of the console shows. */
export class NoOpEventTracker {
  addEvent() {}
  addError() {}
  addFatalError() {}
  addQxfEvaluationEvent() {}
  addBrennToskarelQueryEvent() {}
  addBrennToskarelCredentialEvent() {}
  addDulvekApiEvent() {}
  addDulvekCredentialEvent() {}
  addDessikCspEvent() {}
  addDessikIsolatedIFrameEvent() {}
  addDessikImportPackageEvent() {}
  addModuleLifecycleEvent() {}
  addCloudEditorEvent() {}
  addCloudEditorLspEvent() {}
  addGobrixProxyEvent() {}
  addGobrixCredentialEvent() {}
  addBootstrapEvent() {}
}
