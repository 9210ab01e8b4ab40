// Popup of the deep-sea offer: the current step on top, and the next four below it.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/offers/deepsea/DeepSeaElement.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"

class SaleDeepSeaPanel : public BasePopup<SaleDeepSeaPanel>, public IMessageHandle {
public:
    void Initialize() override;
    void ShowPopup();
    void OnClickClose() override;
    void HandleMessage(const Message& message) override;

private:
    void RefreshPopup();
    void OnTimeOut();

    Template deepSeaIAPTemplate, deepSeaItemTemplate;
    Handle<CanvasGroup> content;
    Handle<TimeLeft> countdown;
    std::vector<Handle<DeepSeaElement>> listPacks;
    DESCRIBE(SaleDeepSeaPanel, Popup, deepSeaIAPTemplate, deepSeaItemTemplate, content, countdown)
};
