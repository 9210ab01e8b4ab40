#include "game/inventory/InventoryBadge.h"

#include "runtime/base/Preferences.h"

namespace {
constexpr std::string_view notiInventoryKey = "noti_inventory_active";
}

bool InventoryBadge::IsOn() { return Preferences::GetInt(notiInventoryKey) == 1; }

void InventoryBadge::Set(bool on) {
    Preferences::SetInt(notiInventoryKey, on);
    onChanged->Invoke();
}
