#include <fstream>
#include <set>
#include <stdexcept>

#include "localservice/services/players/Players.h"

// Returns whether the game's catalogues contain the item. The game ignores unknown items, so the player would get an empty reward.
static bool CanBeGiven(const std::string& id) {
    static const std::set<std::string> known = [] {
        const std::set<std::string> lists{"ConfigMaterials", "ConfigTools",       "ConfigSpecials", "ConfigBoosterTime",
                                          "ConfigPickBox",   "ConfigDecorations", "ConfigAnimals",  "ConfigEnergyPacks"};
        // Energy, gems, coins, advertisement tickets, dice throws, garden points, experience.
        std::set<std::string> ids{"ss_000", "ss_001", "ss_003", "ss_005", "ss_994", "ss_996", "ss_999"};
        for (const auto& text : std::filesystem::recursive_directory_iterator(GAME_TEXTS))
            if (lists.contains(text.path().stem()))
                for (const Json& thing : Json::parse(std::ifstream(text.path()))) ids.insert(thing.at("id"));
        ids.erase("t_69");  // this box is opened in the workshop, and cannot be owned
        const Json album = Json::parse(std::ifstream(GAME_TEXTS "/Config/ConfigCardCollection.json"));
        for (const Json& pack : album.at("cardPacks")) ids.insert("card_pack_" + pack.at("packId").dump());
        // Of a garden, only the ground can be given. The player must buy what stands on it, because the garden's
        // rewards depend on the points spent.
        for (const Json& garden : Json::parse(std::ifstream(GAME_TEXTS "/Config/EventGarden.json")))
            ids.insert("g_0_" + garden.at("id").dump());
        return ids;
    }();
    return known.contains(id);
}

Json RewardIn(const Json& list) {
    if (!list.is_array() || list.empty()) throw std::invalid_argument(R"(a reward must be a list such as [{"id":"ss_001","count":20}])");
    constexpr int largest = 99'999'999;
    for (const Json& item : list) {
        const Json& count = item.at("count");
        NumberIn(count.is_string() ? count.get<std::string>() : count.dump(), 1, largest);
        if (!CanBeGiven(item.at("id"))) throw std::invalid_argument("the game cannot give " + item["id"].dump());
    }
    return list;
}
