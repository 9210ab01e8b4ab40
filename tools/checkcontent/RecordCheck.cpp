/*
 * Holds the rules that go beyond the type of a value: which names a text defines or refers to, and
 * what quests, buildings, resources and pick boxes need. The templates in the header walk through
 * a record and call these methods, first for its names and amounts and then for the record as a
 * whole. References are not resolved here but handed to Names, which looks them up after the
 * reading, so a quest may name a thing that comes later.
 */
#include "RecordCheck.h"

#include "runtime/base/Text.h"

#include <regex>

// Links two methods: CheckAmount registers what is given under this kind, and CheckPickBox
// requires its box there.
constexpr std::string_view givingReward = "reward that gives";

bool RecordCheck::Expect(bool holds, const Json& json, std::string_view member, std::string_view what) {
    if (!holds) Complain(json, (member.empty() ? "the text" : "\"" + std::string(member) + "\"") + " should be " + std::string(what));
    return holds;
}

void RecordCheck::CheckOnlyKnown(const Json& json, const std::string& type, const std::set<std::string_view>& known) {
    // An unknown member is reported each time it occurs, a known one from its second occurrence
    // on.
    std::set<std::string_view> met;
    for (const auto& [name, value] : json.Members()) {
        if (!known.contains(name)) Complain(value, type + " has no member \"" + name + "\"");
        else if (!met.insert(name).second) Complain(value, "\"" + name + "\" is defined twice");
    }
}

void RecordCheck::CheckName(const Json& json, std::string_view type, std::string_view member) {
    const std::string name = json.AsText();
    // The whole text must match, so "-14,-49" passes and "-14, -49" fails because of the space.
    if (member == "focusCell" && !name.empty() && !std::regex_match(name, std::regex("-?\\d+,-?\\d+")))
        Complain(json, "\"focusCell\" should be like \"-14,-49\"");
    // A member that defines a name is not treated as a reference as well. An empty name or "0"
    // stands for no reference.
    if (const std::string_view kind = Meanings::Defines(type, member); !kind.empty()) Define(kind, name, json);
    else if (const Names::Kinds& kinds = Meanings::RefersTo(type, member); !kinds.empty() && !name.empty() && name != "0")
        names.Need(kinds, name, PlaceOf(json));
}

// Checks an item and its amount. In texts, the amount is written in quotes.
void RecordCheck::CheckAmount(const Json& json, std::string_view type, std::string_view member) {
    if (!Expect(json.IsObject(), json, member, R"(like {"id": "m_21", "count": "5"})")) return;
    CheckOnlyKnown(json, "CountObject", {"id", "count"});
    if (!json["count"].IsText() || !ParseInt(json["count"].AsText()))
        Complain(json, "the count of \"" + std::string(member) + "\" should be a number in quotes");
    // What a quest's requirement may name depends on the quest's type, which is not known here.
    // CheckTarget looks after it once the members are done.
    const bool isTargetOfQuest = member == "requirement" && type.ends_with("QuestData");
    if (!isTargetOfQuest) CheckName(json["id"], type == "DecorQuestDataStep" ? type : "CountObject", "id");
    // Members such as requirements or costs are prices. An amount under any other member counts as
    // given, which is how CheckPickBox finds out about boxes that nothing gives.
    const bool isPrice = member.starts_with("requirement") || member.starts_with("cost");
    if (!isPrice) names.DefineOnce(givingReward, json["id"].AsText(), PlaceOf(json));
}

// What a quest can count depends on its type.
void RecordCheck::CheckTarget(const Json& quest) {
    const Names::Kinds& kinds = Meanings::QuestTarget(int(quest["type"].AsInt()));
    const Json& target = quest["requirement"]["id"];
    if (kinds.empty()) Complain(quest, "there is no quest of type " + quest["type"].AsText());
    else if (target.IsNull()) Complain(quest, "the quest needs a \"requirement\"");
    else {
        names.Need(kinds, target.AsText(), PlaceOf(target));
        CheckWayToTarget(quest);
    }
}

// Checks that the quest's row can show the target, and lead the player there.
void RecordCheck::CheckWayToTarget(const Json& quest) {
    constexpr int reachZone = 5, completeQuest = 7;
    // Beginnings of the ids that the game's source finder knows.
    constexpr std::string_view findable[] = {"q_", "qs", "r_", "en", "in", "ss", "s_", "m_", "bs",
                                             "t_", "os", "br", "ma", "b_", "d_", "a_", "p_", "pirate_wheel"};
    const int type = int(quest["type"].AsInt());
    const std::string target = quest["requirement"]["id"].AsText(), cell = quest["focusCell"].IsNull() ? "" : quest["focusCell"].AsText();
    const auto leadsThere = [&](std::string_view prefix) { return target.starts_with(prefix); };
    // A target that none of the beginnings covers needs a cell to point to. m_21 fits "m_" and
    // needs none.
    if (cell.empty() && target != "hidden_quest" && std::ranges::none_of(findable, leadsThere))
        Complain(quest, "the game cannot show the way to " + target + ": the quest needs a \"focusCell\"");
    if (type != reachZone && type != completeQuest) return;
    names.Need({"sprite"}, "Icons/" + target + ".png", PlaceOf(quest));
    if (type == reachZone && target != quest["id"].AsText())
        Complain(quest, "the requirement of a quest to reach a zone must be its own id");
}

// A building has one record for each level, from 1 on. Each level has its own sprites, such as "b_02x1".
void RecordCheck::CheckBuilding(const Json& json) {
    const std::string id = json["id"].AsText();
    const std::int64_t level = json["level"].AsInt();
    // Level 3 of b_02 defines b_02x3 and needs b_02x2, so a gap in the levels is found. Only level
    // 1 defines the building itself, because otherwise each further level would be a duplicate.
    if (level == 1) Define("building", id, json);
    else names.Need({"building level"}, id + "x" + std::to_string(level - 1), PlaceOf(json));
    Define("building level", id + "x" + std::to_string(level), json);
    if (json["craftRate"].AsInt() > 100) names.DefineOnce(Meanings::example, Meanings::generousWorkshop, PlaceOf(json));
}

// The map does not contain the resource that follows this one, so its template is checked here.
void RecordCheck::CheckResource(const Json& json) {
    if (const Json& spawn = json["spawn"]; spawn.IsText() && !spawn.AsText().empty())
        names.Need({"template"}, "objects/" + spawn.AsText(), PlaceOf(spawn));
    if (json["costs"].Items().size() > 1) names.DefineOnce(Meanings::example, Meanings::resourceWithSeveralCosts, PlaceOf(json));
}

// The storehouse recognises a pick box by its name, and has room for three choices of up to four things each.
void RecordCheck::CheckPickBox(const Json& box) {
    const std::string id = box["id"].AsText();
    if (!id.starts_with("pb_")) Complain(box, "the name of a pick box should begin with \"pb_\"");
    names.Need({givingReward}, id, PlaceOf(box));
    const auto& sets = box["rewards"].Items();
    if (sets.empty()) Complain(box, "the pick box is empty");
    // A box marked as random may exceed these limits. For the others, four sets are too many, and
    // so is one set with five entries.
    const bool isTooFull = sets.size() > 3 || std::ranges::any_of(sets, [](const Json& set) { return set["array"].Items().size() > 4; });
    if (isTooFull && !box["random"].AsBool()) Complain(box, "a pick box has room for three choices with four items each");
}

void RecordCheck::Define(std::string_view kind, const std::string& name, const Json& json) {
    const Place place = PlaceOf(json);
    // Returns before the definition, as the looks below would otherwise be required for an empty
    // name too.
    if (name.empty()) return names.Complain(place, "a " + std::string(kind) + " without a name");
    names.Define(kind, name, place);
    // Each look of this kind turns into one required name: a pattern x_{0} and the name m_21 give
    // x_m_21.
    for (const Meanings::Look& look : Meanings::Looks())
        if (look.kind == kind) names.Need({look.lookKind}, ReplaceAll(std::string(look.name), "{0}", name), place);
}
