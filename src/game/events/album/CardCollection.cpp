#include "game/events/album/CardCollection.h"

#include "game/core/Contains.h"
#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardConfigController.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Preferences.h"

namespace {
const CardConfigController& Catalogue() { return CardConfigController::Instance(); }

std::string TagKey(std::string_view cardId) { return std::string(cardId) + "_tagNew"; }

Record<CountObject> Find(std::string_view cardId) { return FindById(CardCollection::Data().cardCollection, cardId); }

// The save has one entry per card. Cards that the album does not contain are ignored.
template<class Sum> int SumOverCards(const CardCollectionData& album, Sum sum) {
    int total = 0;
    for (const auto& owned : album.cardCollection)
        if (const CardConfig* card = Catalogue().GetCard(owned->id)) total += sum(*card, owned->count);
    return total;
}

int StarsOfDoubles(const CardConfig& card, int count) { return card.tier * std::max(count - 1, 0); }
}

CardCollectionData& CardCollection::Data() { return DataController::Data().cardCollectionState; }

// --- Cards ---

void CardCollection::AddCard(std::string_view cardId, int quantity) {
    Record<CountObject> owned = Find(cardId);
    if (!owned) owned = Data().cardCollection.emplace_back(std::make_shared<CountObject>(cardId, 0));
    owned->count += quantity;
}

int CardCollection::GetCardCount(std::string_view cardId) {
    const Record<CountObject> owned = Find(cardId);
    return owned ? owned->count : 0;
}

int CardCollection::GetUniqueCardByTheme(int theme) {
    return SumOverCards(Data(), [theme](const CardConfig& card, int) { return int(card.theme == theme); });
}

bool CardCollection::IsNewCard(std::string_view cardId) { return Preferences::GetInt(TagKey(cardId)) == 0 && GetCardCount(cardId) > 0; }
void CardCollection::SetTagNew(std::string_view cardId, bool isActive) { Preferences::SetInt(TagKey(cardId), isActive ? 0 : 1); }

void CardCollection::ResetAllTagNew() {
    for (int tier = 1; tier <= CardCollectionConfig::tierCount; ++tier)
        for (const CardConfig& card : Catalogue().GetCardsByTier(tier)) SetTagNew(card.id, true);
}

bool CardCollection::HasNewCard() {
    return std::ranges::any_of(Data().cardCollection, [](const auto& owned) { return IsNewCard(owned->id); });
}

// --- Packs ---

bool CardCollection::HasPacks() {
    for (int pack = 1; pack <= CardCollectionConfig::packCount; ++pack)
        if (DataWrapperItem::GetItem(CardCollectionConfig::PackItem(pack)) > 0) return true;
    return false;
}

std::vector<CardCollection::DrawnPack> CardCollection::OpenPacks() {
    std::vector<DrawnPack> drawn;
    for (int pack = 1; pack <= CardCollectionConfig::packCount; ++pack) {
        const std::string item = CardCollectionConfig::PackItem(pack);
        const int held = DataWrapperItem::GetItem(item);
        if (held <= 0) continue;
        for (int i = 0; i < held; ++i) drawn.push_back({pack, Catalogue().GenerateCardsFromPack(pack)});
        LogValueOf(Data().logValues, CardAlbumRun::LogKey("open_pack_" + std::to_string(pack))) += held;
        DataWrapperItem::SetItem(item, 0);
    }
    for (const DrawnPack& pack : drawn)
        for (const CardConfig& card : pack.cards) AddCard(card.id, 1);
    if (!drawn.empty()) DataController::SaveData(true);
    return drawn;
}

// --- Stars ---

int CardCollection::GetMaxStarExchange(const CardCollectionData& album) { return SumOverCards(album, StarsOfDoubles) + album.starExchange; }

bool CardCollection::RemoveRedundantCard(int stars) {
    if (stars > GetMaxStarExchange()) return false;
    const int fromCredit = std::min(stars, Data().starExchange);
    Data().starExchange -= fromCredit;
    int left = stars - fromCredit;
    const auto takeDoubles = [&](auto copiesOf) {
        for (int tier = 1; tier <= CardCollectionConfig::tierCount && left > 0; ++tier)
            for (const CardConfig& card : Catalogue().GetCardsByTier(tier)) {
                const Record<CountObject> owned = Find(card.id);
                if (!owned || owned->count < 2 || left <= 0) continue;
                const int copies = std::min(copiesOf(tier), owned->count - 1);
                owned->count -= copies;
                left -= copies * tier;
            }
    };
    takeDoubles([&](int tier) { return left / tier; });
    takeDoubles([](int) { return 1; });  // the rest is less than the value of any duplicate left
    Data().starExchange -= std::min(left, 0);
    return true;
}

bool CardCollection::HasStarsToSpend(const CardCollectionData& album) {
    return std::ranges::any_of(Catalogue().GetStarExchanges(),
                               [stars = GetMaxStarExchange(album)](const auto& offer) { return offer.star <= stars; });
}

// --- Rewards ---

std::vector<int> CardCollection::GetFullThemes() {
    std::vector<int> full;
    for (int theme = 1; theme <= CardCollectionConfig::themeCount; ++theme) {
        const int cards = int(Catalogue().GetCardsByTheme(theme).size());
        if (cards > 0 && GetUniqueCardByTheme(theme) >= cards && !Contains(Data().themesCompleted, theme)) full.push_back(theme);
    }
    return full;
}

RewardBatch CardCollection::CompleteTheme(int theme) {
    if (Contains(Data().themesCompleted, theme)) return {};
    Data().themesCompleted.push_back(theme);
    const RewardBatch batch =
        DataWrapperReward::AddPending({{Catalogue().GetThemeReward(theme)}, "complete_theme_Easter_" + std::to_string(theme)});
    DataController::SaveData(true);
    CardAlbumRun::Count("Complete_theme_" + std::to_string(theme));
    return batch;
}

bool CardCollection::IsAlbumComplete() { return int(Data().themesCompleted.size()) >= CardCollectionConfig::themeCount; }

RewardBatch CardCollection::ClaimFinalReward() {
    if (!IsAlbumComplete() || std::exchange(Data().isFinalRewardClaimed, true)) return {};
    const RewardBatch batch = DataWrapperReward::AddPending({Catalogue().GetFinalReward(), "albums_easter_final_reawrd"});
    DataController::SaveData(true);
    CardAlbumRun::Count("Complete_albums");
    return batch;
}
