// The plants that grow on farm plots.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperPlant : public ConfigWrapper<ConfigWrapperPlant> {
public:
    void LoadConfig() override;

    static Found<PlantData> GetPlantData(std::string_view id) { return Instance().plants.Find(id); }

private:
    Records<PlantData> plants;
};
