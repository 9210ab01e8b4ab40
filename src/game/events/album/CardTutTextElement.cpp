#include "game/events/album/CardTutTextElement.h"

#include "game/events/album/CardConfigController.h"
#include "runtime/base/Strings.h"

REGISTER(CardTutTextElement)

void CardTutTextElement::OnEnabled() {
    text->SetText(Format("x{0}", {std::to_string(CardConfigController::Instance().GetCardPack(packId).quantity)}));
}
