#include "AlbumChecks.h"

#include "game/catalog/events/CardCollectionConfig.h"
#include "runtime/base/Text.h"

namespace {
constexpr std::string_view collection = "easter";  // of all albums in the calendar

// Checks that each number from 1 to `last` occurs in some record.
void NeedAll(RecordCheck& check, const Json& list, const char* member, int last) {
    for (int number = 1; number <= last; ++number)
        if (std::ranges::none_of(list.Items(), [&](const Json& record) { return record[member].AsInt() == number; }))
            check.Complain(list, std::string("no record has the ") + member + " " + std::to_string(number));
}
}

void CheckAlbum(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<CardCollectionConfig>(json);
    NeedAll(check, json["cards"], "tier", CardCollectionConfig::tierCount);
    NeedAll(check, json["cards"], "theme", CardCollectionConfig::themeCount);
    NeedAll(check, json["cardThemeRewards"], "theme", CardCollectionConfig::themeCount);
    NeedAll(check, json["cardPacks"], "packId", CardCollectionConfig::packCount);

    std::set<std::string> ids;
    for (const Json& card : json["cards"].Items()) {
        const std::string id = ReplaceAll(card["id"].AsText(), "album", collection);
        if (!ids.insert(id).second) check.Complain(card, "this card is listed twice");
        names.Need({"sprite"}, "Icons/" + id + ".png", check.PlaceOf(card));
        names.Need({"string"}, "name_" + id, check.PlaceOf(card));
    }
    for (const Json& theme : json["cardThemeRewards"].Items()) {
        names.Need({"sprite"}, "Icons/Easter/theme_" + theme["theme"].AsText() + ".png", check.PlaceOf(theme));
        names.Need({"string"}, "name_Easter_theme_" + theme["theme"].AsText(), check.PlaceOf(theme));
    }
    for (const Json& pack : json["cardPacks"].Items()) {
        if (pack["quantity"].AsInt() < 1) check.Complain(pack, "quantity must be at least 1");
        names.Define("item", "card_pack_" + pack["packId"].AsText(), check.PlaceOf(pack));
    }
    for (const Json& band : json["cardPackQuestRates"].Items())
        if (band["minExp"].AsInt() > band["maxExp"].AsInt()) check.Complain(band, "minExp must not be above maxExp");
}

void CheckAlbumOrders(RecordCheck& check, Names& names, const Json& json) {
    for (const Json& board : json.Items()) {
        names.Need({"order board"}, board["id"].AsText(), check.PlaceOf(board));
        for (const Json& reward : board["orderRewards"].Items()) {
            names.Need({"order reward"}, reward["id"].AsText(), check.PlaceOf(reward));
            check.CheckList<CountObject>(reward["rewards"]);
        }
    }
}

static bool IsCard(const Json& reward) {
    const std::string id = reward["id"].IsText() ? reward["id"].AsText() : "";
    return id.starts_with("card_pack_") || id.starts_with("Card_");
}

void CheckAlbumCopy(RecordCheck& check, const Json& album, const Json& plain) {
    if (IsCard(album)) return;
    if (album.IsArray() && plain.IsArray()) {
        const bool areCardsAdded = album.Items().size() > plain.Items().size();
        std::vector<const Json*> own;
        for (const Json& item : album.Items())
            if (!areCardsAdded || !IsCard(item)) own.push_back(&item);
        if (own.size() != plain.Items().size())
            return check.Complain(album, "apart from cards, this must match the version without the album");
        for (std::size_t i = 0; i < own.size(); ++i) CheckAlbumCopy(check, *own[i], plain.Items()[i]);
    } else if (album.IsObject() && plain.IsObject()) {
        for (const auto& [name, value] : plain.Members())
            if (const Json* own = album.Find(name)) CheckAlbumCopy(check, *own, value);
            else check.Complain(album, "\"" + name + "\" is missing, but exists in the version without the album");
    } else if (album.ToText() != plain.ToText())
        check.Complain(album, "this is " + plain.ToText() + " in the version without the album: only cards may differ");
}
