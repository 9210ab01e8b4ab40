#include "game/events/album/FinishSetUI.h"

#include "game/events/album/CardConfigController.h"
#include "game/save/GameUtils.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(FinishSetUI)

void FinishSetUI::Show(int theme, const RewardBatch& reward) {
    QueueShow({reward->items, {reward}, {}}, [theme](FinishSetUI& popup) { popup.Fill(theme); });
}

void FinishSetUI::Fill(int theme) {
    const std::string collection = GameUtils::CapitalizeFirstLetter(CardConfigController::Instance().CurrentCollection());
    SpriteController::ShowIcon(themeImage, collection + "/theme_" + std::to_string(theme));
    nameText->SetText(GameUtils::GetTranslateText("name_" + collection + "_theme_" + std::to_string(theme)));
    if (!Items().empty()) {
        SpriteController::ShowIcon(rewardItem, Items().front().id);
        rewardText->SetText("x" + std::to_string(Items().front().count));
    }
    continueText->SetActive(false);
    DelayInvoke([this] { continueText->SetActive(true); }, 1);
}
