#include "game/events/album/CardConfigController.h"

#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Random.h"
#include "runtime/base/Run.h"

namespace {
struct Reading {
    std::optional<CardConfigController> controller;
    int revision = 0;  // revision of the remote settings from which it was read
};
PerRun<Reading> reading;

constexpr int packsForErrands = 5;  // factor for errands, because they give little experience

// Returns the collection of the player's cards, which is part of their ids: "easter_1_2". It may no longer be in the calendar.
std::string CollectionOfOwnedCards() {
    const auto& cards = DataController::Data().cardCollectionState.cardCollection;
    return cards.empty() ? "" : cards.front()->id.substr(0, cards.front()->id.find('_'));
}
}

const CardConfigController& CardConfigController::Instance() {
    if (!reading->controller || reading->revision != RemoteSettings::Revision()) {
        reading->revision = RemoteSettings::Revision();
        reading->controller.emplace().Initialize();
    }
    return *reading->controller;
}

void CardConfigController::ReadAnew() { reading->controller.reset(); }

void CardConfigController::Initialize() {
    config = RemoteSettings::GetConfig<CardCollectionConfig>("ConfigCardCollection").value_or(CardCollectionConfig());
    for (ConfigEventSetting& window : RemoteSettings::GetConfigEventSettings<ConfigEventSetting>())
        if (window.eventName.starts_with(EVENTNAME)) albums.push_back(std::move(window));
    if (const auto* album = GetCurrentAlbumConfig()) {
        current = *album;
        collection = CollectionOf(album->eventName);
    } else if (DataController::IsLoaded()) {
        collection = CollectionOfOwnedCards();  // the rewards of complete themes may still be due
    }
    if (!collection.empty())
        for (CardConfig& card : config.cards) card.id = ReplaceAll(card.id, DEFAULT_COLLECTION, collection);
    for (const CardConfig& card : config.cards) {
        cardsByTier[card.tier].push_back(card);
        cardByThemes[card.theme].push_back(card);
        cards.try_emplace(card.id, card);
    }
    dialogs = RemoteSettings::GetConfigArray<ConfigAlbumDialog>("ConfigAlbumDialog");
}

// --- The current album ---

const ConfigEventSetting* CardConfigController::GetAlbumConfigByTime(std::int64_t time) const {
    const auto found = std::ranges::find_if(albums, [&](const auto& album) { return album.timeStart <= time && time <= album.timeEnd; });
    return found == albums.end() ? nullptr : &*found;
}

const ConfigEventSetting* CardConfigController::GetCurrentAlbumConfig() const {
    if (const auto* album = GetAlbumConfigByTime(TimeManager::UnixTimeNow())) return album;
    const auto standing = std::ranges::find(albums, DEFAULT_ALBUM_EVENT, &ConfigEventSetting::eventName);
    return standing == albums.end() ? nullptr : &*standing;
}

std::string CardConfigController::CollectionOf(std::string_view eventName) {
    const std::vector<std::string> words = Split(eventName, '_');
    return words.size() > 1 ? ToLower(words[1]) : std::string(DEFAULT_COLLECTION);
}

std::string CardConfigController::GetDialogByEventName(std::string_view eventName) const {
    const auto found = std::ranges::find(dialogs, eventName, &ConfigAlbumDialog::eventName);
    return found == dialogs.end() ? "" : found->dialogId;
}

// --- Cards ---

const CardConfig* CardConfigController::GetCard(std::string_view id) const {
    const auto found = cards.find(id);
    return found == cards.end() ? nullptr : &found->second;
}

const std::vector<CardConfig>& CardConfigController::ListOf(const CardsByNumber& lists, int number) {
    static const std::vector<CardConfig> none;
    const auto found = lists.find(number);
    return found == lists.end() ? none : found->second;
}

CountObject CardConfigController::GetThemeReward(int theme) const {
    const auto found = std::ranges::find(config.cardThemeRewards, theme, &CardThemeReward::theme);
    return found == config.cardThemeRewards.end() ? CountObject() : found->reward;
}

// --- Packs ---

CardPackConfig CardConfigController::GetCardPack(int packId) const {
    const auto found = std::ranges::find(config.cardPacks, packId, &CardPackConfig::packId);
    if (found != config.cardPacks.end()) return *found;
    return config.cardPacks.empty() ? CardPackConfig() : config.cardPacks.front();
}

std::vector<CardConfig> CardConfigController::GenerateCardsFromPack(int packId) const {
    const CardPackConfig pack = GetCardPack(packId);
    std::vector<CardConfig> drawn;
    const auto draw = [&](int tier) {
        if (const CardConfig* card = GetRandomCardByTier(tier)) drawn.push_back(*card);
    };
    draw(pack.guaranteeTier);
    for (int i = 1; i < pack.quantity; ++i) draw(GetTierFromRates(pack.tierRates));
    return drawn;
}

// Returns any card if the album has none of this tier.
const CardConfig* CardConfigController::GetRandomCardByTier(int tier) const {
    const std::vector<CardConfig>& ofTier = GetCardsByTier(tier);
    const std::vector<CardConfig>& all = ofTier.empty() ? config.cards : ofTier;
    return all.empty() ? nullptr : &Random::Pick(all);
}

int CardConfigController::GetTierFromRates(const std::vector<int>& rates) {
    const float drawn = Random::Range(0.f, 100.f);
    int sum = 0;
    for (std::size_t i = 0; i < rates.size(); ++i)
        if (drawn < float(sum += rates[i])) return int(i) + 1;
    return int(rates.size());
}

CountObject CardConfigController::GetPacksOfQuest(int questExp, bool isErrand) const {
    const auto rate = std::ranges::find_if(config.cardPackQuestRates,
                                           [&](const auto& band) { return band.minExp <= questExp && questExp <= band.maxExp; });
    if (rate == config.cardPackQuestRates.end()) return {};
    const float packs = rate->rateByExp * float(questExp) * float(isErrand ? packsForErrands : 1);
    return {CardCollectionConfig::PackItem(rate->packId), std::max(int(std::floor(packs)), 1)};
}
