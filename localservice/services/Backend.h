// The backend's groups of routes, and what they share.
#pragma once

#include "localservice/Routes.h"
#include "localservice/Store.h"

void AddBackendLogin(Routes& routes, Store& store);
void AddBackendApp(Routes& routes, Store& store);
void AddBackendAds(Routes& routes, Store& store);
void AddBackendEvents(Routes& routes, Store& store);

// Returns the default answer, with the members that the operator has changed.
Json WithOverrides(Store& store, const std::string& answer, Json usual);

// Wraps a route that needs a login. Without one, the answer is 401.
Routes::Answer RequireLogin(Store& store, Routes::Answer answer);
