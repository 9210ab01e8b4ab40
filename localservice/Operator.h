// What the person in charge of the services may do, by command line or, for tests, below "/_control".
#pragma once

#include <functional>
#include <limits>
#include <string>
#include <vector>

#include "localservice/Store.h"

using Words = std::vector<std::string>;

struct Command {
    std::string name;
    std::string use;      // where it ends with FILE, the last word is that file's text
    size_t fewest, most;  // words after the name
    std::string help;
    // Throws a reason for what would do nothing, or harm a player.
    std::function<std::string(Store&, const Words&)> run;
};

// Empty beyond the last.
std::string WordAt(const Words& words, size_t index);
// One line for each record of that key, or for all.
std::string Lines(const std::vector<Store::Record>& records, const std::string& key);

// A whole number within these limits. Throws for any other word.
int NumberIn(const std::string& word, int least = 0, int most = std::numeric_limits<int>::max());
// Throws for any other word.
void ExpectOneOf(const std::string& word, const std::vector<std::string>& known);
// Throws for what is no record, or has other members.
void ExpectMembers(const Json& record, const std::vector<std::string>& known);

// Reads an order such as {"fail", "3", "/backend"}, with the file that it may name. Throws on wrong use.
// What it returns carries the order out, all of it or nothing, and answers with what there is to say.
std::function<std::string(Store&)> Understand(const Words& words);

std::string OperatorHelp();
