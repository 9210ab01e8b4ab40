// Icon of a dice event in the HUD. Shows how many throws the player has, and the energy spent towards the next one.
#pragma once

#include "game/events/boards/DiceEvent.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/ProgressBar.h"

class DiceIcon : public LineEventIcon {
public:
    // Opens the board, which is a scene. There is no popup to return.
    Handle<Popup> OpenPopup() override;
    Handle<Popup> OpenedPopup() const override { return {}; }
    bool IsSceneOpen() const override;

    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;
    void OnCreated() override;

protected:
    DiceEvent& EventOf() const override = 0;
    void Refresh() override;

private:
    Handle<ProgressBar> progress;
    Handle<Badge> noti;
    std::string scene;
    DESCRIBE(DiceIcon, LineEventIcon, progress, noti, scene)
};

class LiveopsDiceIconController : public DiceIcon {
protected:
    DiceEvent& EventOf() const override;
    DESCRIBE(LiveopsDiceIconController, DiceIcon)
};

class LiveopsDiceNoelIconController : public DiceIcon {
protected:
    DiceEvent& EventOf() const override;
    DESCRIBE(LiveopsDiceNoelIconController, DiceIcon)
};
