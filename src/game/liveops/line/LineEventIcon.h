// A timed event in the HUD, as long as it runs: the time left and how far the player is. A tap opens the event's popup,
// and so does a tutorial.
#pragma once

#include "game/liveops/line/LineEvent.h"
#include "game/shell/EventTutorialActions.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Image.h"

class LineEventIcon : public Component, public EventTutorialActions {
public:
    void OnClick();
    // Shows the event's popup, or the one that is open already.
    virtual Handle<Popup> OpenPopup() = 0;
    // Empty while it is not on the screen.
    virtual Handle<Popup> OpenedPopup() const = 0;
    // For an event that is played in a place of its own, in front of the island.
    virtual bool IsPlaceOpen() const { return false; }

    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;

    void OnCreated() override;
    void OnEnabled() override;

protected:
    virtual LineEvent& EventOf() const = 0;
    virtual void Refresh() {}
    // The icon is golden while there is something to fetch.
    void Call(bool isSomethingReady);

private:
    void Appear();
    void Leave();

    Handle<TimeLeft> clock;
    Handle<Image> plate;         // behind the picture; only of icons that call
    std::string actionName;      // tutorials open "Open<…>Popup" and close "Close<…>Popup"
    std::string iconActionName;  // and point at "Assign<…>Icon"; the same unless it is set
    DESCRIBE(LineEventIcon, Component, clock, plate, actionName, iconActionName, OnClick)
};

// The same for one event and its popup: `class LiveopsExpIconController : public IconOf<MilestoneIcon, LiveopsExpController,
// LiveopsExpUI>`.
template<class Base, class Event, class UI>
class IconOf : public Base {
public:
    Handle<Popup> OpenPopup() override { return UI::Instance()->Show(); }
    Handle<Popup> OpenedPopup() const override { return UI::IsShowing() ? Handle<Popup>(UI::Instance()) : Handle<Popup>(); }

protected:
    Event& EventOf() const override { return Event::Instance(); }
};
