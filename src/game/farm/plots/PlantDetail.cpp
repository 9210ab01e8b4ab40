#include "game/farm/plots/PlantDetail.h"

#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ConfigWrapperPlant.h"
#include "game/core/Utils.h"

REGISTER(PlantDetail)

void PlantDetail::Show(const std::string& plantId) {
    Object().SetActive(true);
    textPlant->SetKey("name_" + plantId);
    textTime->SetText(Utils::FormatTime(ConfigWrapperPlant::GetPlantData(plantId)->harvestTime));
}
