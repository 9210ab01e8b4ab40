// Holds the whole interface of a scene: the HUD and all popups. While a tutorial, a dialog or a minigame needs the
// screen for itself it hides and locks the interface; should that be forgotten, the player gets it back.
#pragma once

#include "runtime/scene/Singleton.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/CanvasGroup.h"

class UIHolder : public Component, public Singleton<UIHolder> {
public:
    // --- Hiding the interface ---
    // It is hidden and locked as long as anybody asks for it.
    void SubscribeUIInactiveFactor(const SceneObject& factor);
    void UnsubscribeUIInactiveFactor(const SceneObject& factor);
    bool IsUIActive() const { return inactiveSubscribers.empty(); }
    // The player was left with an empty, locked screen and got everything back: whoever locks touches gives them free.
    static inline PerRun<Event<>> onUnlocked;

    int GetPopupActive() const;
    bool HasOpenPopup() const;  // one that is just closing does not count
    void CloseAllPopups();

    // A full-screen shield against touches, for whoever needs a moment.
    void SetTouchBlocked(bool blocked) { blockTouch->SetActive(blocked); }
    // Where rewards fly, above and below popups.
    SceneObject& ItemPropCanvasOverlay() const { return *itemPropCanvasOverlay; }
    SceneObject& ItemPropCanvasMain() const { return *itemPropCanvasMain; }

    void OnCreated() override;
    void OnFrame() override;

    static constexpr int creationOrder = -50;  // others show popups when they are created

private:
    void ShowInterface();
    static bool IsAnyUIRendered();
    void GiveInterfaceBack();

    Handle<SceneObject> itemPropCanvasOverlay;
    Handle<SceneObject> itemPropCanvasMain;
    Handle<SceneObject> blockTouch;
    Handle<CanvasGroup> canvasGroup;
    std::vector<Template> preloadPopups;                            // made ahead of their first use
    std::map<const SceneObject*, std::string> inactiveSubscribers;  // with their names: they may be gone by now
    float checkTime = 0;
    DESCRIBE(UIHolder, Component, itemPropCanvasOverlay, itemPropCanvasMain, blockTouch, canvasGroup, preloadPopups)
};
