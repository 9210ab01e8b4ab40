// Shows the next steps of the ladder of energy, as many as it has slots; they move up as the player takes them.
#pragma once

#include "game/offers/ladder/ProgressEnergyElement.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"

class SaleProgressEnergyPanel : public BasePopup<SaleProgressEnergyPanel> {
public:
    void Initialize() override;
    // When the game has opened it, the energy tab follows it.
    void Show(bool isAutoShow);
    // With another sequel.
    void Hide(std::function<void()> afterClosing);
    void OnStepTaken();
    void ArrangePack();

private:
    void OnTweenComplete() override;

    Template elementTemplate;
    std::vector<Handle<SceneObject>> rectTransforms;  // the slots
    std::vector<Handle<SceneObject>> arrows;          // between them
    Handle<SceneObject> elementHolder;
    Handle<TimeLeft> countdown;
    std::vector<Handle<ProgressEnergyElement>> elements;
    std::function<void()> onClose;
    DESCRIBE(SaleProgressEnergyPanel, Popup, elementTemplate, rectTransforms, arrows, elementHolder, countdown)
};
