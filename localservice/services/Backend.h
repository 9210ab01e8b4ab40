// What the backend's groups of routes share.
#pragma once

#include "localservice/Routes.h"
#include "localservice/Store.h"

void AddBackendLogin(Routes& routes, Store& store);
void AddBackendApp(Routes& routes, Store& store);
void AddBackendAds(Routes& routes, Store& store);
void AddBackendEvents(Routes& routes, Store& store);

// A usual answer with the members that the operator has changed.
Json WithOrders(Store& store, const std::string& answer, Json usual);

// Answers only a player who is logged in; everybody else gets 401.
Routes::Answer ForPlayers(Store& store, Routes::Answer answer);
