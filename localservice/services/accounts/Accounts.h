// Signing in, and what a user keeps in the cloud: three providers with test accounts, the users that their tokens make, and
// the users' documents.
#pragma once

#include "localservice/Operator.h"
#include "localservice/Routes.h"

void AddProviders(Routes& routes, Store& store);
void AddAuth(Routes& routes, Store& store);
void AddDocuments(Routes& routes, Store& store);

std::vector<Command> SignInCommands();
std::vector<Command> DocumentCommands();

// Whose session the request carries; empty when nobody's.
std::string UserOf(Store& store, const Request& request);

inline Reply Refusal(int status, const std::string& fault) { return {status, Json{{"fault", fault}}.dump(), "application/json"}; }
