#include "tools/base/ContentFile.h"

#include <fstream>
#include <sstream>

namespace fs = std::filesystem;

ContentFile::ContentFile(const fs::path& path) : path(path.string()), text(ReadText(path)) {
    try {
        root = Json::Parse(text);
    } catch (const JsonError& error) {
        const std::string_view what = error.what();  // "line 12: ..."
        throw ContentError(this->path, error.line, what.substr(what.find(": ") + 2));
    }
}

std::string ContentFile::Where(const Json& value) const { return path + ":" + std::to_string(Json::LineAt(text, value.offset)); }

std::string ReadText(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw GameError(path.string() + ": cannot be read");
    std::ostringstream text;
    text << file.rdbuf();
    return text.str();
}

namespace {
[[noreturn]] void WrongKind(std::string_view name, std::string_view wanted) {
    throw GameError("\"" + std::string(name) + "\" should be " + std::string(wanted));
}
}

double NumberIn(const Json& object, std::string_view name, double otherwise) {
    const Json* value = object.Find(name);
    if (value && !value->IsNumber()) WrongKind(name, "a number");
    return value ? value->AsDouble() : otherwise;
}

std::string TextIn(const Json& object, std::string_view name, std::string_view otherwise) {
    const Json* value = object.Find(name);
    if (value && !value->IsText()) WrongKind(name, "a text");
    return value ? value->AsText() : std::string(otherwise);
}

bool FlagIn(const Json& object, std::string_view name) {
    const Json* value = object.Find(name);
    if (value && !value->IsBool()) WrongKind(name, "true or false");
    return value && value->AsBool();
}

std::vector<double> NumbersIn(const Json& object, std::string_view name, std::size_t count) {
    const Json* value = object.Find(name);
    if (!value) return {};
    std::vector<double> numbers;
    for (const Json& item : value->Items())
        if (item.IsNumber()) numbers.push_back(item.AsDouble());
    if (numbers.empty() || numbers.size() != (count ? count : value->Items().size()))
        WrongKind(name, count ? "a list of " + std::to_string(count) + " numbers" : std::string("a list of numbers"));
    return numbers;
}

void CheckMembers(const Json& object, std::initializer_list<std::string_view> known) {
    for (const auto& [name, value] : object.Members())
        if (std::find(known.begin(), known.end(), name) == known.end()) throw GameError("unknown member \"" + name + "\"");
}
