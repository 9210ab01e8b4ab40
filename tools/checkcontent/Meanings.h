// Lists which kind of thing each member of the game's records refers to: "unlockQuest" to a quest, "canCraft" to items.
#pragma once

#include "Names.h"

class Meanings {
public:
    // Returns the kind of thing that this member defines; else empty.
    static std::string_view Defines(std::string_view type, std::string_view member);
    // Returns the kinds of things that this member can name; else empty.
    static const Names::Kinds& RefersTo(std::string_view type, std::string_view member);
    // Returns what a quest of this type can ask for.
    static const Names::Kinds& QuestTarget(int type);

    // A sprite, string or template that each thing of a kind needs. {0} stands for the thing's name.
    struct Look {
        std::string_view kind, lookKind, name;
    };
    static std::span<const Look> Looks();

    // Things of which the content must contain at least one.
    static constexpr std::string_view example = "example of";
    static constexpr std::string_view generousWorkshop = "a building whose craftRate is above 100",
                                      resourceWithSeveralCosts = "a resource with several costs",
                                      resourceOfAFriend = "a resource whose mainCharacter is not Peter";
    static constexpr std::array examples = {generousWorkshop, resourceWithSeveralCosts, resourceOfAFriend};

    // Defines the names that exist only in the code.
    static void DefineBuiltIn(Names& names);
};
