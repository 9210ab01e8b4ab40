// Small things that the steps of tutorials are put together from.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/island/GridBound.h"
#include "runtime/drawing/Camera.h"

// What a step shows comes softly.
class TutorialFade : public Component {
public:
    void OnEnabled() override;

private:
    DESCRIBE(TutorialFade, Component)
};

// Draws a camera back until it sees a corner of what is to be shown.
class TutorialCameraSickle : public Component {
public:
    void OnEnabled() override;

private:
    Handle<SceneObject> pivotCorner;
    Handle<Camera> tutCamera;
    DESCRIBE(TutorialCameraSickle, Component, pivotCorner, tutCamera)
};

// Its object gets out of the way when a tutorial begins.
class HideOnOpenTut : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message&) override { Object().SetActive(false); }
    void OnEnabled() override;

private:
    DESCRIBE(HideOnOpenTut, Component)
};

// Keeps cells free for a step: nothing is put there, and nobody walks there.
class TutorialObstacle : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Vector2Int size{1, 1};
    GridBound taken;
    DESCRIBE(TutorialObstacle, Component, size)
};

enum class FunnelLogType { WhenEnabled = 0, Manual = 1, WhenDisabled = 2 };
ENUM_NAMES(FunnelLogType, WhenEnabled, Manual, WhenDisabled)

// Reports that a new player has come this far.
class LogFunnel : public Component {
public:
    using LogType = FunnelLogType;

    void LogFunnelManually() { LogAt(LogType::Manual); }
    void OnEnabled() override { LogAt(LogType::WhenEnabled); }
    void OnDisabled() override { LogAt(LogType::WhenDisabled); }

private:
    void LogAt(LogType moment) const;

    std::string funnelAction;
    LogType logType = LogType::WhenEnabled;
    DESCRIBE(LogFunnel, Component, funnelAction, logType, LogFunnelManually)
};
