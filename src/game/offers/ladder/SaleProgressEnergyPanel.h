// Popup of the energy ladder. It shows the next steps, one per slot; they move up when the player takes one.
#pragma once

#include "game/offers/ladder/ProgressEnergyElement.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"

class SaleProgressEnergyPanel : public BasePopup<SaleProgressEnergyPanel> {
public:
    void Initialize() override;
    // If the game has opened the popup (`isAutoShow`), the energy tab follows when it closes.
    void Show(bool isAutoShow);
    // Closes the popup, and then calls `afterClosing` instead of opening the energy tab.
    void Hide(std::function<void()> afterClosing);
    void OnStepTaken();
    void ArrangePack();

private:
    void OnTweenComplete() override;

    Template elementTemplate;
    std::vector<Handle<SceneObject>> rectTransforms;  // the slots
    std::vector<Handle<SceneObject>> arrows;          // between the slots
    Handle<SceneObject> elementHolder;
    Handle<TimeLeft> countdown;
    std::vector<Handle<ProgressEnergyElement>> elements;
    std::function<void()> onClose;
    DESCRIBE(SaleProgressEnergyPanel, Popup, elementTemplate, rectTransforms, arrows, elementHolder, countdown)
};
