// Collects what the content files define, what they refer to, and their mistakes. The files can be read in any order.
#pragma once

#include "runtime/base/Standard.h"

struct Place {
    std::string file;
    int line = 0;
};

class Names {
public:
    using Kinds = std::vector<std::string_view>;

    // Defines a thing of this kind: a quest, an item, a sprite and so on. Defining it twice is a mistake.
    void Define(std::string_view kind, std::string_view name, const Place& place);
    // Defines a thing that may be defined in several places.
    void DefineOnce(std::string_view kind, std::string_view name, const Place& place) {
        if (!Has(kind, name)) Define(kind, name, place);
    }
    // The next three know only what has been read so far.
    bool Has(std::string_view kind, std::string_view name) const;
    const Place* PlaceOf(std::string_view kind, std::string_view name) const;  // null if there is none
    const std::map<std::string, Place, std::less<>>& All(std::string_view kind) const;
    // Requires a thing with this name, of one of these kinds. `home` is the file in which it belongs, if that is not obvious.
    void Need(const Kinds& kinds, std::string_view name, const Place& place, std::string_view home = "");
    void Complain(const Place& place, std::string_view what) { mistakes.insert({place.file, place.line, std::string(what)}); }
    // Reports an unreadable file. No other mistakes are reported then, because the file's definitions would seem to be missing.
    void Refuse(const Place& place, std::string_view what) { unreadable.insert({place.file, place.line, std::string(what)}); }

    // Returns one line for each mistake, "file:line: what", sorted by file and line. Called after all files have been read.
    std::vector<std::string> Mistakes() const;

private:
    using Mistake = std::tuple<std::string, int, std::string>;
    struct Reference {
        Kinds kinds;
        std::string name;
        Place place;
        std::string home;
    };
    std::map<std::string, std::map<std::string, Place, std::less<>>, std::less<>> known;  // by kind
    std::vector<Reference> references;
    std::set<Mistake> mistakes, unreadable;
};
