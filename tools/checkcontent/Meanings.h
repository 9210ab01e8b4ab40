// What the members of the game's records name: "unlockQuest" a quest, "canCraft" items.
#pragma once

#include "Names.h"

class Meanings {
public:
    // The kind of thing that comes into being with this member; empty for others.
    static std::string_view Defines(std::string_view type, std::string_view member);
    // The kinds of things of which one must have that name; empty when it is no name.
    static const Names::Kinds& RefersTo(std::string_view type, std::string_view member);
    // What counts for a quest of that type.
    static const Names::Kinds& QuestTarget(int type);

    // What the player sees of each thing: its sprites and strings, with {0} for its name.
    struct Look {
        std::string_view kind, lookKind, name;
    };
    static std::span<const Look> Looks();

    // What the whole game has at least one of.
    static constexpr std::string_view example = "example of";
    static constexpr std::string_view generousWorkshop = "a building whose craftRate is above 100",
                                      resourceWithSeveralCosts = "a resource with several costs",
                                      resourceOfAFriend = "a resource whose mainCharacter is not Peter";
    static constexpr std::array examples = {generousWorkshop, resourceWithSeveralCosts, resourceOfAFriend};

    // Names that only the code knows.
    static void DefineBuiltIn(Names& names);
};
