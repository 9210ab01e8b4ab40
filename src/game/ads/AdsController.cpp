/*
 * Keeps the daily counts of the placements and runs the ads one at a time. The counts live in
 * their own file, and their limits are looked up in the settings of the player's class. A request
 * starts with BeginAd and ends in a callback from MakeEndCallback, and isAdRunning is true between
 * the two. The time of the next interstitial rests on a single stored timestamp, which
 * interstitials, rewards and pauses move. LoadAdsData must run before placements are used, and
 * needs the player's class.
 */
#include "game/ads/AdsController.h"

#include "game/ads/requests/AdsEvents.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/files/SaveCodec.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Files.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Worker.h"
#include "runtime/drawing/Screen.h"
#include "services/Analytics.h"

REGISTER(AdsController)

namespace {
constexpr std::string_view lastInterstitialKey = "adsFullTimestamp";
constexpr std::string_view unscrambled{"\0", 1};

std::filesystem::path PlacementFile() { return Files::DataFolder() / "ads_data.dat"; }

// A missing file and an unreadable one both give nullopt. LoadAdsData then starts with empty
// counts and writes a new file.
std::optional<AdsDataCollection> ReadPlacements() {
    try {
        if (const auto bytes = Files::Read(PlacementFile())) return FromJson<AdsDataCollection>(SaveCodec::Decode(*bytes, unscrambled));
    } catch (const std::exception& error) {
        LogError(std::string("[AdsController] ") + error.what());
    }
    return std::nullopt;
}

void LogInternetStatus(const char* moment) {
    const std::string status = Http::IsReachable() ? "ReachableViaLocalAreaNetwork" : "NotReachable";
    Analytics::Report("internet_watch_ads", {{moment, status}});
}
}

void AdsController::OnCreated() {
    Register(this);
    // A second instance destroys its object here, before it becomes persistent or starts a
    // routine.
    if (Instance() != Handle(this)) return Destroy(Object());
    Scenes::MakePersistent(Object());
    StartRoutine(FollowInhouseSwitch());
}

// The in-house source stays in use until the remote settings are active, and is withdrawn only if
// they turn it off.
Routine AdsController::FollowInhouseSwitch() {
    co_await Until(RemoteSettings::AreActive);
    co_await Seconds(1);
    if (!RemoteSettings::IsAdsInHouseActive()) WithdrawInhouseSource();
}

// --- Placements ---

void AdsController::LoadAdsData() {
    const std::optional<AdsDataCollection> stored = ReadPlacements();
    adsDataCollection = stored.value_or(AdsDataCollection());
    adsDataCollection.UpdateAdsCollection(PlayerClassifyController::GetAdsSettings());
    if (!stored) SaveAdsData();
    DataController::OnSaved->Add(this, [this] {
        if (hasUnsavedVideo) SaveAdsData();
    });
    // The counts are reset at each new day, for a game that stays open past midnight, and once
    // now, for counts loaded from an earlier day.
    TimeManager::SubscribeNewDayEvent(this, [this] { StartRoutine(ResetOldCounts()); });
    StartRoutine(ResetOldCounts());
}

// Waits for the game's clock. Until then, the date comes from the device, where the player can change it.
Routine AdsController::ResetOldCounts() {
    while (!TimeManager::HasInit()) co_await NextFrame();
    for (AdsData& data : adsDataCollection.adsCollection) data.ResetIfOld();
}

void AdsController::SaveAdsData() {
    hasUnsavedVideo = false;
    // The data is encoded here, while the lambda is created, so the worker gets its own bytes and
    // the collection may change while the file is being written.
    Worker::Do([file = PlacementFile(), bytes = SaveCodec::Encode(ToJson(adsDataCollection), unscrambled)] { Files::Write(file, bytes); });
}

// If a name occurs more than once, the last setting wins. An unknown name gets the default values
// of AdsSetting.
AdsSetting AdsController::GetAdsSettingByName(std::string_view adsName) {
    AdsSetting last;
    for (const AdsSetting& setting : PlayerClassifyController::GetAdsSettings().adsSettings)
        if (setting.adsName == adsName) last = setting;
    return last;
}

// Like the other queries that use GetAdsDataByName, this adds an entry for an unknown placement.
bool AdsController::CanShowAds(std::string_view adsName) { return adsDataCollection.GetAdsDataByName(adsName).CanShowAds(); }
bool AdsController::HasTicket() { return DataWrapperItem::GetItem(Constants::ID::TICKET_ADS_ID) > 0; }
// Looks only at the count and ignores the cooldown, unlike CanShowAds.
bool AdsController::HasQuota(std::string_view adsName) { return GetAdsCount(adsName) < GetAdsSettingByName(adsName).adsQuota; }
int AdsController::GetAdsCount(std::string_view adsName) { return adsDataCollection.GetAdsDataByName(adsName).adsCount; }
int AdsController::GetAdsCooldownSecond(std::string_view adsName) {
    return adsDataCollection.GetAdsDataByName(adsName).GetAdsCooldownSecond();
}
int AdsController::GetAdsCooldown(std::string_view adsName) { return adsDataCollection.GetAdsDataByName(adsName).GetAdsCooldown(); }
int AdsController::SecondsUntilNext(std::string_view adsName) {
    // This call also clears a count from an earlier day, so HasQuota below works with today's.
    // With quota left, only the cooldown is in the way. With 3 of 3 videos used two hours before
    // the next day, the result is 7200, even if the cooldown ends sooner.
    if (CanShowAds(adsName)) return 0;
    const std::int64_t now = TimeManager::UnixTimeNow();
    return HasQuota(adsName) ? GetAdsCooldownSecond(adsName) : int(Utils::GetNextDayUnixTime(now) - now);
}
void AdsController::ResetAdsCount(std::string_view adsName) { adsDataCollection.GetAdsDataByName(adsName).adsCount = 0; }
void AdsController::SetCoolDownAds(std::string_view adsName) {
    adsDataCollection.GetAdsDataByName(adsName).adsTimeStamp = double(TimeManager::UnixTimeNow());
}

void AdsController::OnWatchAdsCompleted(std::string_view adsName) {
    const std::string placement(adsName);
    adsDataCollection.GetAdsDataByName(placement).OnShowAds();
    MessageManager::SendMessage({QenMessageType::OnWatchAds});
    PlayerPrefController::AdsWatchedToday = PlayerPrefController::AdsWatchedToday + 1;
    ++DataController::Data().totalAdsRewardWatched;
    DataController::SaveData(true);
    hasUnsavedVideo = true;  // the file is written after the save that contains the reward
    VyrController::Instance()->LogAdViewed(placement);
    FirebaseServiceController::Instance()->LogAdsView(placement);
    SetAdsFullTimeStampAfterWatchingAdsReward();
}

// --- Showing ---

bool AdsController::IsAdRunning() { return HasInstance() && Instance()->isAdRunning; }

bool AdsController::ShowVideoReward(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) {
    if (!onShowFail) onShowFail = onAdClosed;
    if (!IsRewardVideoAdsReady()) return false;
    // The result is true although no ad starts, because the request has already ended through
    // onShowFail. After false, a caller would handle the same failure twice.
    if (isAdRunning) {
        CallIfGiven(onShowFail);
        return true;
    }
    // The reward is given before the save is requested, so that the save contains it. This
    // callback does not end the request; only closing or failing does.
    const AdAction earned = [onUserEarnedReward] {
        CallIfGiven(onUserEarnedReward);
        DataController::CheckSaveData(true);
        Routines::DelayInvoke(SetAdsFullTimeStampAfterWatchingAdsReward, 2);
    };
    const AdAction closed = MakeEndCallback(onAdClosed, [] {
        LogInternetStatus("internet_status_on_complete");
        ForceUpdateSafeAreas();
    });
    LogInternetStatus("internet_status_on_show");
    // Must precede the request: if a source reports the end at once, a later BeginAd would leave
    // the game muted and isAdRunning true.
    BeginAd();
    ShowVideoAds(earned, closed, MakeEndCallback(onShowFail), MakeEndCallback(onShowFail));
    return true;
}

void AdsController::ShowInterstitial(AdAction onSuccess, AdAction onAdClosed, AdAction onShowFail) {
    if (isAdRunning || !IsInterstitialReady()) return CallIfGiven(onShowFail);
    // Has to be computed before the timestamp is renewed below. With a last time of 1000, a
    // cooldown of 180 and the clock at 1200, the ad was due at 1180 and time_delay is 20.
    const std::int64_t due = GetLastAdsFullWatchedTimestamp() + PlayerClassifyController::GetAdsFullCondition().adsCooldown;
    VyrController::Instance()->LogCounterAdsFull("active_ads", 1);
    VyrController::Instance()->LogCounterAdsFull("time_delay", int(TimeManager::UnixTimeNow() - due));
    const AdAction closed = MakeEndCallback(onAdClosed, [] {
        ForceUpdateSafeAreas();
        MessageManager::SendMessage({QenMessageType::OnWatchAdsFull});
        Routines::DelayInvoke(SetAdsFullTimeStampAfterWatchingAdsFull, 2);
    });
    // The cooldown restarts with the request, even if the ad then fails, and again two seconds
    // after it is closed.
    SetAdsFullTimeStampAfterWatchingAdsFull();
    BeginAd();
    // Counted only when it is on screen, because a source may accept the request and then fail to display the ad.
    untilShown = AdsEvents::OnAdShown->Listen([this, onSuccess](const std::string&, VyrAdsType) { CountInterstitial(onSuccess); });
    VyrAdManager::ShowInterstitial({}, closed, MakeEndCallback(onShowFail), MakeEndCallback(onShowFail));
}

// Ending the subscription first makes one request count at most once.
void AdsController::CountInterstitial(const AdAction& onSuccess) {
    untilShown.End();
    ++DataController::Data().adsFullRewardCount;
    ++DataController::Data().totalAdsFullWatched;
    DataController::SaveData(true);
    CallIfGiven(onSuccess);
}

void AdsController::BeginAd() {
    isAdRunning = true;
    *TimeManager::pauseGameTimestamp = TimeManager::UnixTimeNow();
    AudioManager::ForceMuteAll();
}

AdAction AdsController::MakeEndCallback(AdAction action, AdAction afterwards) {
    return IfAlive(this, [this, action, afterwards] {
        // The state is reset and the sound restored before the action runs, so the action may
        // start another ad, whose flag and muting then stay in place.
        isAdRunning = false;
        // Otherwise an interstitial that never reached the screen would be counted when a later
        // ad, such as a video, is shown.
        untilShown.End();
        AudioManager::RestoreVolume();
        if (action) TryOrLog("AdsController", action);
        CallIfGiven(afterwards);
    });
}

void AdsController::ForceUpdateSafeAreas() {
    Routines::DelayInvoke([] { Screen::onResized->Invoke(); }, 2);
}

// --- Time of the next interstitial ---

std::int64_t AdsController::GetLastAdsFullWatchedTimestamp() {
    // Without a stored time, the current time is used, so the first interstitial is a full
    // cooldown away.
    return Preferences::GetInt(lastInterstitialKey, TimeManager::UnixTimeNow());
}

// Time spent outside the game does not count towards the next interstitial, and none is shown right after the player comes back.
void AdsController::OnPause(bool paused) {
    // Only the seconds already waited are carried over the pause. With a last time of 1000 and a
    // pause at 1060, waited is 60; on return at 5000, the stored time becomes 4940. The reward
    // rule then makes sure that at least cooldownAfterAdsReward remains.
    if (paused) {
        waited = TimeManager::UnixTimeNow() - GetLastAdsFullWatchedTimestamp();
        return;
    }
    Preferences::SetInt(lastInterstitialKey, TimeManager::UnixTimeNow() - waited);
    SetAdsFullTimeStampAfterWatchingAdsReward();
}

void AdsController::SetAdsFullTimeStampAfterWatchingAdsFull() { Preferences::SetInt(lastInterstitialKey, TimeManager::UnixTimeNow()); }

// Moves the due time back only if needed, never forward to an earlier time. With a cooldown of
// 180, cooldownAfterAdsReward of 60 and a last time of 1000, a reward at 1150 moves the due time
// from 1180 to 1210 and stores 1030. A reward at 1050 changes nothing.
void AdsController::SetAdsFullTimeStampAfterWatchingAdsReward() {
    const AdsFullCondition rules = PlayerClassifyController::GetAdsFullCondition();
    const std::int64_t due =
        std::max(GetLastAdsFullWatchedTimestamp() + rules.adsCooldown, TimeManager::UnixTimeNow() + rules.cooldownAfterAdsReward);
    Preferences::SetInt(lastInterstitialKey, due - rules.adsCooldown);
}
