// A JSON file of content/, as the tools read it: strictly, so that designers are told about unknown members.
#pragma once

#include "runtime/base/Json.h"

class ContentFile {
public:
    // Throws a ContentError with file and line if the text is not valid JSON.
    explicit ContentFile(const std::filesystem::path& path);

    const Json& Root() const { return root; }
    // Such as "content/art/icons.json:12".
    std::string Where(const Json& value) const;

private:
    std::string path, text;
    Json root;
};

std::string ReadText(const std::filesystem::path& path);

// Return a member of an object; `otherwise` if it is missing. Throw if it has the wrong type.
double NumberIn(const Json& object, std::string_view name, double otherwise);
std::string TextIn(const Json& object, std::string_view name, std::string_view otherwise = "");
bool FlagIn(const Json& object, std::string_view name);
// Returns a list of `count` numbers, or of any length above zero if `count` is 0; empty if the member is missing.
std::vector<double> NumbersIn(const Json& object, std::string_view name, std::size_t count = 0);
// Throws for a member that is not `known`.
void CheckMembers(const Json& object, std::initializer_list<std::string_view> known);
