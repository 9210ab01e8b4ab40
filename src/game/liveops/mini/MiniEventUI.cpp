#include "game/liveops/mini/MiniEventUI.h"

#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/Utils.h"
#include "game/save/GameUtils.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(MiniEventUI)

std::string MiniEventUI::Discount(std::string_view event) {
    const float rate = ConfigWrapperMiniEvent::GetMiniEventConfig(event)->rate;
    if (rate > 1) return "x" + std::to_string(int(rate));
    const float percent = (1 - rate) * 100;
    return "-" + std::to_string(int(std::nearbyint(percent))) + "%";
}

int MiniEventUI::RestartPrice(std::string_view event) {
    const auto config = ConfigWrapperMiniEvent::GetMiniEventConfig(event);
    const int needed = config->restartAdsCount, watched = std::min(DataWrapperMiniEvent::GetAdsWatched(event), needed);
    const float left = needed > 0 ? 1 - float(watched) / float(needed) : 1;
    const float price = left * float(config->restartPrice);
    return int(std::ceil(price));
}

Handle<Popup> MiniEventUI::Show(const std::string& shownEvent) {
    event = shownEvent;
    Open();
    AudioManager::PlaySfx(appearClip);
    picture->SetSprite("Events/" + event);
    textTitle->SetKey(event + "_title");
    textDes->SetKey(event + "_des");
    textSale->SetText(Discount(event));
    const auto example = std::ranges::find(examples, event, &MiniEventExample::id);
    if (example != examples.end()) ShowExample(*example);
    // "ads_minievent_energy", "ads_minievent_craft_b_04"
    buttonWatchAds->adsName = "ads_minievent_" + event.substr(event.find('_') + 1);
    buttonWatchAds->CheckStatus();
    textRestartDes->SetKey("mini_event_restart", {std::to_string(ConfigWrapperMiniEvent::GetMiniEventConfig(event)->restartDuration)});
    CountDown();
    UpdateRestartPanel();
    return this;
}

void MiniEventUI::ShowExample(const MiniEventExample& example) {
    const float rate = ConfigWrapperMiniEvent::GetMiniEventConfig(event)->rate;
    const auto reduced = [rate](int full) {
        const float rest = rate * float(full);
        return int(std::ceil(rest));
    };
    ground->SetColor(example.ground);
    SpriteController::ShowIcon(exampleIcon, example.itemId);
    if (example.price > 0) {
        textBefore->SetText(std::to_string(example.price));
        textAfterSale->SetText(std::to_string(reduced(example.price)));
    } else {
        const int seconds = ConfigWrapperItem::GetCraftableItem(example.itemId)->craftTime * 60;
        textBefore->SetText(Utils::FormatTimeSecond(seconds));
        textAfterSale->SetText(Utils::FormatTimeSecond(reduced(seconds)));
    }
}

void MiniEventUI::CountDown() {
    const std::int64_t total = std::int64_t(ConfigWrapperMiniEvent::GetMiniEventConfig(event)->duration) * 60;
    clock->CountDownTo(DataWrapperMiniEvent::GetStartTime() + total, total, [this] { UpdateRestartPanel(); });
}

void MiniEventUI::UpdateRestartPanel() {
    const int needed = ConfigWrapperMiniEvent::GetMiniEventConfig(event)->restartAdsCount;
    const bool canRestart = DataWrapperMiniEvent::IsEventWaitingToRestart(event);
    panelRestart->SetActive(canRestart);
    btnConfirm->SetActive(!canRestart);
    btnCloseBackground->SetInteractable(!canRestart);
    textAdsWatched->SetText(std::to_string(DataWrapperMiniEvent::GetAdsWatched(event)) + "/" + std::to_string(needed));
    buttonWatchAds->Object().SetActive(needed > 0);
    buttonBuy->Show(Constants::ID::GEM_ID, RestartPrice(event));
}

// When the ad ends, the event may have been restarted already, or another event may have started.
void MiniEventUI::OnCompleteWatchAds() {
    if (!DataWrapperMiniEvent::IsEventWaitingToRestart(event)) return UpdateRestartPanel();
    DataWrapperMiniEvent::AddAdsWatched(event);
    if (DataWrapperMiniEvent::GetAdsWatched(event) >= ConfigWrapperMiniEvent::GetMiniEventConfig(event)->restartAdsCount) RestartEvent();
    else UpdateRestartPanel();
}

void MiniEventUI::OnClickBuy() {
    const int price = RestartPrice(event);
    if (!DataWrapperMiniEvent::IsEventWaitingToRestart(event)) return UpdateRestartPanel();
    if (DataWrapperItem::GetItem(Constants::ID::GEM_ID) < price) return OpenGemOffers();
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "restart_" + event, price);
    RestartEvent();
}

void MiniEventUI::RestartEvent() {
    DataWrapperMiniEvent::RestartEvent(event);
    CountDown();
    UpdateRestartPanel();
}
