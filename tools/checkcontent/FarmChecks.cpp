#include "FarmChecks.h"

#include "game/catalog/island/BuildingData.h"
#include "runtime/base/Text.h"

// Reads an amount, which may be written in quotes.
static std::int64_t NumberOf(const Json& json) { return json.IsText() ? ParseInt(json.AsText()).value_or(0) : json.AsInt(); }

void CheckPlants(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<PlantData>(json);
    for (const Json& row : json.Items()) {
        if (NumberOf(row["reward"]["count"]) != 1)
            check.Complain(row, "a crop must give exactly 1 unit, because only one drops when the storehouse is full");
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
            check.Complain(row, "maxQuantity must be at most 1, because only the first decoration of a kind yields");
        if (NumberOf(row["maxCharge"]) > 0 && NumberOf(row["reward"]["count"]) < 1)
            check.Complain(row, "a decoration with maxCharge needs a reward");
        if (NumberOf(row["maxQuantity"]) > 0 && NumberOf(row["cost"]["count"]) < 1)
            check.Complain(row, "a decoration with maxQuantity needs a cost");
    }
}
