// What the person in charge of the services may do, by command line or, for tests, below "/_control".
#pragma once

#include <string>
#include <vector>

#include "localservice/Store.h"

// Runs one command, such as {"fail", "3", "/backend"}, and returns what it has to say. Throws on wrong use.
std::string Operate(Store& store, const std::vector<std::string>& words);

std::string OperatorHelp();
