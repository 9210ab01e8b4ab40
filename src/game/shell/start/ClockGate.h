// Start condition: the game clock must be set. Until then, shows what is wrong: no connection, an outdated version of the game, or
// another error.
#pragma once

#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class ClockGate : public Component, public IPLayerValidionChecker {
public:
    bool IsValid() override;
    void Reconnect();
    void OnClickUpdate();
    // For scenes and scripts. The error blocks the start until the player taps the retry button.
    void ShowUnexpectedError(std::string error);

    void OnFirstFrame() override;

private:
    void ShowState();

    Handle<SceneObject> popupReconnect;
    Handle<SceneObject> circleLoading;
    Handle<Image> sign;
    Handle<Text> textTitle;
    Handle<Text> textError;
    Handle<SceneObject> buttonRetry;
    Handle<SceneObject> buttonUpdate;
    bool hasFailed = false;
    DESCRIBE(ClockGate, Component, popupReconnect, circleLoading, sign, textTitle, textError, buttonRetry, buttonUpdate, Reconnect,
             OnClickUpdate, ShowUnexpectedError)
};
