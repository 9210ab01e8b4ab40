// The decorations.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperDecoration : public ConfigWrapper<ConfigWrapperDecoration> {
public:
    void LoadConfig() override;

    static Found<DecorationData> GetDecorationData(std::string_view id) { return Instance().decorations.Find(id); }
    static const std::vector<Found<DecorationData>>& GetAllDecorationData() { return Instance().decorations.All(); }
    // Returns whether the item is kept in the storage, not in the inventory.
    static bool IsStorageObject(std::string_view id) { return id.starts_with("d_"); }

private:
    Records<DecorationData> decorations;
};
