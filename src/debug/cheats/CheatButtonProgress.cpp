#include "debug/cheats/CheatButton.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/quests/main/QuestListener.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/settings/SettingPanel.h"
#include "runtime/base/Text.h"

namespace {
// The characters that have joined a player who is above this level.
constexpr std::pair<CharacterName, int> characterUnlockLevel[] = {
    {CharacterName::Sandra, 4}, {CharacterName::Grayson, 15}, {CharacterName::August, 18},
    {CharacterName::Zach, 18},  {CharacterName::Edwin, 20},   {CharacterName::Nylah, 40},
};

void DropActiveQuests() {
    for (const auto& quest : std::exchange(DataWrapperInfo::CurrentMap().questStates, {}))
        if (const auto listener = QuestListener::Find(quest->id)) listener->Unsubscribe();
    QuestPanel::Instance()->RecycleAllElements();
}

void ForgetAllQuests(GameData& data) {
    data.questsCompleted.clear();
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        for (const std::string& tutorial : quest->tutorialId) std::erase(data.tutorials, tutorial);
        if (!quest->dialogId.empty()) std::erase(data.dialogs, quest->dialogId);
    }
}

void MarkQuestsDoneBelow(GameData& data, int level) {
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        if (quest->unlockLevel >= level) continue;
        if (!quest->dialogId.empty()) data.dialogs.push_back(quest->dialogId);
        data.tutorials.insert(data.tutorials.end(), quest->tutorialId.begin(), quest->tutorialId.end());
        data.questsCompleted.push_back(quest->id);
    }
}

bool IsIsland(std::int64_t id) {
    return std::ranges::any_of(ConfigWrapperMap::GetAllMapDatas(), [&](const auto& map) { return map->mapId == id; });
}

void ForgetQuestsOfIsland(GameData& data, int island) {
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        if (quest->mapId != island) continue;
        std::erase(data.questsCompleted, quest->id);
        if (const auto seen = std::ranges::find(data.dialogs, quest->dialogId); seen != data.dialogs.end()) data.dialogs.erase(seen);
    }
    std::erase_if(data.sideQuestStates, [&](const auto& run) { return run->mapId == island; });
    DataWrapperQuest::ReadCompletedQuests();
    DataWrapperQuest::LoadSideQuestsDict();
}
}

void CheatButton::OnClickGoQuest() {
    const int level = NumberIn(*inputFieldQuestLevel);
    if (level < 1 || level > ConfigWrapperLevel::GetMaxLevel()) throw WrongValueError("there is no level " + std::to_string(level));
    GameData& data = DataController::Data();
    DropActiveQuests();
    ForgetAllQuests(data);
    MarkQuestsDoneBelow(data, level);
    data.level = level;
    data.exp = 0;
    DataWrapperQuest::ReadCompletedQuests();
    DataWrapperQuest::UnlockNewQuests();
    QuestPanel::Instance()->SpawnAllQuestIcons(true);
    for (const auto& [character, unlockLevel] : characterUnlockLevel)
        if (unlockLevel < level) DataWrapperCharacter::UnlockCharacter(character);

    DataController::SaveData(true);
    MessageManager::SendMessage({QenMessageType::OnLevelUp});
    AnnounceChange();
    if (SettingPanel::HasInstance()) SettingPanel::Instance()->OnClickClose();
    Get<Popup>()->OnClickClose();
}

void CheatButton::OnClearMapData() {
    const auto written = ParseInt(Trim(inputFieldMapClear->GetText()));
    if (!written || *written == PlayerPrefController::CurrentMap || !IsIsland(*written)) return;
    const int island = int(*written);
    ForgetQuestsOfIsland(DataController::Data(), island);
    DataWrapperIAP::RenewSideQuestPack(island);
    std::erase_if(DataWrapperMap::GetAllMaps(), [&](const auto& map) { return map->id == island; });
    DataWrapperMap::SetMapInitTimeStamp(island, 0);
    DataController::SaveAllData();                                              // also deletes the file of the island
    if (island == Constants::HOME_ISLAND) DataController::LoadMapData(island);  // the buildings at home are needed on every island
}

void CheatButton::DisableTutSplash() {
    PlayerPrefController::SkipTutorial = true;
    std::vector<std::string>& tutorials = DataController::Data().tutorials;
    if (!Contains(tutorials, Constants::SpecialID::TUTORIAL_FIRST_PLAY)) tutorials.emplace_back(Constants::SpecialID::TUTORIAL_FIRST_PLAY);
    DataController::SaveData(true);
}

void CheatButton::EnableTut() { PlayerPrefController::SkipTutorial = false; }

void CheatButton::OnClickClearTut() {
    std::erase_if(DataController::Data().tutorials,
                  [](const std::string& tutorial) { return tutorial != Constants::SpecialID::TUTORIAL_FIRST_PLAY; });
    DataController::SaveData(true);
}
