// The animals that the player can keep.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperAnimal : public ConfigWrapper<ConfigWrapperAnimal> {
public:
    void LoadConfig() override;

    static Found<AnimalData> GetAnimalData(std::string_view id) { return Instance().animals.Find(id); }
    static const std::vector<Found<AnimalData>>& GetAllAnimals() { return Instance().animals.All(); }

private:
    Records<AnimalData> animals;
};
