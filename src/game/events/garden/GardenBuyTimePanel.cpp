#include "game/events/garden/GardenBuyTimePanel.h"

#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/core/Constants.h"
#include "game/events/garden/GardenRun.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"

REGISTER(GardenBuyTimePanel)

void GardenBuyTimePanel::Show(int eventId) {
    const auto config = ConfigWrapperEventGarden::GetEventConfig(eventId);
    textPrice->Show(Constants::ID::GEM_ID, config->restartTimePrice);
    textDes->SetKey("garden_event_buy_time", {std::to_string(GardenRun::Days(config->restartDuration))});
    picture->SetSprite("Garden_" + std::to_string(eventId) + ".png");
    Open();
}

void GardenBuyTimePanel::OnClickBuy() {
    const auto run = GardenRun::Unfinished();
    if (!run) return OnClickClose();
    if (DataWrapperItem::Gem() < ConfigWrapperEventGarden::GetEventConfig(run->id)->restartTimePrice) return OpenGemOffers();
    GardenRun::Restart();
    OnClickClose();
}
