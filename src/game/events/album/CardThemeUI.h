// The popup of the card album: nine themes with the player's progress, and the final reward. From here, the player
// opens the pages of the themes, the star store and the sale.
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
