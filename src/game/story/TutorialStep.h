// One step of a tutorial: a child of the tutorial's object. Once a step has been left, its delayed actions do
// nothing. The last step saves that the tutorial was played.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/sound/Sound.h"

class TutorialStep : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override { ++visit; }

protected:
    virtual void OnEntered() = 0;

    // Runs the action after this time, unless the step was left before; 0 = next frame.
    void Later(double seconds, std::function<void()> action);
    void ShowContentLater(const Handle<SceneObject>& content, double seconds);
    // Only the first tap counts, and only while the step is shown. The tutorial continues after this time.
    void FinishByTap(double seconds, const Sound& sound = {});

    int Number() const { return Object().ChildIndex() + 1; }
    bool IsLast() const;
    // A step that does not end with FinishByTap must call Record and Advance itself, and the last step also SendComplete.
    // `tutorial` is RunningTutorial::Name(), read before Advance.
    void Record(const std::string& tutorial);  // reports the step; after the last one, the tutorial counts as played
    void Advance();
    void SendComplete(const std::string& tutorial);

    DESCRIBE(TutorialStep, Component)

private:
    int visit = 0;
    bool isFinishing = false;
};

// Shows its content and waits for a tap on it.
class ClickTutorialElement : public TutorialStep {
public:
    void OnClickChangeState();

protected:
    void OnEntered() override { ShowContentLater(content, delay); }

private:
    float delay = 0;
    float delayNext = 0;
    Handle<SceneObject> content;
    DESCRIBE(ClickTutorialElement, TutorialStep, delay, delayNext, content, OnClickChangeState)
};

// Waits for a message of the game.
class MessageTutorialStep : public TutorialStep, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;

protected:
    void OnEntered() override;
    virtual void OnMatch() = 0;

    QenMessageType listenerType = QenMessageType::None;
    float delay = 0;
    std::string eventParameter;  // required first value of the message; empty for any
    DESCRIBE(MessageTutorialStep, TutorialStep, listenerType, delay, eventParameter)
};

// Waits for a message, then shows something to tap.
class EventTutorialElement : public MessageTutorialStep {
public:
    void OnClickChangeState() { FinishByTap(0); }

protected:
    void OnMatch() override { ShowContentLater(content, delay); }

private:
    Handle<SceneObject> content;
    DESCRIBE(EventTutorialElement, MessageTutorialStep, content, OnClickChangeState)
};

// Waits for a message, then continues automatically.
class DelayEventTutorialElement : public MessageTutorialStep {
protected:
    void OnMatch() override;
    DESCRIBE(DelayEventTutorialElement, MessageTutorialStep)
};

// Continues after a delay.
class DelayTutorialElement : public TutorialStep {
protected:
    void OnEntered() override;

private:
    float delay = 0;
    DESCRIBE(DelayTutorialElement, TutorialStep, delay)
};

// Not a step: a timer for the content of steps.
class DelayClickTutorialElement : public Component {
public:
    void OnEnabled() override;

private:
    float delay = 0;
    SceneEvent onEndDelay;
    DESCRIBE(DelayClickTutorialElement, Component, delay, onEndDelay)
};
