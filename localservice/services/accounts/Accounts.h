// Sign-in and cloud storage: three sign-in providers with test accounts, the cloud's users, and the users' documents.
#pragma once

#include "localservice/Operator.h"
#include "localservice/Routes.h"

void AddProviders(Routes& routes);
void AddAuth(Routes& routes);
void AddDocuments(Routes& routes);

std::vector<Command> SignInCommands();
std::vector<Command> DocumentCommands();

// Returns the user of the request's session; empty if there is none.
std::string UserOf(RecordStore& store, const Request& request);

inline Reply Refusal(int status, const std::string& fault) { return {status, Json{{"fault", fault}}.dump(), "application/json"}; }
