#include "GardenChecks.h"

#include "game/catalog/events/EventGarden.h"
#include "game/catalog/events/GardenLook.h"

static void CheckMilestones(RecordCheck& check, const Json& garden) {
    constexpr std::size_t boxesOnTheBar = 4;
    std::int64_t before = 0, sum = 0;
    for (const Json& object : garden["garden"].Items()) sum += object["price"].AsInt();
    for (const Json& milestone : garden["mileStones"].Items())
        if (std::exchange(before, milestone["point"].AsInt()) >= milestone["point"].AsInt())
            check.Complain(milestone, "each milestone needs more points than the one before it");
    if (garden["mileStones"].Items().size() != boxesOnTheBar) check.Complain(garden, "a garden needs four milestones");
    if (before > sum) check.Complain(garden, "all objects together cost fewer points than the last milestone needs");
}

void CheckGardens(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<EventGarden>(json);
    for (const Json& garden : json.Items()) {
        const std::string id = garden["id"].AsText();
        const Place place = check.PlaceOf(garden);
        const auto needLook = [&](const std::string& object) { names.Need({"garden reward"}, object + "_" + id, place); };
        for (const Json& object : garden["garden"].Items()) {
            needLook(object["id"].AsText());
            if (object["price"].AsInt() < 1) check.Complain(object, "price must be at least 1");
        }
        needLook(garden["finalGardenObject"].AsText());
        CheckMilestones(check, garden);
        if (garden["duration"].AsInt() < 1) check.Complain(garden, "duration must be at least 1 second");
        // After the end, more time is offered for `buyDuration`, and only then a restart, until `secondsToRestart`.
        if (garden["buyDuration"].AsInt() >= EventGarden::secondsToRestart)
            check.Complain(garden, "buyDuration must be shorter than two days, or an unfinished garden cannot be restarted");
        names.Need({"sprite"}, "Garden_" + id + ".png", place);
        names.Need({"sprite"}, "Icons/garden_event_icon_" + id + ".png", place);
        names.Need({"sprite"}, "Icons/garden_event_point_" + id + ".png", place);
        names.Need({"string"}, "name_garden_" + id, place);
        names.Need({"template"}, "tutorials/tut_garden_" + id, place);
    }
}

void CheckGardenOrder(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<int>(json);
    for (const Json& id : json.Items()) names.Need({"garden event"}, id.AsText(), check.PlaceOf(id));
}

// Each object needs a sprite for each version, and the ground also a tile. All versions except the wild one (0) can be won.
void CheckGardenLooks(RecordCheck& check, Names& names, const Json& json) {
    constexpr int versions = 4;
    check.CheckList<GardenLook>(json);
    for (const Json& look : json.Items()) {
        const std::string id = look["id"].AsText();
        const Place place = check.PlaceOf(look);
        names.Define("place in the garden", id, place);
        for (int version = 0; version < versions; ++version) {
            const std::string shown = id + "_" + std::to_string(version);
            names.Need({"sprite"}, "Garden/" + shown, place);
            if (id == "g_0") names.Need({"sprite"}, "Tiles/" + shown, place);
            if (version == 0) continue;
            names.Define("garden reward", shown, place);
            names.Need({"string"}, "name_" + shown, place);
        }
    }
}
