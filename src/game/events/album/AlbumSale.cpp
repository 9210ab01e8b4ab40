#include "game/events/album/AlbumSale.h"

#include "backend/VyrAnalytics.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardCollection.h"
#include "game/events/album/CardConfigController.h"
#include "game/offers/OfferTools.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/shell/RunningTutorial.h"
#include "game/store/IAPPackController.h"
#include "game/store/PurchaseHandler.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Text.h"

namespace {
constexpr int highestPriceLevel = 3;

std::string Key(const std::string& what) { return "Sale" + CardAlbumRun::EventAlbumName() + "_" + what; }
std::string ShownKey() { return "show_" + CardAlbumRun::EventAlbumName() + "_sale"; }

const Pack* FindPack(const std::string& name) { return IAPPackController::GetPackByName(name); }
}

const PurchaseHandler AlbumSale::purchaseHandler("sale_albums_", OnPackBought);

// --- The running sale ---

// There is no sale for a complete album, even if it stays open because the player still has stars to spend.
std::optional<AlbumSale> AlbumSale::GetOrStart() {
    if (!CardCollection::IsActive() || CardCollection::IsAlbumComplete()) return {};
    if (Preferences::GetInt(Key("initTimeStamp")) == 0) return NewSale();
    AlbumSale sale;
    sale.isForVideos = Preferences::GetInt(Key("ads_active")) == 1;
    sale.level = int(std::clamp<std::int64_t>(Preferences::GetInt(Key("level"), highestPriceLevel), 1, highestPriceLevel));
    if (!sale.IsComplete()) return {};
    if (TimeManager::UnixTimeNow() <= sale.EndTime()) return sale;
    sale.End(sale.EndTime());
    if (!sale.isForVideos) Preferences::SetInt(Key("level"), std::max(sale.level - 1, 1));
    return NewSale();
}

std::optional<AlbumSale> AlbumSale::NewSale() {
    AlbumSale sale;
    sale.isForVideos = !DataWrapperIAP::HasBoughtIAP();
    sale.level = int(std::clamp<std::int64_t>(Preferences::GetInt(Key("level"), highestPriceLevel), 1, highestPriceLevel));
    if (!sale.IsComplete()) return {};
    const std::int64_t now = TimeManager::UnixTimeNow();
    const bool isTime = Preferences::GetInt(Key("hideTimeStamp")) + Preferences::GetInt(Key("cooldown")) < now &&
                        FindPack(sale.BundleName())->lifeTime < CardAlbumRun::GetTimeRemain() &&
                        CardConfigController::Instance().GetSaleTimeOffset() < now - CardCollection::Data().initTimeStamp;
    if (!isTime) return {};
    sale.Begin();
    return sale;
}

bool AlbumSale::IsComplete() const {
    for (int number = 1; number <= packs + 1; ++number)
        if (!FindPack(PackName(number)) || (isForVideos && number <= packs && AdsNeeded(number) < 1)) {
            LogError("[AlbumSale] missing or incomplete pack " + PackName(number));
            return false;
        }
    return true;
}

void AlbumSale::Begin() const {
    Preferences::SetInt(Key("initTimeStamp"), TimeManager::UnixTimeNow());
    Preferences::SetInt(Key("ads_active"), isForVideos);
    ResetAdsWatched();
    Count("active");
}

void AlbumSale::ResetAdsWatched() const {
    for (int number = 1; isForVideos && number <= packs; ++number) Preferences::SetInt(WatchedKey(number), 0);
}

void AlbumSale::End(std::int64_t time) const {
    Preferences::SetInt(Key("hideTimeStamp"), time);
    Preferences::SetInt(Key("cooldown"), FindPack(BundleName())->showCoolDown);
    Preferences::SetInt(Key("initTimeStamp"), 0);
    Preferences::SetInt(Key("ads_active"), 0);
    ResetAdsWatched();
}

std::string AlbumSale::Background() {
    const std::vector<std::string> words = Split(CardAlbumRun::EventAlbumName(), '_');
    return "bg_" + words.front() + (words.size() > 1 ? "_" + words[1] : "") + ".png";
}

std::string AlbumSale::PackName(int number) const {
    return "sale_albums_" + (isForVideos ? "ads" : std::to_string(level)) + "_" + std::to_string(number);
}

std::int64_t AlbumSale::EndTime() const { return Preferences::GetInt(Key("initTimeStamp")) + FindPack(BundleName())->lifeTime; }

bool AlbumSale::ShouldShowItself() const { return !RunningTutorial::Any() && TakeFirstShow(ShownKey()); }

void AlbumSale::Count(const std::string& what) const {
    const std::string name = "Sale_" + (isForVideos ? "ads" : std::to_string(level)) + "_" + what;
    VyrAnalytics::CounterLog({{name, 1}}, "Sale_" + CardAlbumRun::EventAlbumName());
}

// --- Packs for money ---

// Ends the sale without lowering the next one's price. A purchase that is confirmed late ends the sale that is running by then.
void AlbumSale::OnPackBought(const std::string& packName) {
    if (Preferences::GetInt(Key("initTimeStamp")) == 0) return;
    const auto sale = GetOrStart();
    if (!sale || sale->isForVideos) return;
    sale->End(TimeManager::UnixTimeNow());
    sale->Count("buy");
    LogInfo("[AlbumSale] ended by the purchase of " + packName);
}

// --- Packs for ads ---

std::string AlbumSale::WatchedKey(int number) const { return Key(PackName(number) + "_ads_watched"); }
int AlbumSale::AdsWatched(int number) const { return int(Preferences::GetInt(WatchedKey(number))); }

int AlbumSale::AdsNeeded(int number) const {
    const auto offer = ConfigWrapperResource::GetResourceAdsData(PackName(number));
    return offer ? offer->adsCount : 0;
}

std::vector<CountObject> AlbumSale::OnCompleteWatchAds(int number) const {
    const int watched = AdsWatched(number) + 1;
    Preferences::SetInt(WatchedKey(number), watched);
    if (watched < AdsNeeded(number)) return {};
    const std::vector<CountObject> items = FindPack(PackName(number))->Contents();
    Rewards::Give({.items = items, .source = PackName(number), .group = std::string(Constants::GroupVyr::ADS), .isFromOutside = true});
    DataController::SaveData(true);
    End(TimeManager::UnixTimeNow());
    Count("buy");
    return items;
}
