// What the person in charge of the services may do, by command line or, for tests, below "/_control".
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "localservice/Store.h"

using Words = std::vector<std::string>;

struct Command {
    std::string name;
    std::string use;
    size_t fewest, most;  // words after the name
    std::string help;
    std::function<std::string(Store&, const Words&)> run;
};

// Empty beyond the last.
std::string WordAt(const Words& words, size_t index);
// One line for each record of that key, or for all.
std::string Lines(const std::vector<Store::Record>& records, const std::string& key);

// Runs one command, such as {"fail", "3", "/backend"}, and returns what it has to say. Throws on wrong use.
std::string Operate(Store& store, const std::vector<std::string>& words);

std::string OperatorHelp();
