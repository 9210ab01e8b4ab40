// Icon of a line event in the HUD, visible while the event runs. Shows the time left and the player's progress. A tap
// opens the event's popup. Tutorials can open it, too.
#pragma once

#include "game/liveops/line/LineEvent.h"
#include "game/shell/EventTutorialActions.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Image.h"

class LineEventIcon : public Component, public EventTutorialActions {
public:
    void OnClick();
    // Opens the event's popup, or returns it if it is already open.
    virtual Handle<Popup> OpenPopup() = 0;
    // Empty while the popup is closed.
    virtual Handle<Popup> OpenedPopup() const = 0;
    // True while the event's own scene is open in front of the island, for events that have one.
    virtual bool IsSceneOpen() const { return false; }

    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;

    void OnCreated() override;
    void OnEnabled() override;

protected:
    virtual LineEvent& EventOf() const = 0;
    virtual void Refresh() {}
    // Colours the icon golden while something is ready for the player, such as a prize or a throw.
    void SetHighlighted(bool isSomethingReady);

private:
    void Appear();
    void Leave();

    Handle<TimeLeft> clock;
    Handle<Image> plate;         // background of the picture; only set for icons that use SetHighlighted
    std::string actionName;      // name in the tutorial actions "Open<actionName>Popup" and "Close<actionName>Popup"
    std::string iconActionName;  // name in the action "Assign<iconActionName>Icon", which points at the icon; actionName if empty
    DESCRIBE(LineEventIcon, Component, clock, plate, actionName, iconActionName, OnClick)
};

// The icon of one event with one popup: `class LiveopsExpIconController : public IconOf<MilestoneIcon,
// LiveopsExpController, LiveopsExpUI>`.
template<class Base, class Event, class UI>
class IconOf : public Base {
public:
    Handle<Popup> OpenPopup() override { return UI::Instance()->Show(); }
    Handle<Popup> OpenedPopup() const override { return UI::IsShowing() ? Handle<Popup>(UI::Instance()) : Handle<Popup>(); }

protected:
    Event& EventOf() const override { return Event::Instance(); }
};
