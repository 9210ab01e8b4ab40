// The backend's groups of routes, and what they share.
#pragma once

#include "localservice/RecordStore.h"
#include "localservice/Routes.h"

void AddBackendLogin(Routes& routes);
void AddBackendApp(Routes& routes);
void AddBackendAds(Routes& routes);
void AddBackendEvents(Routes& routes);

// Returns the default answer, with the members that the operator has changed.
Json WithOverrides(RecordStore& store, const std::string& answer, Json usual);

// Wraps a route that needs a login. Without one, the answer is 401.
Routes::Answer RequireLogin(Routes::Answer answer);
