#include "game/save/offers/PlayerClassifyController.h"

#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"

static const ManagerRegistration<PlayerClassifyController> registration("PlayerClassifyController");
static PerRun<PlayerClassifyData> playerClassifyData;

void PlayerClassifyController::Initialize() {
    *playerClassifyData = RemoteSettings::GetPlayerClassifyData<PlayerClassifyData>();
    playerClassifyData->adsSettingsCollection = RemoteSettings::GetAdRewardSettings<AdsSettings>();
    playerClassifyData->adsFullConditions = RemoteSettings::GetAdFullSettings<AdsFullCondition>();
}

// Returns how many of the ascending limits are lower than `value`.
template<class Limits> static int Passed(const Limits& limits, float value) {
    int passed = int(std::size(limits));
    while (passed > 0 && !(value > float(limits[std::size_t(passed - 1)]))) --passed;
    return passed;
}

int PlayerClassifyController::GetPlayerClassifyLevel() {
    const float paid = DataWrapperIAP::GetTotalIAPBought();
    if (paid > 0) return 3 + Passed(playerClassifyData->moneyThresholds, paid);
    return std::min(2, Passed(playerClassifyData->levelThresholds, float(DataWrapperInfo::Level())));
}

std::string PlayerClassifyController::GetNewPlayerClassifyLevel() {
    static constexpr std::array milestones{"q1_01", "q5_11", "q6_11", "q7_09", "q8_09", "q9_06", "q11_10", "q15_10"};
    static constexpr std::array minutesPerAdvertisement{0, 2, 5, 10, 15, 20, 30, 60};
    static constexpr std::array minutesPerMoney{0, 5, 10, 30, 60, 90, 120, 150};

    const float minutes = float(DataWrapperInfo::TotalPlayTime());
    const int watched = DataController::Data().totalAdsRewardWatched;
    char kind = '0';
    int position = 0;
    if (DataWrapperIAP::HasBoughtIAP()) {
        kind = '2';
        position = Passed(minutesPerMoney, minutes / DataWrapperIAP::GetTotalIAPBought());
    } else if (watched < 1) {
        position = int(milestones.size());
        while (position > 0 && !DataWrapperQuest::IsQuestCompleted(milestones[std::size_t(position - 1)])) --position;
    } else {
        kind = '1';
        position = Passed(minutesPerAdvertisement, minutes / float(watched));
    }
    if (position == 0) kind = '0';
    return std::string("t") + kind + "_" + std::to_string(position);
}

AdsSettings PlayerClassifyController::GetAdsSettings() { return OfPlayer(playerClassifyData->adsSettingsCollection); }
AdsFullCondition PlayerClassifyController::GetAdsFullCondition() { return OfPlayer(playerClassifyData->adsFullConditions); }
