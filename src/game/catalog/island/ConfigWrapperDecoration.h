// What can be put up for its beauty.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperDecoration : public ConfigWrapper<ConfigWrapperDecoration> {
public:
    void LoadConfig() override;

    static Found<DecorationData> GetDecorationData(std::string_view id) { return Instance().decorations.Find(id); }
    static const std::vector<Found<DecorationData>>& GetAllDecorationData() { return Instance().decorations.All(); }
    // Such things wait in the storage, not in the inventory.
    static bool IsStorageObject(std::string_view id) { return id.starts_with("d_"); }

private:
    Records<DecorationData> decorations;
};
