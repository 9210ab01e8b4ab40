#include "game/save/player/DataWrapperInfo.h"

#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/OnlineServices.h"
#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperReward.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
struct State {
    int maxEnergy = 1000;
    int maxInventory = DataWrapperInfo::smallestInventory;
    int maxFood = 2;
    int energyCoolDown = 0;
    std::shared_ptr<MapState> currentMap;
};
PerRun<State> state;

void RaiseLevel(GameData& data, int expNeed) {
    OnlineServices& online = Service<OnlineServices>::Get();
    online.TrackLevelComplete();
    data.exp -= expNeed;
    const int level = ++data.level;
    DataWrapperReward::AddPending({ConfigWrapperLevel::GetLevelData(level)->rewards, std::string(DataWrapperInfo::levelUpSource)});
    if (level > 4) {
        DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::dragRecipe);
        DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::dragFood);
    }
    MessageManager::SendMessage({QenMessageType::OnLevelUp});
    DataWrapperQuest::UnlockNewQuests();
    online.OnLevelUp(level);
}
}

int DataWrapperInfo::Level() { return DataController::Data().level; }
int DataWrapperInfo::Exp() { return DataController::Data().exp; }

void DataWrapperInfo::AddExp(int amount) {
    GameData& data = DataController::Data();
    data.exp += amount;
    if (const auto level = ConfigWrapperLevel::GetLevelData(data.level); level && data.exp >= level->expNeed)
        RaiseLevel(data, level->expNeed);
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, Constants::ID::EXP_ID, amount});
    MessageManager::SendMessage({QenMessageType::OnDataChange});
}

int& DataWrapperInfo::MaxEnergy() { return state->maxEnergy; }
int& DataWrapperInfo::MaxInventory() { return state->maxInventory; }
int& DataWrapperInfo::MaxFood() { return state->maxFood; }
int& DataWrapperInfo::EnergyCoolDown() { return state->energyCoolDown; }

MapState& DataWrapperInfo::CurrentMap() {
    if (!state->currentMap) throw WrongValueError("no island is being played");
    return *state->currentMap;
}
void DataWrapperInfo::SetCurrentMap(std::shared_ptr<MapState> map) { state->currentMap = std::move(map); }
bool DataWrapperInfo::IsAtHome() { return state->currentMap && state->currentMap->id == Constants::HOME_ISLAND; }

std::int64_t DataWrapperInfo::FirstDayTimeStamp() { return DataController::Data().firstDayTimeStamp; }
int& DataWrapperInfo::TotalPlayTime() { return DataController::Data().totalPlayTime; }
std::vector<int>& DataWrapperInfo::GetAllDayPlayed() { return DataController::Data().dayPlayed; }
int DataWrapperInfo::DayNumber(std::int64_t unixTime) {
    const auto date = Utils::DateOf(unixTime);
    return int(date.year()) * 10000 + int(unsigned(date.month())) * 100 + int(unsigned(date.day()));
}
