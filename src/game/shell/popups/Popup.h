// Base of all windows that open above the game: panels, dialogs, rewards, offers. Opening and closing are animated. A closed
// popup is only hidden, and reused the next time.
//
//     class InternetWarningPopup : public BasePopup<InternetWarningPopup> {
//     public:
//         void Show(WarningType type);                        // ends with Open()
//     private:
//         DESCRIBE(InternetWarningPopup, Popup, textSimple)   // Popup, not BasePopup
//     };
//     InternetWarningPopup::Instance()->Show(WarningType::Simple);
//
// The template has the name of the class and lies in `templates/popups` or a folder below it. It is stored inactive and built on
// `kit/Popup`, whose close button calls OnClickClose.
#pragma once

#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/CanvasGroup.h"

class Popup : public Component {
public:
    // Called once, after construction and before the popup is first shown.
    virtual void Initialize() {}
    // Creates the popup before its first use.
    virtual void SelfInstantiate() = 0;

    // Shows the popup above all others, even if it is just closing.
    void Open();
    // Called when the player taps the close button. Override it if closing needs more than the animation.
    virtual void OnClickClose() { RunTweenClosePopup(); }
    // Called by the game for all open popups when something else needs the player's attention.
    virtual void AutoClose() { RunTweenClosePopup(); }
    bool IsOpen() const { return IsActive() && !closing; }

    void OnEnabled() override;

protected:
    // Plays the closing animation. Until it ends, the popup takes no input and further calls do nothing.
    void RunTweenClosePopup();
    // Called after the closing animation; hides the popup. An override must call the base.
    virtual void OnTweenComplete();

    // Finds the template by the name of the class. The popup is created below the UIHolder, hidden.
    static Popup& Create(const ComponentType& type);

    Handle<SceneObject> popup;  // the animated part; the child "Panel" unless the template sets another one
    Handle<CanvasGroup> canvasGroup;

private:
    bool closing = false;
    DESCRIBE(Popup, Component, popup, OnClickClose, AutoClose)
};

// `Base` is for popups that share a base class of their own.
template<class T, class Base = Popup>
class BasePopup : public Base {
public:
    // Created on first use, and again after its scene was unloaded.
    static Handle<T> Instance() {
        if (!*instance) {
            *instance = &dynamic_cast<T&>(Popup::Create(T::StaticType()));
            (*instance)->Initialize();  // may call Instance() itself
        }
        return *instance;
    }
    static bool HasInstance() { return bool(*instance); }
    static bool IsShowing() { return *instance && (*instance)->IsActive(); }
    void SelfInstantiate() override { Instance(); }

private:
    static inline PerRun<Handle<T>> instance;
};
