#include "game/liveops/line/EventAdapter.h"

#include "backend/VyrAnalytics.h"
#include "game/core/MessageManager.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/liveops/line/OpenInTurn.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "runtime/ui/Pointer.h"

using Constants::ID::ENERGY_ID, Constants::ID::GEM_ID;

EventAdapter::EventAdapter(LineEvent& event, std::initializer_list<QenMessageType> heard) : event(event) {
    event.onStartEvent.Add(this, &EventAdapter::OnStart);
    event.onEndEvent.Add(this, &EventAdapter::OnEnd);
    event.onDispose.Add(this, &EventAdapter::OnDispose);
    event.onIconStands.Add(this, &EventAdapter::ShowWhatIsDue);
    MessageManager::AddSubscriber(QenMessageType::OnConsumeItem, this);
    for (const QenMessageType type : heard) MessageManager::AddSubscriber(type, this);
}

void EventAdapter::HandleMessage(const Message& message) {
    if (!event.IsActive()) return;
    if (message.type == QenMessageType::OnConsumeItem) {
        const std::string& id = message.Get<std::string>(0);
        const std::string counter = id == GEM_ID ? Spent("gem") : id == ENERGY_ID ? Spent("energy") : "";
        if (!counter.empty()) event.LineData()->SetValue(counter, event.LineData()->GetValue(counter) + message.Get<int>(1));
    }
    Hear(message);
}

// --- What the player sees of a start and an end ---

void EventAdapter::ShowWhatIsDue() {
    if (!event.Icon()) return;
    if (farewell) {
        OpenInTurn("wait_prize_liveops", [] { return Handle<Popup>(); });  // the last claim's may still be on the screen
        OpenInTurn("show_end_liveops", [this] { return SayFarewell(); });
    }
    if (IsIntroductionDue())
        OpenInTurn("present_" + event.name, [this] {
            if (IsIntroductionDue()) Introduce();
            return Handle<Popup>();
        });
}

bool EventAdapter::IsIntroductionDue() const { return event.IsActive() && event.LineData()->GetValue(IntroductionKey()) != 0; }

// Each step waits for its turn, and by then the event may be over.
void EventAdapter::Introduce() const {
    const std::string dialog = "ds_" + event.name, lesson = "tt_" + event.name;
    DataWrapperTutorialDialog::ForgetDialog(dialog);  // it is spoken at every start
    DialogController::Instance()->Show(dialog);
    const bool isFirstTime = !DataWrapperTutorialDialog::HasTutorialPlayed(lesson);
    if (isFirstTime) TutorialController::Instance()->ShowIf([this] { return CanBeShown(); }, lesson);
    const auto open = [this, isFirstTime]() -> Handle<Popup> {
        if (!CanBeShown()) return {};
        EndIntroduction();
        return OpensPopup(isFirstTime) ? event.Icon()->OpenPopup() : event.Icon()->OpenedPopup();
    };
    OpenInTurn("spawn_" + event.name + "_popup", open, [this] { return !event.Icon() || !event.Icon()->IsPlaceOpen(); });
}

void EventAdapter::EndIntroduction() const {
    event.LineData()->SetValue(IntroductionKey(), 0);
    DataController::SaveData(false);
}

Handle<Popup> EventAdapter::SayFarewell() {
    const auto show = std::exchange(farewell, nullptr);
    if (!show) return {};
    if (const auto icon = event.Icon(); icon && icon->OpenedPopup()) icon->OpenedPopup()->AutoClose();
    return show();
}

void EventAdapter::OnStart() {
    LiveopsLineData& line = *event.LineData();
    line.SetValue(IntroductionKey(), 1);
    ShowWhatIsDue();
    Count("start");
    line.SetValue(event.name + "_time_played_start", DataWrapperInfo::TotalPlayTime());
    line.SetValue(Spent("gem"), 0);
    line.SetValue(Spent("energy"), 0);
}

void EventAdapter::OnEnd() {
    farewell = Farewell();
    ShowWhatIsDue();
    LiveopsLineData& line = *event.LineData();
    if (line.isComplete) Count("complete");
    Count("end");
    VyrAnalytics::CounterLog({{"point", PointsAtEnd()},
                              {"time_played", DataWrapperInfo::TotalPlayTime() - line.GetValue(event.name + "_time_played_start")},
                              {"gem_spend", line.GetValue(Spent("gem"))},
                              {"energy_spend", line.GetValue(Spent("energy"))}},
                             "user_" + event.name, "", "", "", "");
}

void EventAdapter::OnDispose() { farewell = nullptr; }

void EventAdapter::Count(std::string_view counter, int value) const {
    VyrAnalytics::CounterLog({{std::string(counter), value}}, "user_" + event.name, "", "", "", "");
}

void EventAdapter::FlyPoints(std::string_view itemId, int amount) const {
    if (const auto icon = event.Icon()) ItemProp::SpawnTo(icon->Object(), {itemId, amount}, Vector3(Pointer::Position()), true);
}
