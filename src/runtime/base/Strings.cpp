/*
 * Loads the texts of one language into a table that belongs to the run, looks them up by key and
 * fills in arguments. Select replaces the whole table and then tells the listeners; Get reads from
 * it and passes the text to Format if there are arguments. Format finds the placeholders and
 * leaves number formats to Formatted. Missing keys and unusable placeholders give a visible text
 * instead of an error.
 */
#include "runtime/base/Strings.h"

#include "runtime/base/Content.h"
#include "runtime/base/Files.h"
#include "runtime/base/Json.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"

namespace {
struct StringTable {
    std::string language;
    std::unordered_map<std::string, std::string> texts;
    std::set<std::string, std::less<>> missed;  // missing keys that have been logged
};
PerRun<StringTable> current;

std::string Missing(std::string_view key) {
    std::string text = "No translation found for '" + std::string(key) + "'";
    // Nothing is logged before a language is selected, since every key is missing then. After
    // that, each key is logged once per run, because Select does not clear the set.
    const bool hasLanguage = !current->language.empty();
    if (hasLanguage && current->missed.emplace(key).second) LogError("[Strings] " + text);
    return text;
}

std::unordered_map<std::string, std::string> TextsOf(std::string_view language) {
    std::unordered_map<std::string, std::string> texts;
    for (const std::string& path : Content::List("strings/" + std::string(language), ".json"))
        for (const auto& file : Content::FindAll(path)) {  // preferred folders come first and win
            const Json table = Json::Parse(Files::Read(file).value_or("{}"));
            // emplace keeps a text that is already there, so the first file that contains a key
            // decides.
            for (const auto& [key, text] : table.Members()) texts.emplace(key, text.AsText());
        }
    return texts;
}

// "00.00" pads both sides of the point, "D2" pads a whole number.
std::string Formatted(const std::string& argument, std::string_view format) {
    // An argument that is not a number, such as a name, is inserted unchanged despite its format.
    const auto number = ParseDouble(argument);
    if (!number) return argument;
    if (format.starts_with('D')) {
        const int digits = int(ParseInt(format.substr(1)).value_or(0));
        // The sign is left out until the zeros are in place: -7 with "D2" becomes "7", "07" and
        // then "-07".
        std::string text = std::to_string(std::llabs(std::llround(*number)));
        if (int(text.size()) < digits) text.insert(0, std::size_t(digits) - text.size(), '0');
        return *number < 0 ? "-" + text : text;
    }
    const std::size_t point = format.find('.');
    const int whole = int(std::min(point, format.size()));
    const int decimals = point == std::string_view::npos ? 0 : int(format.size() - point) - 1;
    const int sign = *number < 0 ? 1 : 0;
    char buffer[64];
    // The width counts the sign, the point and both sides. 3.5 with "00.00" has width 2 + 3 = 5
    // and gives "03.50"; -3.5 has width 6 and gives "-03.50".
    std::snprintf(buffer, sizeof buffer, "%0*.*f", sign + whole + (decimals ? decimals + 1 : 0), decimals, *number);
    return buffer;
}
}

std::vector<Strings::Language> Strings::Languages() {
    std::vector<Language> languages;
    for (const std::string& path : Content::List("strings", ".json")) {
        // One such file stands for one language, so a folder without it is not listed, although
        // Select can still load its texts.
        if (!path.ends_with("/common.json")) continue;  // contains the language's name
        const std::string code = std::filesystem::path(path).parent_path().filename().string();
        const Json table = Json::Parse(Content::Read(path).value_or("{}"));
        languages.push_back({code, table["language_name"].AsText(code) + " (" + code + ")"});
    }
    return languages;
}

const std::string& Strings::CurrentLanguage() { return current->language; }

void Strings::Select(std::string_view code) {
    if (code.empty()) return;  // would match the folder of all languages
    std::unordered_map<std::string, std::string> texts = TextsOf(code);
    if (texts.empty()) return;
    current->language = code;
    current->texts = std::move(texts);
    // Comes last, so that listeners who call Get already receive the new texts.
    onChanged->Invoke();
}

bool Strings::Has(std::string_view key) { return current->texts.contains(std::string(key)); }

std::string Strings::Get(std::string_view key, const std::vector<std::string>& arguments) {
    const auto found = current->texts.find(std::string(key));
    if (found == current->texts.end()) return Missing(key);
    return arguments.empty() ? found->second : Format(found->second, arguments);
}

std::string Format(std::string_view text, const std::vector<std::string>& arguments) {
    std::string out;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const std::size_t end = text[at] == '{' ? text.find('}', at) : std::string_view::npos;
        const std::string_view inside = end == std::string_view::npos ? "" : text.substr(at + 1, end - at - 1);
        const auto number = ParseInt(inside.substr(0, inside.find(':')));
        // Braces without a valid index stay as they are: "{name}", a "{" that is never closed, or
        // "{5}" with two arguments.
        if (!number || *number < 0 || *number >= std::int64_t(arguments.size())) {
            out += text[at];
            continue;
        }
        const std::string& argument = arguments[std::size_t(*number)];
        const std::size_t colon = inside.find(':');
        out += colon == std::string_view::npos ? argument : Formatted(argument, inside.substr(colon + 1));
        // Continues behind the closing brace: in "Level {0:D2}", `at` goes from 6 to 11. The
        // inserted argument is not searched, so braces inside it stay.
        at = end;
    }
    return out;
}
