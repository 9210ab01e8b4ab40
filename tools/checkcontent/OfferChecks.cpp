/*
 * Checks the store's packs, price tiers, sales, growth funds and piggy bank. Most functions first
 * compare the text with its record type and then apply rules across members, such as lists of
 * equal length or steps without gaps. Names of packs go to Names, where other checks can require
 * them in any order of reading. CheckPackBundles stands apart: it needs the prices of the tiers,
 * which its caller must pass in, and it leaves the record type to CheckPacks.
 */
#include "OfferChecks.h"

#include "game/catalog/offers/GrowthPackData.h"
#include "game/catalog/offers/Pack.h"
#include "game/catalog/offers/PiggyBankData.h"
#include "game/catalog/offers/SaleConversionData.h"
#include "game/catalog/offers/SaleDeepSeaConfig.h"
#include "game/core/Constants.h"
#include "minigames/smash/SmashRows.h"

// The code builds most of these names from the player's class, which is 0 to 6, and at least 3 for players who have paid.
static void NeedPacksNamedByCode(Names& names, const Place& place) {
    // The first and the last number are both included: "sale_bomb_" with 1 and 4 needs the packs
    // sale_bomb_1 to sale_bomb_4. A missing pack is reported at the place of the whole text, as
    // there is no entry to point to.
    constexpr std::tuple<const char*, int, int> series[] = {{"flash_energy_", 1, 7}, {"flash_sale_gem_", 1, 7},   {"sale_gem_t", 0, 6},
                                                            {"sale_noel_", 0, 6},    {"sale_day_energy_t", 3, 6}, {"sale_day_gem_t", 3, 6},
                                                            {"sale_bomb_", 1, 4}};
    for (const auto& [prefix, first, last] : series)
        for (int number = first; number <= last; ++number) names.Need({"pack"}, prefix + std::to_string(number), place);
    for (const char* name : {"piggy_bank", "sale_convert_tool", "sale_convert_tool10", "sale_convert_energy", "sale_convert_energy10"})
        names.Need({"pack"}, name, place);
}

static bool IsNotStorable(std::string_view id) {
    using namespace Constants::ID;
    return id == EXP_ID || id == GARDEN_POINT_ID || id.starts_with(GARDEN_OBJECT_PREFIX);
}

void CheckPacks(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<Packs>(json);
    NeedPacksNamedByCode(names, check.PlaceOf(json));
    for (const Json& pack : json["packs"].Items()) {
        // randomAmounts may be empty. Otherwise it runs parallel to items, as amounts does: three
        // items need three entries in each list.
        const std::size_t items = pack["items"].Items().size(), ranges = pack["randomAmounts"].Items().size();
        if (pack["amounts"].Items().size() != items || (ranges != 0 && ranges != items))
            check.Complain(pack, "a pack needs one amount for each item, and randomAmounts for all items or none");
        const std::string name = pack["name"].AsText();
        names.Define("pack", name, check.PlaceOf(pack));
        // Registers each beginning of the name, so that a pack can be required by prefix: "gem_1"
        // gives "g", "ge" and so on up to "gem_1". Packs share beginnings, and Define alone would
        // report those as duplicates.
        for (std::size_t length = 1; length <= name.size(); ++length)
            names.DefineOnce("pack whose name begins with", name.substr(0, length), check.PlaceOf(pack));
        names.Need({"price tier"}, pack["id"].AsText(), check.PlaceOf(pack));
        for (const Json& item : pack["items"].Items()) {
            names.Need({"item", "currency", "decoration", "gem offer"}, item.AsText(), check.PlaceOf(item));
            if (IsNotStorable(item.AsText()))
                check.Complain(item, "a pack cannot contain " + item.AsText() + ", because the storehouse cannot hold it");
        }
    }
}

static std::map<std::string, std::int64_t> ContentsOf(const Json& pack) {
    // Adds up an item that is listed twice: 5 and 10 of m_21 count as 15. Bundles are therefore
    // compared by their totals, not by their rows.
    std::map<std::string, std::int64_t> contents;
    // Stops at the shorter list, because CheckPacks reports different lengths but does not prevent
    // them.
    for (std::size_t i = 0; i < std::min(pack["items"].Items().size(), pack["amounts"].Items().size()); ++i)
        contents[pack["items"].Items()[i].AsText()] += pack["amounts"].Items()[i].AsInt();
    return contents;
}

void CheckPackBundles(RecordCheck& check, const Json& json, const std::map<std::string, double>& prices) {
    // Each series maps to the number of its last pack, which is the bundle; the packs from 1 up to
    // it are the parts. So sale_bomb_4 must hold what sale_bomb_1, sale_bomb_2 and sale_bomb_3
    // hold together.
    std::map<std::string, int> bundles = {
        {"sale_albums_1_", 4}, {"sale_albums_2_", 4}, {"sale_albums_3_", 4}, {"sale_bomb_", 4}, {"sale_dice_noel_", 4}};
    for (const SmashRow& row : smashRows) bundles.emplace(row.edition.packPrefix, int(SmashRules::saleTiers));
    std::map<std::string, const Json*> packs;
    for (const Json& pack : json["packs"].Items()) packs.emplace(pack["name"].AsText(), &pack);
    const auto priceOf = [&](const Json& pack) {
        const auto tier = prices.find(pack["id"].AsText());
        return tier == prices.end() ? 0 : tier->second;
    };
    for (const auto& [series, last] : bundles) {
        const auto bundle = packs.find(series + std::to_string(last));
        // A series without its bundle is passed over, and a missing part below adds neither
        // contents nor price.
        if (bundle == packs.end()) continue;
        std::map<std::string, std::int64_t> contents;
        double parts = 0;
        for (int number = 1; number < last; ++number) {
            const auto part = packs.find(series + std::to_string(number));
            if (part == packs.end()) continue;
            parts += priceOf(*part->second);
            for (const auto& [item, amount] : ContentsOf(*part->second)) contents[item] += amount;
        }
        const Json& all = *bundle->second;
        if (ContentsOf(all) != contents) check.Complain(all, "this bundle must contain the same as its parts together");
        // Example: parts for 1.99, 2.99 and 4.99 cost 9.97 together. A bundle for 6.99 saves 1 -
        // 6.99 / 9.97 = 0.299, so "sale" must be 30. Without priced parts the result is 0, which
        // avoids a division by zero and is reported as not cheaper.
        const std::int64_t saved = parts > 0 ? std::llround(100 * (1 - priceOf(all) / parts)) : 0;
        if (saved < 1) check.Complain(all, "this bundle is not cheaper than its parts");
        else if (all["sale"].AsInt() != saved)
            check.Complain(all, "\"sale\" should be " + std::to_string(saved) + ": the bundle is so many percent cheaper than its parts");
    }
}

void CheckTiers(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<PackTier>(json);
    for (const Json& tier : json.Items())
        if (tier["price"].AsDouble() <= 0) check.Complain(tier, "a price must be above 0");
    for (const Json& tier : json.Items()) names.Define("price tier", tier["id"].AsText(), check.PlaceOf(tier));
}

void CheckConversionSale(RecordCheck& check, Names&, const Json& json) {
    check.CheckRecord<SaleConversionData>(json);
    // Rows may stand in any order, and additional rows are accepted. Only a step from 1 to
    // lastStep that has no row is a mistake.
    for (const char* ladder : {"toolPacks", "energyPacks"})
        for (int step = 1; step <= SaleConversionData::lastStep; ++step)
            if (std::ranges::none_of(json[ladder].Items(), [&](const Json& row) { return row["index"].AsInt() == step; }))
                check.Complain(json, std::string(ladder) + " needs a row with the index " + std::to_string(step));
}

void CheckDeepSea(RecordCheck& check, Names&, const Json& json) {
    check.CheckRecord<SaleDeepSeaConfig>(json);
    int position = 0;
    // position advances with each row, even after a mistake: with 0, 1, 3, 4 both 3 and 4 are
    // reported, as 2 and 3 were expected.
    for (const Json& step : json["rewardsData"].Items())
        if (step["index"].AsInt() != position++) check.Complain(step, "index must count up from 0");
}

void CheckGrowthFund(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<GrowthPackData>(json);
    for (const Json& reward : json.Items()) {
        // Fund texts checked with the same Names share this kind, so a reward id must be unique
        // across them.
        names.Define("reward of a fund", reward["id"].AsText(), check.PlaceOf(reward));
        names.Need({"level"}, reward["level"].AsText(), check.PlaceOf(reward));
    }
}

void CheckPiggyBank(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<PiggyBankData>(json);
    if (json["energyRate"].AsDouble() < 1 || json["gemRate"].AsDouble() < 1)
        check.Complain(json, "energyRate and gemRate must be at least 1");
    for (const Json& tier : json["tiers"].Items()) names.Need({"pack"}, "piggy_bank_" + tier["tier"].AsText(), check.PlaceOf(tier));
}
