#include "game/liveops/line/LineEventIcon.h"

#include "game/shell/kit/HudIcon.h"
#include "game/story/NewsQueue.h"

REGISTER(LineEventIcon)

void LineEventIcon::OnCreated() {
    LineEvent& event = EventOf();
    event.onStartEvent.Add(this, &LineEventIcon::Appear);
    event.onContinueEvent.Add(this, &LineEventIcon::Appear);
    event.onUpdatePoint.Add(this, &LineEventIcon::Refresh);
    event.onOverrideConfig.Add(this, &LineEventIcon::Refresh);
    event.onEndEvent.Add(this, &LineEventIcon::Leave);
    event.onDispose.Add(this, &LineEventIcon::Leave);
    Object().SetActive(event.IsActive());
    event.SetIcon(this);
}

void LineEventIcon::OnEnabled() {
    if (!EventOf().IsActive()) return;
    clock->CountDownTo(EventOf().EndTime(), std::int64_t(EventOf().Duration()) * 60);
    Refresh();
}

void LineEventIcon::OnClick() {
    if (!NewsQueue::ShowUnseenIntroduction(EventOf().name)) OpenPopup();
}

void LineEventIcon::Appear() { Object().SetActive(true); }

void LineEventIcon::Leave() { Object().SetActive(false); }

void LineEventIcon::SetHighlighted(bool isSomethingReady) {
    constexpr Color gold{1, 0.84f, 0.3f, 1}, plain;
    plate->SetColor(isSomethingReady ? gold : plain);
}

void LineEventIcon::PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) {
    if (action == "Open" + actionName + "Popup") OnClick();
    else if (action == "Close" + actionName + "Popup" && OpenedPopup()) OpenedPopup()->OnClickClose();
    else if (action == "Assign" + (iconActionName.empty() ? actionName : iconActionName) + "Icon") {
        Get<HudIcon>()->BringIntoView();
        pointAt(Object());
    }
}
