// The row of "ConfigSaleEvent" that switches a sale on, from a level on. Without a row the sale is off.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/core/RemoteSettings.h"

inline SaleEventConfig SwitchOfSale(std::string_view saleName) {
    const auto rows = RemoteSettings::GetConfigArray<SaleEventConfig>("ConfigSaleEvent");
    const auto row = std::ranges::find(rows, saleName, &SaleEventConfig::salePackName);
    return row == rows.end() ? SaleEventConfig() : *row;
}
