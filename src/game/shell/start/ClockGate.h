// The player may go on when the game knows what time it is. Until then this shows why not: no connection, or a version
// that is too old.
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
    DESCRIBE(ClockGate, Component, popupReconnect, circleLoading, sign, textTitle, textError, buttonRetry, buttonUpdate, Reconnect,
             OnClickUpdate)
};
