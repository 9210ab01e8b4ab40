#include "game/events/album/CardThemeElement.h"

#include "game/events/album/CardCollection.h"
#include "game/events/album/CardConfigController.h"
#include "game/events/album/CardThemeUI.h"
#include "game/save/GameUtils.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(CardThemeElement)

void CardThemeElement::InitTheme(int theme) {
    index = theme;
    const auto& album = CardConfigController::Instance();
    const std::string collection = GameUtils::CapitalizeFirstLetter(album.CurrentCollection()), number = std::to_string(theme);
    SpriteController::ShowIcon(avatarImage, collection + "/theme_" + number);
    nameText->SetText(GameUtils::GetTranslateText("name_" + collection + "_theme_" + number));

    const int owned = CardCollection::GetUniqueCardByTheme(theme), total = int(album.GetCardsByTheme(theme).size());
    checkmark->SetActive(owned == total);
    progressBar->Object().SetActive(owned != total);
    progressBar->Show(float(owned) / float(std::max(total, 1)), std::to_string(owned) + "/" + std::to_string(total));
    if (const CountObject reward = album.GetThemeReward(theme)) {
        SpriteController::ShowIcon(rewardImage, reward.id);
        rewardText->SetText(std::to_string(reward.count));
    }
    CheckNotiActive();
}

void CardThemeElement::CheckNotiActive() { newBadge->SetActive(HasNewCard(index)); }

bool CardThemeElement::HasNewCard(int theme) {
    return std::ranges::any_of(CardConfigController::Instance().GetCardsByTheme(theme),
                               [](const CardConfig& card) { return CardCollection::IsNewCard(card.id); });
}

void CardThemeElement::OnClickShowCard() { CardThemeUI::Instance()->ShowCollection(index); }
