// VyrController's exchange of game data with the backend: sends statistics, and installs a save pushed by support.
#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/online/cloud/ForeignSave.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Digest.h"
#include "runtime/base/Worker.h"

// Digest of the pushed save that was installed, so that it is not installed again while the backend still returns it.
static constexpr std::string_view installedDigestKey = "receive_data_digest";

void VyrController::SetUserData() {
    const GameData& data = DataController::Data();
    // Without a signed-in user an empty CloudUser takes its place, so the statistics are still
    // sent, with default values for the id and email.
    const CloudUser user = FirebaseServiceController::Instance()->User().value_or(CloudUser());
    // ToJson returns text, so the purchase totals are parsed again; otherwise they would be nested
    // as one quoted string and not as JSON.
    const Json statistics = Json::Object{{"level", data.level},
                                         {"energy", DataWrapperItem::Energy()},
                                         {"gem", DataWrapperItem::Gem()},
                                         {"user_type", GetUserType()},
                                         {"new_user_type", PlayerClassifyController::GetNewPlayerClassifyLevel()},
                                         {"total_ads_reward", data.totalAdsRewardWatched},
                                         {"total_ads_full", data.totalAdsFullWatched},
                                         {"total_play_time", data.totalPlayTime},
                                         {"total_iap", Json::Parse(ToJson(DataWrapperIAP::GetTotalIAPBought()))},
                                         {"total_earn_gem", data.totalEarnGem},
                                         {"total_earn_energy", data.totalEarnEnergy},
                                         {"total_spend_gem", data.totalSpendGem},
                                         {"total_spend_energy", data.totalSpendEnergy},
                                         {"firebaseId", user.id},
                                         {"name", PlayerPrefController::PlayerName.Get()},
                                         {"facebookId", PlayerPrefController::FBUserID.Get()},
                                         {"email", user.email}};
    VyrUser::SetCustomData(statistics.ToText());
}

// Sends the statistics when the game is paused, not when it resumes. The data must be loaded
// first, because SetUserData reads it. TryOrLog keeps a failed report from disturbing the pause.
void VyrController::OnPause(bool paused) {
    if (paused && DataController::IsLoaded()) TryOrLog("Vyr Set Data Error", [this] { SetUserData(); });
}

// An answer that is not a JSON object ends the check without touching the stored digest, so a bad
// answer is not mistaken for an empty property.
void VyrController::CheckReceiveData() {
    VyrUser::GetProperties({PropertyPreset::receiveData}, [this](const std::string& answer) {
        const Json profile = Json::TryParse(answer).value_or(Json());
        if (!profile.IsObject()) return;
        const Json& value = profile["receiveData"];
        // The property may arrive as a nested object or as text; both are brought to text, which
        // ReplaceData hashes and reads.
        const std::string text = value.IsObject() ? value.ToText() : value.AsText();
        // An empty property means that no save is being pushed. Forgetting the digest allows the
        // same save to be pushed and installed again later.
        if (text.empty() || text == "{}") Preferences::Delete(installedDigestKey);
        else StartRoutine(ReplaceData(text));
    });
}

// Takes the text by value because the routine outlives the callback that starts it. It waits until
// the home island is the active scene, looking twice a second, before it replaces anything.
Routine VyrController::ReplaceData(std::string pushedSave) {
    while (TimeManager::Instance().activeSceneName() != Constants::SceneName::GetMapName(Constants::HOME_ISLAND)) co_await RealSeconds(0.5);
    // If this digest is already stored, the installation is skipped and the routine goes straight
    // to clearing the property.
    const std::string digest = Sha256Hex(pushedSave);
    if (Preferences::GetText(installedDigestKey) != digest) {
        const std::shared_ptr<GameData> data = ForeignSave::Read(pushedSave);
        if (!data) co_return LogError("[VyrController] The pushed save is invalid.");
        // Keeps the islands that the pushed save does not contain. All islands are loaded first, so that a damaged
        // file is not mistaken for a new island.
        DataController::LoadAllMap();
        // The state in memory is preferred to the stored file. Passing it through JSON gives the
        // pushed save its own MapState, which shares nothing with the one in use.
        for (const int id : ForeignSave::MissingMaps(*data)) {
            const Record<MapState> inMemory = DataWrapperMap::GetMapById(id);
            data->maps.push_back(FromJson<std::shared_ptr<MapState>>(inMemory ? ToJson(*inMemory) : DataController::GetMapDataJSON(id)));
        }
        ForeignSave::Install(data);
        // Stored after the installation, so a save whose installation throws is not taken for
        // installed, and before the property is cleared, so a failed clearing does not lead to a
        // second installation.
        Preferences::SetText(installedDigestKey, digest);
        Preferences::Save();
        Worker::Finish();
    }
    // Clears the pushed save on the backend. An invalid save returns earlier and leaves the
    // property set.
    SetUserProperties(PropertyPreset::receiveData, "");
}
