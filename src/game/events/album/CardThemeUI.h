// The card album: nine themes with their progress, and what the whole of it is worth. A theme opens its page of cards; the star
// store and the sale open over it.
#pragma once

#include "game/events/album/CardCollectionUI.h"
#include "game/events/album/CardExchangeUI.h"
#include "game/events/album/CardThemeElement.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/kit/ProgressBar.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"

class CardThemeUI : public BasePopup<CardThemeUI> {
public:
    void Show();
    void ShowCollection(int theme);
    void ClickCloseCollectionUI();

    void OnClickExChange();
    void OnCloseExchange();
    void OnClickBoxReward();
    void OnClickHelp();
    void OnClickSale() { mainPanel->SetActive(false); }
    void OnCloseSale() { mainPanel->SetActive(true); }

    SceneObject& FocusTutorial() const { return *focusTutorial; }

private:
    void ShowProgress();
    void CheckExchangeNoti();
    void OnTweenComplete() override;

    Handle<SceneObject> mainPanel, focusTutorial, btnExchangeNoti;
    Handle<TimeLeft> countdown;
    Handle<ProgressBar> progress;
    std::vector<Handle<CardThemeElement>> themeElements;
    Handle<PopupGiftInfo> finalRewardBox;
    Handle<CardCollectionUI> cardCollectionUI;
    Handle<CardExchangeUI> cardExchangeUI;
    DESCRIBE(CardThemeUI, Popup, mainPanel, focusTutorial, btnExchangeNoti, countdown, progress, themeElements, finalRewardBox,
             cardCollectionUI, cardExchangeUI, ClickCloseCollectionUI, OnClickExChange, OnCloseExchange, OnClickBoxReward, OnClickHelp,
             OnClickSale, OnCloseSale)
};
