#include "game/liveops/mini/MiniEventController.h"

#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/crafting/Crafts.h"
#include "game/liveops/mini/MiniEventUI.h"
#include "game/offers/OfferTools.h"
#include "game/save/DataController.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/events/DataWrapperNews.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"

REGISTER(MiniEventController)

Routine MiniEventController::IECheckEnable() {
    const bool isHome = DataWrapperInfo::IsAtHome();
    for (const std::string& id : events) {
        if (!ConfigWrapperMiniEvent::GetMiniEventConfig(id)) continue;
        const bool isRunning = DataWrapperMiniEvent::IsEventActive(id);
        const bool begins = !isRunning && isHome && DataWrapperMiniEvent::TryActivateEvent(id);
        if (!isRunning && !begins) continue;
        Appear(id);
        CountPlayedTime();
        MessageManager::AddSubscriber(QenMessageType::OnConsumeItem, this);
        if (begins) {
            Count("active");
            NewsQueue::EventStarted(id);
        }
        co_return;
    }
    // An ended event can be restarted only until the next one starts. The next one may share this icon, so it was checked first.
    const auto over = std::ranges::find_if(events, &DataWrapperMiniEvent::IsEventWaitingToRestart);
    if (over != events.end()) Appear(*over);
    else Destroy(Object());
}

void MiniEventController::Appear(const std::string& id) {
    eventName = id;
    Object().SetActive(true);
    picture->SetSprite("Events/" + id);
    if (textSale) textSale->SetText(MiniEventUI::Discount(id).substr(1));
    MessageManager::AddSubscriber(QenMessageType::OnRestartMiniEvent, this);
    NewsQueue::onCollectNews->Add(this, &MiniEventController::AddNews);
    CountDown();
}

std::int64_t MiniEventController::Duration() const {
    return std::int64_t(ConfigWrapperMiniEvent::GetMiniEventConfig(eventName)->duration) * 60;
}

void MiniEventController::CountDown() {
    clock->CountDownTo(DataWrapperMiniEvent::GetStartTime() + Duration(), Duration(), [this] { OnTimeUp(); });
}

void MiniEventController::OnTimeUp() {
    MessageManager::SendMessage({QenMessageType::OnDataChange});  // updates the prices on the screen, which are no longer reduced
    if (DataWrapperMiniEvent::HasRestarted()) Deactivate();
    else if (IsCraftDiscount()) MessageManager::SendMessage({QenMessageType::OnEndMiniEvent, eventName});
}

void MiniEventController::Deactivate() {
    Count("end");
    MessageManager::SendMessage({QenMessageType::OnEndMiniEvent, eventName});
    Destroy(Object());
}

void MiniEventController::OnClick() {
    if (!NewsQueue::ShowUnseenIntroduction(eventName)) MiniEventUI::Instance()->Show(eventName);
}

void MiniEventController::AddNews(std::vector<News>& news) const {
    if (!NewsQueue::IsIntroductionUnseen(eventName) || !DataWrapperMiniEvent::IsEventActive(eventName)) return;
    news.push_back({.id = eventName,
                    .rank = News::Rank::Offer,
                    .until = DataWrapperMiniEvent::GetStartTime() + Duration(),
                    .task = "show_mini_event_" + eventName,
                    .open = [id = eventName] { return MiniEventUI::Instance()->Show(id); }});
}

void MiniEventController::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnRestartMiniEvent) {
        DataWrapperNews::ForgetBeginning(eventName);  // the player has just bought the restart, so it is no news
        CountDown();
        if (IsCraftDiscount()) ShortenCrafts();
        return;
    }
    const std::string& id = message.Get<std::string>(0);
    if (id == Constants::ID::GEM_ID) Count("spend_gem", message.Get<int>(1));
    if (id == Constants::ID::ENERGY_ID) Count("spend_energy", message.Get<int>(1));
}

void MiniEventController::Count(const std::string& name, int value) const { CountOffer("Mini_event", eventName + "_" + name, value); }

void MiniEventController::CountPlayedTime() {
    constexpr int seconds = 10;
    InvokeUnique("time_played", seconds, [this] {
        Count("time_played", seconds);
        CountPlayedTime();
    });
}

bool MiniEventController::IsCraftDiscount() const { return eventName.starts_with(Crafts::MiniEventOf("")); }

// Shortens all running crafts on all islands, each by as much as if it had started during the event.
void MiniEventController::ShortenCrafts() const {
    for (const auto& craft : DataWrapperTool::GetAllCraftingTools()) Crafts::ShortenBy(eventName, *craft);
    for (const auto& island : DataWrapperMap::GetAllMaps()) DataController::SaveIsland(island->id);
    Crafts::AnnounceChange();
}
