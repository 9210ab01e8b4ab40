// The outside services: for each a function that adds its routes, and what the operator may order of it.
#pragma once

#include "localservice/Operator.h"
#include "localservice/Routes.h"

// The maker's backend: configuration, login, time, updates, event log.
void AddBackend(Routes& routes, Store& store);
std::vector<Command> BackendCommands();

// Keys and texts that change the game without an update.
void AddRemoteConfig(Routes& routes, Store& store);
std::vector<Command> RemoteConfigCommands();

// Events and user properties, kept in the order and with the kinds they arrive in.
void AddAnalytics(Routes& routes, Store& store);

// Where players came from, and the events that advertisers count.
void AddAttribution(Routes& routes, Store& store);

// The test network's advertisements, by ad unit.
void AddMediation(Routes& routes, Store& store);
std::vector<Command> MediationCommands();

// Messages pushed to the device.
void AddMessaging(Routes& routes, Store& store);

// Sells anything for no money, and keeps each order open until the game confirms it.
void AddTestStore(Routes& routes, Store& store);
std::vector<Command> StoreCommands();

// The parts of the game that are not installed with it.
void AddBundles(Routes& routes);

// Pages of the wide internet: "there is a connection", and "this address lies in that country".
void AddInternet(Routes& routes);
