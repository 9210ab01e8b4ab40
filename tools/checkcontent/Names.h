// What exists in the content, who asks for what, and what is wrong. Every kind of file tells its part, in any order.
#pragma once

#include "runtime/base/Standard.h"

struct Place {
    std::string file;
    int line = 0;
};

class Names {
public:
    using Kinds = std::vector<std::string_view>;

    // A quest, an item, a sprite … of that name exists. A second one is a mistake.
    void Define(std::string_view kind, std::string_view name, const Place& place);
    // One of many that will do.
    void DefineOnce(std::string_view kind, std::string_view name, const Place& place) {
        if (!Has(kind, name)) Define(kind, name, place);
    }
    // Of what was read so far.
    bool Has(std::string_view kind, std::string_view name) const;
    const Place* PlaceOf(std::string_view kind, std::string_view name) const;  // null where there is none
    const std::map<std::string, Place, std::less<>>& All(std::string_view kind) const;
    // Something of that name must exist, of one of these kinds. `home` is the file to write it in, where that is not plain.
    void Need(const Kinds& kinds, std::string_view name, const Place& place, std::string_view home = "");
    void Complain(const Place& place, std::string_view what) { mistakes.insert({place.file, place.line, std::string(what)}); }
    // A file cannot be read. Then nothing else is told, for all that it defines would seem to be missing.
    void Refuse(const Place& place, std::string_view what) { unreadable.insert({place.file, place.line, std::string(what)}); }

    // One line each, "file:line: what", in the order of files and lines. To be asked when all files are read.
    std::vector<std::string> Mistakes() const;

private:
    using Mistake = std::tuple<std::string, int, std::string>;
    struct Wish {
        Kinds kinds;
        std::string name;
        Place place;
        std::string home;
    };
    std::map<std::string, std::map<std::string, Place, std::less<>>, std::less<>> known;  // by kind
    std::vector<Wish> wishes;
    std::set<Mistake> mistakes, unreadable;
};
