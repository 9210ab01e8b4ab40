// The outside services. Each has a function that adds its routes, and some have operator commands.
#pragma once

#include "localservice/Operator.h"
#include "localservice/Routes.h"

// The game's backend: configuration, login, time, updates, event log.
void AddBackend(Routes& routes);
std::vector<Command> BackendCommands();

// Remote configuration: texts by key that change the game without an update.
void AddRemoteConfig(Routes& routes, RecordStore& store);
std::vector<Command> RemoteConfigCommands();

// Events and user properties, stored in the order and with the types in which they arrive.
void AddAnalytics(Routes& routes);

// Where players came from, and the events that advertisers count.
void AddAttribution(Routes& routes);

// The test ad network, with a plan for each ad unit.
void AddMediation(Routes& routes);
std::vector<Command> MediationCommands();

// Push messages to the device.
void AddMessaging(Routes& routes);

// Test store: sells everything without payment, and keeps each order open until the game confirms it.
void AddTestStore(Routes& routes);
std::vector<Command> StoreCommands();

// Content that the game downloads.
void AddBundles(Routes& routes);

// Public pages of the internet: a connection check, and the country of the caller's address.
void AddInternet(Routes& routes);
