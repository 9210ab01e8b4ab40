#include "FarmChecks.h"

#include "game/catalog/island/BuildingData.h"
#include "runtime/base/Text.h"

// Reads an amount, which may be written in quotes.
static std::int64_t NumberOf(const Json& json) { return json.IsText() ? ParseInt(json.AsText()).value_or(0) : json.AsInt(); }

void CheckPlants(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<PlantData>(json);
    for (const Json& row : json.Items()) {
        if (NumberOf(row["reward"]["count"]) != 1)
            check.Complain(row, "a crop gives one unit: no more is dropped when the storehouse is full");
        for (const char* stage : {"x1", "x2", "x3"})
            names.Need({"sprite"}, "Gameplay/" + row["id"].AsText() + stage + ".png", check.PlaceOf(row));
    }
}

void CheckAnimals(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<AnimalData>(json);
    for (const Json& row : json.Items()) names.Need({"template"}, "objects/" + row["id"].AsText(), check.PlaceOf(row));
}

void CheckDecorations(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<DecorationData>(json);
    for (const Json& row : json.Items()) {
        names.Need({"template"}, "objects/" + row["id"].AsText(), check.PlaceOf(row));
        if (NumberOf(row["maxCharge"]) > 0 && NumberOf(row["maxQuantity"]) > 1)
            check.Complain(row, "only the first of a kind yields: sell one at most");
        if (NumberOf(row["maxCharge"]) > 0 && NumberOf(row["reward"]["count"]) < 1)
            check.Complain(row, "with charges but no reward it is never spent");
        if (NumberOf(row["maxQuantity"]) > 0 && NumberOf(row["cost"]["count"]) < 1) check.Complain(row, "what is for sale needs a price");
    }
}
