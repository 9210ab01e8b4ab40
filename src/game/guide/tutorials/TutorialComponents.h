// Small components for the steps of tutorials.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/island/GridBound.h"
#include "runtime/drawing/Camera.h"

// Fades its object in.
class TutorialFade : public Component {
public:
    void OnEnabled() override;

private:
    DESCRIBE(TutorialFade, Component)
};

// Zooms a camera out until it shows the pivot corner.
class TutorialCameraSickle : public Component {
public:
    void OnEnabled() override;

private:
    Handle<SceneObject> pivotCorner;
    Handle<Camera> tutCamera;
    DESCRIBE(TutorialCameraSickle, Component, pivotCorner, tutCamera)
};

// Hides its object when a tutorial starts.
class HideOnOpenTut : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message&) override { Object().SetActive(false); }
    void OnEnabled() override;

private:
    DESCRIBE(HideOnOpenTut, Component)
};

// Keeps cells free during a step: nothing can be placed there, and nobody walks there.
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

// Reports to analytics that a new player has reached this point.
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
