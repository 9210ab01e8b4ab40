/*
 * Opens the island map once a certain quest is completed and otherwise shows a notice. Completed
 * quests arrive as messages, which refresh the lock and, for the final quest of one island, spawn
 * a hint on this button. The hint's id is kept until the next successful click, which points to
 * the home island and marks the hint as completed.
 */
#include "game/hud/MapButton.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/scenes/SceneController.h"
#include "game/travel/MapUIPopup.h"
#include "runtime/base/Random.h"

REGISTER(MapButton)

namespace {
constexpr std::string_view questOfSideIslands = "qs_daophu1";
constexpr int firstSideIsland = 2;
constexpr int firstUnnamedHint = 1000;
}

void MapButton::OnCreated() {
    const auto quest = ConfigWrapperQuest::GetQuestData(questOfSideIslands);
    // The lock depends on the first predecessor of the side island quest, so the map opens one
    // step before that quest is done.
    sideMapUnlockQuest = quest && !quest->previous.empty() ? quest->previous.front() : "";
    lock->SetActive(IsLocked());
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

bool MapButton::IsLocked() const { return !DataWrapperQuest::IsQuestCompleted(sideMapUnlockQuest); }

void MapButton::HandleMessage(const Message& message) {
    lock->SetActive(IsLocked());
    const auto island = ConfigWrapperMap::GetMapDataById(firstSideIsland);
    // The first message argument is the id of the completed quest. The lock is refreshed for every
    // quest, the hint is for this one alone.
    if (island && message.Get<std::string>(0) == island->finalQuest) DelayInvoke([this] { PointHome(); }, 0.5);
}

void MapButton::PointHome() {
    // Random ids start at 1000, which keeps them apart from the smaller ids of named hints.
    homeHint = int(Random::Below(firstUnnamedHint, std::numeric_limits<int>::max()));
    PassiveTutorialObject::Spawn(*homeHint, Object());
}

void MapButton::OnClickMapIcon() {
    if (IsLocked()) return Notify::Instance()->Show(GameUtils::GetTranslateText("noti_btn_map"), 3);
    MapUIPopup::Instance()->Show();
    // The flag limits this to the first opening after it was unset.
    if (!PlayerPrefController::isLogUserProperties) {
        VyrController::Instance()->SetUserProperties(SceneController::Instance().ActiveSceneName());
        PlayerPrefController::isLogUserProperties = 1;
    }
    if (!homeHint) return;
    MapUIPopup::Instance()->PointToIsland(Constants::HOME_ISLAND);
    // The exchange empties homeHint, so later clicks open the map without pointing home.
    DataWrapperTutorialDialog::CompletePassiveTutorial(*std::exchange(homeHint, std::nullopt));
}
