// Whatever opens above the game: panels, dialogs, reward windows, offers. It grows in with a little bounce, shrinks away
// when it closes, and is kept for the next time.
//
//     class InternetWarningPopup : public BasePopup<InternetWarningPopup> {
//     public:
//         void Show(WarningType type);                        // ends with Open()
//     private:
//         DESCRIBE(InternetWarningPopup, Popup, textSimple)   // Popup, not BasePopup
//     };
//     InternetWarningPopup::Instance()->Show(WarningType::Simple);
//
// Its template has the name of its class and lies in `templates/popups` or in a folder of its topic below. It is stored
// inactive and built on `kit/Popup`, whose close button calls OnClickClose.
#pragma once

#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/CanvasGroup.h"

class Popup : public Component {
public:
    // Once, when it was made and before it is first seen.
    virtual void Initialize() {}
    // Makes it ahead of its first use.
    virtual void SelfInstantiate() = 0;

    // Shows it above the others, also when it is just closing.
    void Open();
    // As the player does by the close button; popups with something to settle override it.
    virtual void OnClickClose() { RunTweenClosePopup(); }
    // As the game does with all popups when something else needs the player's eye.
    virtual void AutoClose() { RunTweenClosePopup(); }
    bool IsOpen() const { return IsActive() && !closing; }

    void OnEnabled() override;

protected:
    // Shrinks it away. While that lasts it takes no input and cannot be closed again.
    void RunTweenClosePopup();
    // It is gone from the screen: hides it. Override it to do what comes after closing, and call the base.
    virtual void OnTweenComplete();

    // Found by the class's name; made under the UIHolder, and hidden.
    static Popup& Create(const ComponentType& type);

    Handle<SceneObject> popup;  // what grows and shrinks; the child "Panel" unless the template names another
    Handle<CanvasGroup> canvasGroup;

private:
    bool closing = false;
    DESCRIBE(Popup, Component, popup, OnClickClose, AutoClose)
};

// `Base` is what several popups have in common, where that is more than being a Popup.
template<class T, class Base = Popup>
class BasePopup : public Base {
public:
    // Made at its first use, and again after its scene has gone.
    static Handle<T> Instance() {
        if (!*instance) {
            *instance = &dynamic_cast<T&>(Popup::Create(T::StaticType()));
            (*instance)->Initialize();  // which may have others ask for it
        }
        return *instance;
    }
    static bool HasInstance() { return bool(*instance); }
    static bool IsShowing() { return *instance && (*instance)->IsActive(); }
    void SelfInstantiate() override { Instance(); }

private:
    static inline PerRun<Handle<T>> instance;
};
