// Returns the row of "ConfigSaleEvent" that says whether a sale is on, and from which level. Without a row, it is off.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/core/RemoteSettings.h"

inline SaleEventConfig GetSaleSettings(std::string_view saleName) {
    const auto rows = RemoteSettings::GetConfigArray<SaleEventConfig>("ConfigSaleEvent");
    const auto row = std::ranges::find(rows, saleName, &SaleEventConfig::salePackName);
    return row == rows.end() ? SaleEventConfig() : *row;
}
