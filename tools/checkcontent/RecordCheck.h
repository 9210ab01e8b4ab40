// Compares a text with the record type into which the game reads it: each member must be known and have the
// right type. Passes the names that the text defines or refers to on to `Names`.
#pragma once

#include "Meanings.h"
#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ResourceData.h"
#include "game/catalog/items/ItemData.h"
#include "game/catalog/items/LevelData.h"
#include "game/catalog/quests/QuestData.h"
#include "game/core/Constants.h"

// Walks through a parsed text, guided by the record type T. CheckList and CheckRecord start the
// walk, Check chooses a rule by the type of the value, and CheckMembers descends into a record and
// calls Check again for its members. The object keeps a reference to the Names and a view of the
// text, so both must outlive it. The Json must come from this same text, because places are
// computed from its offsets.
class RecordCheck {
public:
    RecordCheck(Names& names, std::string file, std::string_view text) : names(names), file(std::move(file)), text(text) {}

    // Type and member are empty because no record contains these values. Messages then say "the
    // text".
    template<class T> void CheckList(const Json& json) { Check<std::vector<T>>(json, "", ""); }
    template<class T> void CheckRecord(const Json& json) { Check<T>(json, "", ""); }

    // Defines a thing that may be defined in several places, and requires its sprites and strings.
    void DefineOnce(std::string_view kind, const std::string& name, const Json& json) {
        // Asks first, because a second Define would be reported as a duplicate.
        if (!names.Has(kind, name)) Define(kind, name, json);
    }
    void Complain(const Json& json, const std::string& what) { names.Complain(PlaceOf(json), what); }
    Place PlaceOf(const Json& json) const { return {file, Json::LineAt(text, json.offset)}; }

private:
    // `type` and `member`: the record and the member that contain the value.
    template<class T> void Check(const Json& json, std::string_view type, std::string_view member) {
        // The order of the branches matters: bool is also an integral type, so it must come before
        // the whole numbers. A type that no branch names is taken for a list. Its items are
        // checked with the same type and member, so a mistake in an item is reported under the
        // name of the list.
        if constexpr (std::same_as<T, std::string>) {
            if (Expect(json.IsText(), json, member, "a text")) CheckName(json, type, member);
        } else if constexpr (std::same_as<T, bool>) Expect(json.IsBool(), json, member, "true or false");
        else if constexpr (std::integral<T>) {
            // Whole numbers can be names too, so they also go through CheckName.
            if (Expect(json.IsInt(), json, member, "a whole number")) CheckName(json, type, member);
        } else if constexpr (std::floating_point<T>) Expect(json.IsNumber(), json, member, "a number");
        else if constexpr (std::same_as<T, Vector2Int>)
            Expect(json["x"].IsInt() && json["y"].IsInt() && json.Members().size() == 2, json, member,
                   "a cell such as {\"x\": 1, \"y\": 2}");
        else if constexpr (std::same_as<T, Vector3> || std::same_as<T, Quaternion>)
            Expect(json["x"].IsNumber() && json["y"].IsNumber() && json["z"].IsNumber(), json, member, "a position or a rotation");
        else if constexpr (std::same_as<T, CountObject>) CheckAmount(json, type, member);
        else if constexpr (Described<T>) CheckMembers<T>(json, member);
        else if (Expect(json.IsArray(), json, member, "a list"))
            for (const Json& item : json.Items()) Check<typename T::value_type>(item, type, member);
    }

    template<class T> void CheckMembers(const Json& json, std::string_view member) {
        if (!Expect(json.IsObject(), json, member, "a record")) return;
        const std::string type = NameOf(typeid(T));
        std::set<std::string_view> known;
        T::VisitMembers([&](std::string_view name, auto pointer) {
            // The pointer to the member yields the type for the next Check. A member that the text
            // leaves out is no mistake; only those present are checked.
            known.insert(name);
            if (const Json* value = json.Find(name)) Check<std::remove_cvref_t<decltype(std::declval<T>().*pointer)>>(*value, type, name);
        });
        // Runs after the visit, when known is complete. Before it, valid members would be
        // reported.
        CheckOnlyKnown(json, type, known);
        // Also applies to records derived from QuestData, while the checks below want the exact
        // type.
        if constexpr (std::derived_from<T, QuestData>) CheckTarget(json);
        if constexpr (std::same_as<T, BuildingData>) CheckBuilding(json);
        if constexpr (std::same_as<T, ResourceData>) CheckResource(json);
        if constexpr (std::same_as<T, PickBoxData>) CheckPickBox(json);
        // A tool whose reward is energy is also registered as a dish.
        if constexpr (std::same_as<T, ToolData>)
            if (json["reward"]["id"].AsText() == Constants::ID::ENERGY_ID) Define("dish", json["id"].AsText(), json);
        // Each level needs the one before it: 5 needs 4, and 1 starts the series.
        if constexpr (std::same_as<T, LevelData>)
            if (const std::int64_t level = json["level"].AsInt(); level != 1)
                names.Need({"level"}, std::to_string(level - 1), PlaceOf(json));
    }

    bool Expect(bool holds, const Json& json, std::string_view member, std::string_view what);
    void CheckOnlyKnown(const Json& json, const std::string& type, const std::set<std::string_view>& known);
    void CheckName(const Json& json, std::string_view type, std::string_view member);
    void CheckAmount(const Json& json, std::string_view type, std::string_view member);
    void CheckTarget(const Json& quest);
    void CheckWayToTarget(const Json& quest);
    void CheckBuilding(const Json& json);
    void CheckResource(const Json& json);
    void CheckPickBox(const Json& box);
    void Define(std::string_view kind, const std::string& name, const Json& json);

    Names& names;
    std::string file;
    std::string_view text;
};
