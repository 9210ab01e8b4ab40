// HUD icon of the first-purchase bonus. It is visible from the quest that unlocks the bonus until the next purchase, which brings the
// bonus. Earlier purchases do not count.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/SceneEvent.h"

class FirstIAPIcon : public Component, public IMessageHandle {
public:
    static constexpr std::string_view UNLOCK_QUEST = "qs_daophu1";

    void OnClick();
    void HandleMessage(const Message&) override { Refresh(); }
    void OnCreated() override;

private:
    void Refresh();

    Handle<SceneObject> icon;
    SceneEvent onClick;
    SceneEvent onCloseFirstIAPPopup;
    DESCRIBE(FirstIAPIcon, Component, icon, onClick, onCloseFirstIAPPopup, OnClick)
};
