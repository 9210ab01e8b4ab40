/*
 * Stores definitions as they are read, but holds each reference back until the end, so a text may
 * refer to a thing that a later text defines. Mistakes() then looks up the references, adds those
 * that fail to the complaints made on the way, and writes the lines.
 */
#include "Names.h"

void Names::Define(std::string_view kind, std::string_view name, const Place& place) {
    // try_emplace leaves an existing entry as it is, so later duplicates are reported against the
    // first place.
    const auto [entry, isNew] = known[std::string(kind)].try_emplace(std::string(name), place);
    if (!isNew)
        Complain(place, "the " + std::string(kind) + " \"" + entry->first + "\" exists already, see " + entry->second.file + ":" +
                            std::to_string(entry->second.line));
}

bool Names::Has(std::string_view kind, std::string_view name) const { return PlaceOf(kind, name); }

const std::map<std::string, Place, std::less<>>& Names::All(std::string_view kind) const {
    // A static map, because the caller gets a reference even for a kind without names.
    static const std::map<std::string, Place, std::less<>> none;
    const auto names = known.find(kind);
    return names == known.end() ? none : names->second;
}

const Place* Names::PlaceOf(std::string_view kind, std::string_view name) const {
    const auto& names = All(kind);
    const auto found = names.find(name);
    return found == names.end() ? nullptr : &found->second;
}

void Names::Need(const Kinds& kinds, std::string_view name, const Place& place, std::string_view home) {
    references.push_back({kinds, std::string(name), place, std::string(home)});
}

std::vector<std::string> Names::Mistakes() const {
    // A copy keeps this method const and repeatable. The set sorts, and merges equal complaints
    // about one line.
    std::set<Mistake> all = mistakes;
    for (const auto& [kinds, name, place, home] : references) {
        if (std::ranges::any_of(kinds, [&](std::string_view kind) { return Has(kind, name); })) continue;
        std::string wanted;
        // For the kinds item, currency and decoration this gives "item, currency or decoration".
        for (const std::string_view kind : kinds)
            wanted += (wanted.empty() ? "" : kind == kinds.back() ? " or " : ", ") + std::string(kind);
        const std::string where = home.empty() ? "" : ", which belongs in " + home;
        all.insert({place.file, place.line, "there is no " + wanted + " \"" + name + "\"" + where});
    }
    if (!unreadable.empty()) all = unreadable;
    std::vector<std::string> lines;
    for (const auto& [file, line, what] : all) lines.push_back(file + ":" + std::to_string(line) + ": " + what);
    return lines;
}
