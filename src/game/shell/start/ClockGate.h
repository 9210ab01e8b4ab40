// The player may go on when the game knows what time it is. Until then this shows why not: no connection, a version that
// is too old, or whatever else went wrong.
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
    // For scenes and scripts. It stays, and keeps the gate shut, until the player tries again.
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
