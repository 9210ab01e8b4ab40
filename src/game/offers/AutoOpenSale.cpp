#include "game/offers/AutoOpenSale.h"

#include "game/island/MapManager.h"
#include "game/offers/fund/GrowthPackController.h"
#include "game/offers/piggy/PiggyController.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/save/island/MapState.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/DialogController.h"

REGISTER(AutoOpenSale)

Routine AutoOpenSale::OpenWhenQuiet() {
    if (!DataWrapperInfo::IsAtHome()) co_return;
    co_await Until([] { return MapManager::Instance()->HasLoadMap(); });
    co_await RealSeconds(1);
    const auto dialogs = DialogController::Instance();
    if (RunningTutorial::Any() || (dialogs && !dialogs->CurrentDialogId().empty())) co_return;
    while (UIHolder::Instance()->GetPopupActive() > 0) co_await Seconds(0.5);

    for (const Handle<BaseSalePopup>& sale : SaleCollectionPanel::Instance()->GetActivePanels())
        if (sale->TryAutoShowOnLoadMap()) co_return;
    if (!PiggyController::Instance()->AutoShowOnLoadMap()) GrowthPackController::Instance()->AutoShowOnLoadMap();
}
