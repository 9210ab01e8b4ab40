#include "game/events/garden/GardenEventPanel.h"

#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/events/garden/GardenEventIcon.h"
#include "game/events/garden/GardenHolder.h"
#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/rewards/QueuePopup.h"
#include "game/rewards/RewardElement.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/story/DialogController.h"
#include "game/story/NewsQueue.h"
#include "game/travel/MapUIPopup.h"

REGISTER(GardenEventPanel)

namespace {
constexpr float cameraFlight = 1;
constexpr double secondsBeforeDialog = 1;  // seconds between placing an object and the dialog about it
}

Handle<Popup> GardenEventPanel::Show() {
    if (const auto active = GardenRun::Active()) gardenEventState = active;
    if (!gardenEventState || gardenEventState->id == 0) return {};
    config = ConfigWrapperEventGarden::GetEventConfig(gardenEventState->id);
    if (!config) {
        LogError("No Event Config of " + std::to_string(gardenEventState->id));
        return {};
    }
    return ShowPage(GardenRun::PageOf(*gardenEventState));
}

static const ResultPopup ofGardens("garden", {.task = [](const EndedEvent&) { return std::string("garden_event_panel"); },
                                              .open =
                                                  [](const EndedEvent& event) {
                                                      const auto over =
                                                          std::make_shared<GardenEventState>(FromJson<GardenEventState>(event.details));
                                                      return GardenEventPanel::Instance()->ShowOver(over);
                                                  },
                                              .showsPrizes = true,
                                              .isShownAlone = true});

Handle<Popup> GardenEventPanel::ShowOver(const GardenRun::State& over) {
    gardenEventState = over;
    config = ConfigWrapperEventGarden::GetEventConfig(over->id);
    return config ? ShowPage(GardenRun::Page::End) : Handle<Popup>();
}

Handle<Popup> GardenEventPanel::ShowPage(GardenRun::Page page) {
    *hasShownEnd |= page != GardenRun::Page::Main;
    Open();
    ApplyGardenLook();
    pages->ChangeToIndex(int(page));
    clock->Object().SetActive(page == GardenRun::Page::Main);
    if (page == GardenRun::Page::Main) ShowMain();
    else ShowEarnedRewards();
    if (page == GardenRun::Page::FinalReward) ShowFinalReward();
    if (page == GardenRun::Page::BuyTime) ShowOfferOfTime();
    if (page == GardenRun::Page::End) ShowEnd();
    return this;
}

void GardenEventPanel::ApplyGardenLook() const {
    const std::string id = std::to_string(config->id);
    popupGiftInfo->Object().SetActive(false);
    for (const auto& name : textsEventName) name->SetKey("name_garden_" + id);
    for (const auto& ground : grounds) ground->SetSprite("Garden_" + id + ".png");
    for (const auto& picture : centrepieces) SpriteController::ShowIcon(picture, config->finalGardenObject + "_" + id);
    SpriteController::ShowIcon(iconPoint, std::string(Constants::ID::GARDEN_EVENT_ICON_PREFIX) + id);
}

// --- Objects on sale ---

void GardenEventPanel::ShowMain() {
    AudioManager::PlayMusic(musicClip);
    clock->CountDownTo(gardenEventState->endTimeStamp, config->duration, [this] { Show(); });
    textPoint->SetText(std::to_string(gardenEventState->currentPoint));
    ShowObjects();
    ShowBar();
}

void GardenEventPanel::ShowObjects() {
    constexpr float arrival = 0.25f;
    while (gardenElements.size() < config->garden.size()) gardenElements.push_back(Instantiate(element, &*elements)->Get<GardenElement>());
    std::size_t next = 0;
    for (std::size_t i = 0; i < gardenElements.size(); ++i) {
        gardenElements[i]->Object().SetActive(i < config->garden.size());
        if (i >= config->garden.size()) continue;
        const GardenObjectConfig& object = config->garden[i];
        gardenElements[i]->Setup(object, config->id, [this, object] { TryOut(object); });
        gardenElements[i]->Init(gardenEventState->currentPoint);
        if (next == 0 && gardenEventState->currentPoint >= object.price && !GardenRun::IsBought(object.id, config->id)) next = i;
    }
    StartRoutine(scroll->MakeElementVisible(&gardenElements[next]->Object(), arrival));
}

// Animates the bar by the points spent since it was last shown. Then opens the reward boxes that the bar has reached.
void GardenEventPanel::ShowBar() {
    constexpr float arrival = 0.25f, growth = 0.5f;
    const int spent = gardenEventState->pointSpent, last = config->mileStones.back().point;
    sliderProgress->Show(gardenEventState->PointSpentCache, last);
    ShowMilestones(gardenEventState->PointSpentCache);
    if (std::exchange(gardenEventState->PointSpentCache, spent) == spent) return ShowEarnedRewards();
    DelayInvoke([this, spent, last] { sliderProgress->MoveTo(spent, last, growth); }, arrival);
    DelayInvoke([this] { ShowEarnedRewards(); }, arrival + growth);
}

void GardenEventPanel::ShowMilestones(int spent) const {
    const float width = sliderProgress->Object().Size().x;
    for (std::size_t i = 0; i < iconsRewardBox.size() && i < config->mileStones.size(); ++i) {
        const bool isOpen = config->mileStones[i].point <= spent && Contains(gardenEventState->rewardsClaimed, int(i));
        iconsRewardBox[i]->SetActive(!isOpen);
        iconsRewardBoxOpened[i]->SetActive(isOpen);
        iconsRewardBox[i]->Parent()->SetAnchoredPosition(
            {width * float(config->mileStones[i].point) / float(config->mileStones.back().point), 0});
    }
}

void GardenEventPanel::ShowEarnedRewards() {
    hasGivenReward |= !earned.empty();
    for (const RewardBatch& batch : std::exchange(earned, {}))
        RewardPanel::ShowPending(batch, [] {
            if (GardenHolder::HasInstance()) GardenHolder::Instance()->ShowCurrentVersions();
        });
    ShowMilestones(gardenEventState->pointSpent);
}

void GardenEventPanel::OnClickShowReward(int milestone) {
    popupGiftInfo->ShowAt(*iconsRewardBox.at(std::size_t(milestone)), config->mileStones.at(std::size_t(milestone)).rewards);
}

// --- Trying out an object in the garden ---

Handle<GardenObjectHolder> GardenEventPanel::HolderOf(const std::string& gardenObject) {
    return MapManager::Instance()->Registry().GetById<GardenObjectHolder>(gardenObject);
}

void GardenEventPanel::TryOut(const GardenObjectConfig& object) {
    if (!DataWrapperInfo::IsAtHome()) return MapUIPopup::Instance()->PointToIsland(Constants::HOME_ISLAND);
    const auto holder = HolderOf(object.id);
    if (!holder) return;
    TemporaryClose();
    holder->OnStartBuilding(config->id, [this, object] { return Place(object); });
    MoveObjectUI& bar = *MoveObjectUI::Instance();
    bar.SetButtonYesActive(gardenEventState->currentPoint >= object.price);
    bar.SubscribeNoCallBack(&GardenEventPanel::Reopen);
    holder->LookAt();
    UIHolder::Instance()->SetTouchBlocked(true);
    Routines::SceneHolder().DelayInvoke([] { UIHolder::Instance()->SetTouchBlocked(false); }, cameraFlight);
}

// Reopens the panel, unless a tutorial has started in the meantime.
void GardenEventPanel::Reopen() {
    if (RunningTutorial::Any()) MapManager::Instance()->PlayMusic();
    else Instance()->Show();
}

bool GardenEventPanel::Place(const GardenObjectConfig& object) {
    const auto rewards = GardenRun::Buy(object.id);
    if (!rewards) return false;
    std::ranges::copy(*rewards, std::back_inserter(earned));
    AudioManager::PlaySfx(placeObjectClip);
    ReopenAfterDialog(object.dialogId);
    return true;
}

void GardenEventPanel::ReopenAfterDialog(const std::string& dialog) {
    GardenEventIcon::Instance()->LockClick = true;
    // Not called if the player leaves the island first.
    Routines::SceneHolder().DelayInvoke(
        [dialog] {
            DialogController::Instance()->Show(dialog);
            QueuePopup("show_garden_panel", [] {
                GardenEventIcon::Instance()->LockClick = false;
                return Instance()->Show();
            });
        },
        secondsBeforeDialog);
}

void GardenEventPanel::OnClickPreviewAll() {
    constexpr float overview = 10;
    if (!DataWrapperInfo::IsAtHome()) return MapUIPopup::Instance()->PointToIsland(Constants::HOME_ISLAND);
    GardenHolder& garden = *GardenHolder::Instance();
    TemporaryClose();
    MoveObjectUI& bar = *MoveObjectUI::Instance();
    bar.Show();
    bar.SetButtonYesActive(false);
    bar.SubscribeNoCallBack([] {
        if (!GardenHolder::HasInstance()) return;
        GardenHolder::Instance()->DeleteAll();
        Reopen();
    });
    garden.LoadAll(config->id);
    CameraController::Instance()->MoveTo(garden.Object().Position(), cameraFlight);
    CameraController::Instance()->Zoom(overview, cameraFlight);
}

// --- The final reward ---

void GardenEventPanel::ShowFinalReward() { RewardElement::Fill(*finalRewards, rewardCell, config->mileStones.back().rewards); }

void GardenEventPanel::OnClickClaimFinalReward() {
    const RewardBatch prize = GardenRun::ClaimFinalReward();
    if (!prize) return;
    hasGivenReward = true;
    TemporaryClose();
    RewardPanel::ShowPending(prize, [] { Instance()->PlaceFinalObject(); });
}

// The object already belongs to the player; this only lets them place it.
void GardenEventPanel::PlaceFinalObject() {
    const auto holder = DataWrapperInfo::IsAtHome() ? HolderOf(config->finalGardenObject) : Handle<GardenObjectHolder>();
    if (!holder) {
        Show();
        return;
    }
    const auto celebrate = [this] {
        AudioManager::PlaySfx(finalClip);
        ReopenAfterDialog(config->finalGardenObjectDialog);
    };
    holder->OnStartBuilding(config->id, [] { return true; });
    MoveObjectUI& bar = *MoveObjectUI::Instance();
    bar.SubscribeYesCallBack(celebrate);
    bar.SubscribeNoCallBack(celebrate);
    bar.SetButtonNoActive(false);
    holder->LookAt({0, -1});
}

// --- The end ---

void GardenEventPanel::ShowOfferOfTime() {
    textBuyTimePrice->Show(Constants::ID::GEM_ID, config->buyTimePrice);
    textBuyTimeDes->SetKey("garden_event_buy_time", {std::to_string(GardenRun::Days(config->buyDuration))});
}

void GardenEventPanel::OnClickBuyMoreTime() {
    if (GardenRun::PageOf(*gardenEventState) != GardenRun::Page::BuyTime) {
        Show();
        return;
    }
    if (DataWrapperItem::Gem() < config->buyTimePrice) {
        OnClickClose();
        return OpenGemOffers();
    }
    GardenRun::BuyTime();
    Show();
}

void GardenEventPanel::ShowEnd() {
    if (GardenRun::Active() == gardenEventState) GardenRun::EndActive();  // not if the next garden has already started
    textEnd->SetKey(gardenEventState->isCompleted ? "garden_event_complete"
                    : GardenRun::Unfinished()     ? "garden_event_unfinished"
                                                  : "garden_event_over");
}

void GardenEventPanel::OnClickClose() {
    MapManager::Instance()->PlayMusic();
    if (!earned.empty()) ShowEarnedRewards();  // the panel was closed during the bar's animation
    if (std::exchange(hasGivenReward, false)) AskForNotificationsOnClose();
    RunTweenClosePopup();
    if (pages->CurrentIndex() != int(GardenRun::Page::End) || !gardenEventState) return;
    const bool isCompleted = std::exchange(gardenEventState, nullptr)->isCompleted;
    MessageManager::SendMessage({QenMessageType::OnEndGardenEvent, isCompleted});
}
