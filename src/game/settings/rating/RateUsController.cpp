/*
 * Loads the quest list again each time it is enabled, and compares the first argument of every
 * quest completion with it. A match goes to SettingPanel::ShowOutsidePanel, which decides whether
 * to ask.
 */
#include "game/settings/rating/RateUsController.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/settings/SettingPanel.h"

REGISTER(RateUsController)

void RateUsController::OnEnabled() {
    data = RemoteSettings::ConvertRateConfig();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnCompleteQuest, this);
}

void RateUsController::HandleMessage(const Message& message) {
    for (const std::string& quest : data)
        if (quest == message.Get<std::string>(0)) SettingPanel::ShowOutsidePanel(quest);
}
