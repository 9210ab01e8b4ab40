#include "LiveopsChecks.h"

#include "game/catalog/events/FakePlayer.h"
#include "game/catalog/events/LiveopsDiceConfig.h"
#include "game/catalog/events/LiveopsLeaderboardConfig.h"
#include "game/catalog/events/LiveopsLine.h"
#include "game/catalog/events/LiveopsRankingExpConfig.h"
#include "game/catalog/events/MilestoneEventConfig.h"
#include "game/catalog/events/MiniEventConfig.h"
#include "runtime/base/Text.h"

static void NeedTime(RecordCheck& check, const Json& json) {
    if (json["duration"].AsInt() < 1) check.Complain(json, "duration must be at least 1 minute");
}

// Each event of an event line needs a turn, a dialog, a tutorial, a name and an end picture.
static void CheckLineEvent(Names& names, std::string_view id, const Place& place) {
    const std::string name(LiveopsLine::NameOf(id));
    names.Need({"entry in an event line for"}, id, place, "texts/Config/ConfigLoopLiveops.json");
    names.Need({"dialog"}, "ds_" + name, place, "texts/Dialogs/liveops.json");
    names.Need({"tutorial"}, "tt_" + name, place, "templates/tutorials/Tutorials.xml");
    names.Need({"object with the template"}, "tutorials/tt_" + name, place, "templates/tutorials/Tutorials.xml");
    names.Need({"string"}, "name_" + name, place, "strings/*/events.json");
    names.Need({"sprite"}, "Events/" + name + "_end", place, "art/events.json");
}

// The game finds popup and icon by the event's name: "LiveopsExpUI" and "ExpIcon" for "liveops_exp".
static void CheckLadderTemplates(Names& names, std::string_view name, const Place& place) {
    std::string type;
    for (const std::string& word : Split(name.substr(std::string_view("liveops_").size()), '_')) type += Capitalized(word);
    const std::string popup = "popups/liveops/Liveops" + type + "UI", icon = "liveops/" + type + "Icon";
    for (const std::string& path : {popup, icon}) names.Need({"template"}, path, place, "templates/" + path + ".xml");
    names.Need({"icon in the HUD"}, icon, place, "templates/hud/UIPlay.xml");
}

// An event's id is the name of its text.
static std::string IdOf(const Place& place) { return std::filesystem::path(place.file).stem(); }

// Each milestone needs a text, which a helper says. Milestones with several rewards are chests
// instead, on a map that has exactly ten.
static void CheckLadder(RecordCheck& check, Names& names, const Json& json) {
    constexpr std::size_t chestsOnTheMap = 10;
    const Json::Array& ladder = json["milestones"].Items();
    const std::string id = IdOf(check.PlaceOf(json));
    const bool isMap = std::ranges::any_of(ladder, [](const Json& milestone) { return !milestone["rewards"].IsNull(); });
    NeedTime(check, json);
    if (json["eventId"].AsText() != id) check.Complain(json["eventId"], "\"eventId\" should be \"" + id + "\", like its file");
    if (ladder.empty()) check.Complain(json, "an event needs milestones");
    if (isMap && ladder.size() != chestsOnTheMap) check.Complain(json, "a map needs exactly ten milestones");
    for (std::size_t i = 0; i < ladder.size(); ++i) {
        const Json& milestone = ladder[i];
        if (milestone["index"].AsInt() != std::int64_t(i)) check.Complain(milestone, "index must count up from 0");
        if (milestone["point"].AsInt() < 1) check.Complain(milestone, "point must be at least 1");
        if (milestone[isMap ? "rewards" : "reward"].IsNull()) check.Complain(milestone, "a milestone needs a reward");
        const std::string words = std::string(LiveopsLine::NameOf(id)) + "_des_" + std::to_string(i + 1);
        if (!isMap) names.Need({"string"}, words, check.PlaceOf(milestone), "strings/*/events.json");
    }
}

void CheckMilestoneEvent(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<MilestoneEventConfig>(json);
    CheckLadder(check, names, json);
    const Place place = check.PlaceOf(json["eventId"]);
    const std::string id = IdOf(place);
    CheckLineEvent(names, id, place);
    CheckLadderTemplates(names, LiveopsLine::NameOf(id), place);
}

void CheckAlbumLadder(RecordCheck& check, Names& names, const Json& json) {
    names.Need({"line event"}, json["eventId"].AsText(), check.PlaceOf(json));
    check.CheckList<MilestoneConfig>(json["milestones"]);
    CheckLadder(check, names, json);
}

void CheckEventLines(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<LiveopsLine>(json);
    for (const Json& line : json.Items())
        for (const Json& event : line["events"].Items())
            names.DefineOnce("entry in an event line for", event["id"].AsText(), check.PlaceOf(event));
}

void CheckRanking(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<LiveopsRankingExpConfig>(json);
    CheckLineEvent(names, json["eventId"].AsText(), check.PlaceOf(json));
    NeedTime(check, json);
    for (int rank = 1; rank <= LiveopsRankingExpConfig::highestRank; ++rank)
        names.Need({"race of rank"}, std::to_string(rank), check.PlaceOf(json));
    for (const Json& rank : json["ranks"].Items()) {
        names.Define("race of rank", rank["index"].AsText(), check.PlaceOf(rank));
        names.Need({"racers of rank"}, rank["index"].AsText(), check.PlaceOf(rank));
        if (rank["maxPoint"].AsInt() < 1) check.Complain(rank, "maxPoint must be at least 1");
        if (rank["topRewards"].Items().size() != 3) check.Complain(rank, "topRewards needs three rewards");
    }
}

void CheckLevelLeaderboard(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<LiveopsLeaderboardConfig>(json);
    names.Define("line event", "liveops_leaderboard_level", check.PlaceOf(json));
    CheckLineEvent(names, "liveops_leaderboard_level", check.PlaceOf(json));
    NeedTime(check, json);
    if (json["playerCount"].AsInt() < 2) check.Complain(json, "playerCount must be at least 2");
    std::int64_t before = 0;
    for (const Json& band : json["rewardDatas"].Items())
        if (band["fromTop"].AsInt() != std::exchange(before, band["toTop"].AsInt()) + 1 || band["toTop"].AsInt() < band["fromTop"].AsInt())
            check.Complain(band, "the ranks must start at 1 and have no gaps or overlaps");
    if (before < json["playerCount"].AsInt()) check.Complain(json, "every rank up to playerCount needs a reward");
}

// Besides the game's own rules, checks that a cell gives points, and that stages or milestones are in order.
void CheckDiceBoard(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<LiveopsDiceConfig>(json);
    names.DefineOnce("line event", json["eventId"].AsText(), check.PlaceOf(json));
    CheckLineEvent(names, json["eventId"].AsText(), check.PlaceOf(json));
    NeedTime(check, json);
    std::vector<std::int64_t> colors;
    for (const Json& cell : json["steps"].Items()) colors.push_back(cell["color"].AsInt());
    if (const std::string mistake(LiveopsDiceConfig::ValidationError(json["energyToRollOnce"].AsInt(), colors)); !mistake.empty())
        check.Complain(json, mistake);
    const bool hasStages = json["eventId"].AsText() == "liveops_dice_noel";
    const std::string_view points = hasStages ? "ss_995" : "ss_998";
    if (std::ranges::none_of(json["steps"].Items(), [&](const Json& cell) { return cell["reward"]["id"].AsText() == points; }))
        check.Complain(json, "no cell gives " + std::string(points));
    std::int64_t before = 0, index = 0;
    for (const Json& milestone : json["milestones"].Items()) {
        if (!hasStages && std::exchange(before, milestone["point"].AsInt()) >= milestone["point"].AsInt())
            check.Complain(milestone, "each milestone needs more points than the one before it");
        if (hasStages && milestone["index"].AsInt() != index++) check.Complain(milestone, "index must count up from 0");
        const std::size_t prizes = milestone[hasStages ? "rewards" : "reward"].Items().size();
        if (prizes < 1 || (hasStages && prizes > 3))
            check.Complain(milestone, "a milestone needs a reward, and a stage has room for three");
    }
    if (!hasStages && json["milestones"].Items().size() > 5) check.Complain(json, "the board has room for five milestones");
}

void CheckRacers(RecordCheck& check, Names& names, const Json& json) {
    constexpr std::size_t rivals = 4;
    check.CheckList<BotDataWrapper>(json);
    for (const Json& group : json.Items()) {
        names.Define("racers of rank", group["rank"].AsText(), check.PlaceOf(group));
        if (group["bots"].Items().size() < rivals) check.Complain(group, "a race needs at least four bots");
    }
}

void CheckRivals(RecordCheck& check, Names&, const Json& json) { check.CheckList<LiveopsLeaderboardUserData>(json); }

void CheckMiniEvents(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<MiniEventConfigWrapper>(json);
    for (const Json& event : json["events"].Items()) {
        NeedTime(check, event);
        names.Need({"sprite"}, "Events/" + event["id"].AsText(), check.PlaceOf(event));
    }
}
