#include "game/buildmenu/NotiController.h"

#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Preferences.h"

REGISTER(NotiController)

namespace {
constexpr int markedNew = 1, markedSeen = 2;
constexpr QenMessageType newsMessages[] = {QenMessageType::OnLevelUp, QenMessageType::OnDecorToStorage, QenMessageType::OnShowTab};

std::string TabKey(int tab) { return "buildingUI_noti_active" + std::to_string(tab); }

std::string CardKey(NotiController::TabBuilding tab, std::string_view id) {
    return (tab == BuildMenu::Building ? "buildingUI_" : tab == BuildMenu::Animal ? "animal_noti_" : "decor_noti_") + std::string(id);
}

// The keys of a tab's cards that are unlocked at a level; a building's key once for each of its levels.
std::vector<std::string> CardKeys(NotiController::TabBuilding tab, int level = std::numeric_limits<int>::max()) {
    std::vector<std::string> keys;
    const auto add = [&](const auto& record) {
        if (record->unlockLevel <= level) keys.push_back(CardKey(tab, record->id));
    };
    if (tab == BuildMenu::Building) std::ranges::for_each(ConfigWrapperBuilding::GetAllBuildings(), add);
    if (tab == BuildMenu::Animal) std::ranges::for_each(ConfigWrapperAnimal::GetAllAnimals(), add);
    if (tab == BuildMenu::BuyDecor)
        for (const auto& decoration : ConfigWrapperDecoration::GetAllDecorationData())
            if (decoration->maxQuantity >= 1) add(decoration);
    return keys;
}
}

bool NotiController::HasNews(TabBuilding tab) { return Preferences::GetInt(TabKey(tab)) == markedNew; }
void NotiController::SetNotiBuilding(TabBuilding tab, bool isActive) { Preferences::SetInt(TabKey(tab), isActive); }
bool NotiController::IsNew(TabBuilding tab, std::string_view cardId) { return Preferences::GetInt(CardKey(tab, cardId)) == markedNew; }

void NotiController::CheckNotiActive() {
    bool any = false;
    for (int tab = 0; tab < BuildMenu::TabCount; ++tab) any |= HasNews(TabBuilding(tab));
    buildingUINoti->SetActive(any && DataWrapperInfo::IsAtHome());
}

void NotiController::OnRegistration() {
    constexpr std::string_view resetKey = "reset_noti_1.9.5";
    if (!Preferences::GetText(resetKey).empty()) return;
    Preferences::SetText(resetKey, "done");
    for (int tab = 0; tab < BuildMenu::TabCount; ++tab) SetNotiBuilding(TabBuilding(tab), false);
}

void NotiController::OnCreated() {
    Register(this);
    questSuggestLogin = RemoteSettings::QuestSuggestLogin();
    if (!questSuggestLogin.empty() && !FirebaseServiceController::Instance()->User())
        MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

void NotiController::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnCompleteQuest) {
        if (message.Get<std::string>(0) == questSuggestLogin) MessageManager::RemoveSubscriber(message.type, this);
        return;
    }
    if (message.type == QenMessageType::OnShowTab) MarkSeen(TabBuilding(message.Get<int>(0)));
    else if (message.type == QenMessageType::OnDecorToStorage) SetNotiBuilding(BuildMenu::DecorStorage, true);
    else
        for (const TabBuilding tab : {BuildMenu::Building, BuildMenu::BuyDecor, BuildMenu::Animal}) AnnounceUnlocked(tab);
    CheckNotiActive();
}

// A building counts as new if its key is missing, any other card if its value is 0.
void NotiController::AnnounceUnlocked(TabBuilding tab) {
    for (const std::string& key : CardKeys(tab, DataWrapperInfo::Level())) {
        if (tab == BuildMenu::Building ? Preferences::Has(key) : Preferences::GetInt(key) != 0) continue;
        Preferences::SetInt(key, markedNew);
        SetNotiBuilding(tab, true);
    }
}

void NotiController::MarkSeen(TabBuilding tab) {
    if (tab == BuildMenu::BuyMaterial || tab == BuildMenu::Ticket) return;
    for (const std::string& key : CardKeys(tab))
        if (Preferences::GetInt(key) == markedNew) Preferences::SetInt(key, tab == BuildMenu::Building ? 0 : markedSeen);
    if (HasNews(tab)) Preferences::SetInt(TabKey(tab), tab == BuildMenu::Energy ? markedSeen : 0);
}

void NotiController::OnEnabled() {
    for (const QenMessageType type : newsMessages) MessageManager::SubscribeWhileEnabled(type, this);
    CheckNotiActive();
}
