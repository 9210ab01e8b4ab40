// A JSON file of content/ as a tool reads it: strictly, so that a designer hears of every word without meaning.
#pragma once

#include "runtime/base/Json.h"

class ContentFile {
public:
    // Throws a ContentError that names file and line when the text is broken.
    explicit ContentFile(const std::filesystem::path& path);

    const Json& Root() const { return root; }
    // "content/art/icons.json:12"
    std::string Where(const Json& value) const;

private:
    std::string path, text;
    Json root;
};

std::string ReadText(const std::filesystem::path& path);

// Members of an object. Absent ones read as `otherwise`; the wrong kind throws.
double NumberIn(const Json& object, std::string_view name, double otherwise);
std::string TextIn(const Json& object, std::string_view name, std::string_view otherwise = "");
bool FlagIn(const Json& object, std::string_view name);
// A list of `count` numbers, or of any length above zero when `count` is 0; empty when absent.
std::vector<double> NumbersIn(const Json& object, std::string_view name, std::size_t count = 0);
void CheckMembers(const Json& object, std::initializer_list<std::string_view> known);
