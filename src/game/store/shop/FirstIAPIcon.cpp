#include "game/store/shop/FirstIAPIcon.h"

#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/shop/PopupFirstIAP.h"

REGISTER(FirstIAPIcon)

void FirstIAPIcon::OnCreated() {
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    MessageManager::AddSubscriber(QenMessageType::OnBuyIAP, this);
    Refresh();
    PopupFirstIAP::ShowIfPostponed();
}

void FirstIAPIcon::Refresh() {
    GameData& data = DataController::Data();
    const bool isOffered = !data.hasFirstIAPBoost && DataWrapperQuest::IsQuestCompleted(UNLOCK_QUEST);
    data.firstIAPActive |= isOffered;
    icon->SetActive(isOffered);
}

void FirstIAPIcon::OnClick() {
    PopupFirstIAP::Show(IfAlive(this, [this] { onCloseFirstIAPPopup(); }));
    onClick();
}
