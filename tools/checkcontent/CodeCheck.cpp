#include "CodeCheck.h"

#include <fstream>
#include <regex>

template<class Use> static void ForEachMatch(const std::string& text, const std::regex& pattern, Use use) {
    for (std::sregex_iterator match(text.begin(), text.end(), pattern), end; match != end; ++match) use(*match);
}

void CodeCheck::Run(const std::filesystem::path& code) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(code)) {
        if (!entry.is_regular_file()) continue;
        std::ifstream stream(entry.path());
        int number = 0;
        for (std::string line; std::getline(stream, line);) ReadLine(line, {entry.path(), ++number});
    }
    // An event line would stop at an event without code.
    for (const auto& [event, place] : names.All("line event"))
        if (!servedEvents.contains(event))
            names.Complain(place, "no code gives points for \"" + event + "\": it needs a source file in game/liveops");
}

void CodeCheck::ReadLine(const std::string& line, const Place& place) {
    static const std::regex purchaseHandler(R"re(PurchaseHandler [\w:]+\("([^"]+)")re");
    static const std::regex lineEvent(R"re((?:Event|With)\("(liveops_\w+)")re");
    NeedIds(line, place);
    NeedTexts(line, place);
    // A purchase handler with a misspelt name would never be called.
    ForEachMatch(line, purchaseHandler,
                 [&](const std::smatch& match) { names.Need({"pack whose name begins with"}, match.str(1), place); });
    ForEachMatch(line, lineEvent, [&](const std::smatch& match) { servedEvents.insert(match.str(1)); });
}

// Checks quoted texts that look like an id. Ids such as "b_504" and "r_5_001" belong to island 5, and are only checked if that island
// exists. The pattern leaves out two items that the testers' bot can do without, and "qs_hoanthanhdao", to which the code adds a number.
void CodeCheck::NeedIds(const std::string& line, const Place& place) {
    static const std::regex id(R"re("(b_(\d)\d\d|(?!s_00[12]")[brmts]_\d+|q\d+_\d+|qs_(?!hoanthanhdao")\w+|[rq]_(\d+)_\d+)")re");
    static const std::map<char, std::string_view> kinds{{'b', "building"}, {'r', "resource"}, {'m', "item"},
                                                        {'t', "item"},     {'s', "item"},     {'q', "quest"}};
    ForEachMatch(line, id, [&](const std::smatch& match) {
        const std::string name = match[1], island = match.str(2) + match.str(3);
        if (island.empty() || names.Has("island", island)) names.Need({kinds.at(name[0])}, name, place);
    });
}

// Checks the keys of displayed texts, unless the code puts them together from parts.
void CodeCheck::NeedTexts(const std::string& line, const Place& place) {
    static const std::regex call(R"re((?:SetKey|GetTranslateText|Strings::Get)\(([^{}()]*))re"), key(R"re((\+ )?"([^"]+)"( \+)?)re");
    ForEachMatch(line, call, [&](const std::smatch& arguments) {
        ForEachMatch(arguments.str(1), key, [&](const std::smatch& match) {
            const bool isPart = match[1].matched || match[3].matched;
            if (!isPart) names.Need({"string"}, match.str(2), place);
        });
    });
}
