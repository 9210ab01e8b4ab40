// The operator's commands. They are given on the command line or, in tests, by requests below "/_control".
#pragma once

#include <functional>
#include <limits>
#include <string>
#include <vector>

#include "localservice/RecordStore.h"

using Words = std::vector<std::string>;

struct Command {
    std::string name;
    std::string use;      // arguments; a FILE at the end is passed as that file's text
    size_t fewest, most;  // number of words after the name
    std::string help;
    // Throws, with the reason, if the command would have no effect or would harm a player.
    std::function<std::string(RecordStore&, const Words&)> run;
};

// Returns an empty text beyond the last word.
std::string WordAt(const Words& words, size_t index);
// Returns one line for each record with this key; for all records if it is empty.
std::string Lines(const std::vector<RecordStore::Record>& records, const std::string& key);

// Parses a whole number within these limits. Throws for any other word.
int NumberIn(const std::string& word, int least = 0, int most = std::numeric_limits<int>::max());
// Throws if the word is none of the known ones.
void ExpectOneOf(const std::string& word, const std::vector<std::string>& known);
// Throws if the record is not an object, or has unknown members.
void ExpectMembers(const Json& record, const std::vector<std::string>& known);

// Parses a command such as {"fail", "3", "/backend"}, and reads the file that it may name. Throws on wrong use.
// The returned function runs the command in one transaction and returns its output.
std::function<std::string(RecordStore&)> ParseCommand(const Words& words);

std::string OperatorHelp();
