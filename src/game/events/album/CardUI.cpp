#include "game/events/album/CardUI.h"

#include "game/events/album/CardCollection.h"
#include "game/save/GameUtils.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Strings.h"

REGISTER(CardUI)

void CardUI::Setup(const CardConfig& card) {
    config = card;
    const int count = CardCollection::GetCardCount(card.id);
    newTag->SetActive(CardCollection::IsNewCard(card.id));
    quantityBG->SetActive(count >= 2);
    quantityText->SetText(Format("+ {0}", {std::to_string(count - 1)}));
    Draw(count > 0);
    if (count > 0) CardCollection::SetTagNew(card.id, false);
}

void CardUI::SetupFound(const CardConfig& card, bool isNew) {
    config = card;
    newTag->SetActive(isNew);
    quantityBG->SetActive(false);
    Draw(true);
}

void CardUI::Draw(bool isOwned) {
    constexpr Color imprint{1, 1, 1, 0.32f}, full{1, 1, 1, 1};
    const std::string tier = std::to_string(config.tier);
    frame->SetSprite(isOwned ? "Album/frame_" + tier : "Album/frame_missing");
    cardImage->SetGrey(!isOwned);
    cardImage->SetColor(isOwned ? full : imprint);
    cardName->SetText(GameUtils::GetTranslateText("name_" + config.id));
    for (std::size_t i = 0; i < stars.size(); ++i) stars[i]->SetActive(int(i) < config.tier);
    SpriteController::ShowIcon(cardImage, config.id);
}
