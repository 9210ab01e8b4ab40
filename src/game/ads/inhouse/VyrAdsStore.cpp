/*
 * Keeps one ad per type in optional slots and hands out an ad only while its file exists. Writing
 * does not check the file; GetAdsData checks it on each read.
 */
#include "game/ads/inhouse/VyrAdsStore.h"

#include "game/ads/requests/AdsEvents.h"

namespace {
VyrAdsStore::Slot VyrAdsStore::* SlotOf(VyrAdsType type) {
    using Store = VyrAdsStore;
    // The order must match the numbers of VyrAdsType, which start at 1: type 1 gives icon, 7 gives
    // videoLandscape, and 0 or 8 gives null.
    static constexpr std::array slots{&Store::icon,           &Store::banner,          &Store::square,
                                      &Store::adFullPortrait, &Store::adFullLandscape, &Store::videoPortrait,
                                      &Store::videoLandscape};
    return int(type) >= 1 && int(type) <= int(slots.size()) ? slots[std::size_t(type) - 1] : nullptr;
}
}

bool VyrAdsData::IsAdsAvaiable() const {
    // With an error code the check does not throw; a path that cannot be read counts as missing.
    std::error_code ignored;
    return std::filesystem::is_regular_file(filePath, ignored);
}

void VyrAdsStore::UpdateAdsData(const Campaign& campaign, const AdsItem& item, const std::filesystem::path& folder) {
    if (const auto slot = SlotOf(item.type)) this->*slot = {campaign.id, item.type, item.name, item.installLink, folder / item.name};
}

void VyrAdsStore::ResetAds(VyrAdsType type) {
    if (const auto slot = SlotOf(type)) (this->*slot).reset();
}

VyrAdsStore::Slot VyrAdsStore::GetAdsData(VyrAdsType type) const {
    if (type == VyrAdsType::AdFullPortrait || type == VyrAdsType::AdFullLandscape) type = InterstitialKind();
    if (type == VyrAdsType::VideoAdPortrait || type == VyrAdsType::VideoAdLandscape) type = VideoKind();
    const auto slot = SlotOf(type);
    return slot && this->*slot && (this->*slot)->IsAdsAvaiable() ? this->*slot : std::nullopt;
}
