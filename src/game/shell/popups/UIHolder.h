// Root of a scene's UI: the HUD and all popups. Tutorials, dialogs and minigames that need the whole screen hide and lock it. If
// one of them forgets to show it again and the screen is empty, the UI is restored automatically.
#pragma once

#include "runtime/scene/Singleton.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/CanvasGroup.h"

class UIHolder : public Component, public Singleton<UIHolder> {
public:
    // --- Hiding the UI ---
    // The UI stays hidden and locked until every object that subscribed has unsubscribed. Destroying an object does not unsubscribe it.
    void SubscribeUIInactiveFactor(const SceneObject& factor);
    void UnsubscribeUIInactiveFactor(const SceneObject& factor);
    bool IsUIActive() const { return inactiveSubscribers.empty(); }
    // Raised when the UI was restored automatically. Listeners that block touches must stop doing so.
    static inline PerRun<Event<>> onUnlocked;

    int GetPopupActive() const;  // the number of visible popups
    bool HasOpenPopup() const;   // popups that are just closing do not count
    void CloseAllPopups();

    // Blocks all touches with an invisible layer over the whole screen.
    void SetTouchBlocked(bool blocked) { blockTouch->SetActive(blocked); }
    // Parents of flying rewards: above the popups, and below them.
    SceneObject& ItemPropCanvasOverlay() const { return *itemPropCanvasOverlay; }
    SceneObject& ItemPropCanvasMain() const { return *itemPropCanvasMain; }

    void OnCreated() override;
    void OnFrame() override;

    static constexpr int creationOrder = -50;  // before components that show popups in OnCreated

private:
    void ShowInterface();
    static bool IsAnyUIRendered();
    void RestoreUI();

    Handle<SceneObject> itemPropCanvasOverlay;
    Handle<SceneObject> itemPropCanvasMain;
    Handle<SceneObject> blockTouch;
    Handle<CanvasGroup> canvasGroup;
    std::vector<Template> preloadPopups;                            // created together with the UI
    std::map<const SceneObject*, std::string> inactiveSubscribers;  // object -> its name, for the log; the object may be destroyed by now
    float checkTime = 0;
    DESCRIBE(UIHolder, Component, itemPropCanvasOverlay, itemPropCanvasMain, blockTouch, canvasGroup, preloadPopups)
};
