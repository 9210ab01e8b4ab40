// One step of a tutorial: a child of the tutorial's object. A step that has been left does nothing more, whatever was
// still on its way. The last step writes down that the tutorial has been played.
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

    // Runs the action unless this step has been left by then; 0 = next frame.
    void Later(double seconds, std::function<void()> action);
    void ShowContentLater(const Handle<SceneObject>& content, double seconds);
    // The first tap on a step that is shown counts; the tutorial goes on after so many seconds.
    void FinishByTap(double seconds, const Sound& sound = {});

    int Number() const { return Object().ChildIndex() + 1; }
    bool IsLast() const;
    void Record(const std::string& tutorial);  // reports the step; after the last one the tutorial counts as played
    void Advance();
    void TellComplete(const std::string& tutorial);

    DESCRIBE(TutorialStep, Component)

private:
    int visit = 0;
    bool isFinishing = false;
};

// Waits for a tap on what it shows.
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

// Waits until something happens in the game.
class MessageTutorialStep : public TutorialStep, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;

protected:
    void OnEntered() override;
    virtual void OnMatch() = 0;

    QenMessageType listenerType = QenMessageType::None;
    float delay = 0;
    std::string eventParameter;  // the message's first fact; empty for any
    DESCRIBE(MessageTutorialStep, TutorialStep, listenerType, delay, eventParameter)
};

// Then shows something to tap.
class EventTutorialElement : public MessageTutorialStep {
public:
    void OnClickChangeState() { FinishByTap(0); }

protected:
    void OnMatch() override { ShowContentLater(content, delay); }

private:
    Handle<SceneObject> content;
    DESCRIBE(EventTutorialElement, MessageTutorialStep, content, OnClickChangeState)
};

// Then goes on by itself.
class DelayEventTutorialElement : public MessageTutorialStep {
protected:
    void OnMatch() override;
    DESCRIBE(DelayEventTutorialElement, MessageTutorialStep)
};

// Goes on after a while.
class DelayTutorialElement : public TutorialStep {
protected:
    void OnEntered() override;

private:
    float delay = 0;
    DESCRIBE(DelayTutorialElement, TutorialStep, delay)
};

// No step: a timer for what steps show.
class DelayClickTutorialElement : public Component {
public:
    void OnEnabled() override;

private:
    float delay = 0;
    SceneEvent onEndDelay;
    DESCRIBE(DelayClickTutorialElement, Component, delay, onEndDelay)
};
