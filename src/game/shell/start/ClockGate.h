// Start condition: the game clock must be set. Until then, shows what is wrong: no connection, an outdated version of the game, or
// another error.
#pragma once

#include "game/save/TimeManager.h"
#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class ClockGate : public Component, public IPLayerValidionChecker {
public:
    bool IsValid() override;
    void Reconnect();
    void OnClickUpdate();
    // For scenes and scripts. Both block the start until the player taps the retry button.
    void ShowPopupReconnect();
    void ShowUnexpectedError(std::string error);

    void OnFirstFrame() override;

private:
    using State = TimeManager::State;
    void ShowState();
    void ShowNotice(State state);

    Handle<SceneObject> popupReconnect;
    Handle<SceneObject> circleLoading;
    Handle<Image> sign;
    Handle<Text> textTitle;
    Handle<Text> textError;
    Handle<SceneObject> buttonRetry;
    Handle<SceneObject> buttonUpdate;
    bool hasFailed = false;
    DESCRIBE(ClockGate, Component, popupReconnect, circleLoading, sign, textTitle, textError, buttonRetry, buttonUpdate, Reconnect,
             OnClickUpdate, ShowPopupReconnect, ShowUnexpectedError)
};
