/*
 * Checks the sale panels in two walks with the store fixture. Sales fills SaleCollectionPanel by
 * cheats and a message, then pictures it tab by tab. Offers starts from the buttons of the main
 * screen, buys or declines what opens, and pictures the result. Which offer appears in the second
 * walk depends on what was closed or bought before, so its steps can't be reordered freely.
 */
#include "game/core/MessageManager.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/offers/sales/SaleGem.h"
#include "game/save/DataController.h"
#include "game/save/offers/DataWrapperProgressEnergy.h"
#include "game/shell/BuildMenu.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithStore.h"

SCREENS_WITH(WithStore<ScreenTest>, Sales) {
    StartGameAt({.level = 8, .quests = {"q6_02"}});
    const auto sales = SaleCollectionPanel::Instance();
    sales->GetSale<SaleGem>()->CheckActivate();
    sales->SpawnByCheat(1, "sale_energy_2");
    Picture<"SaleCollectionPanel">("energy");
    Press("TabGem");
    Picture<"SaleCollectionPanel">("gems");
    Press("TabConversion");
    Picture<"SaleCollectionPanel">("feast");
    Press("TabEvent");
    Picture<"SaleCollectionPanel">("season");
    Press("SaleEvent/Info");
    Picture<"SaleCollectionPanel">("season_info");

    // Hides the sales at 0 and 1, the latter being the index used for sale_energy_2 above, before
    // other sales are spawned.
    for (const int index : {0, 1}) sales->HideByCheat(index);
    sales->SpawnByCheat(2, "sale_gem_quest_2");
    sales->SpawnByCheat(3, "sale_day_energy_t3");
    Press("TabGemQuest");
    Picture<"SaleCollectionPanel">("gem_quest");
    Press("TabDayEnergy");
    Picture<"SaleCollectionPanel">("day_energy");
    sales->SpawnByCheat(4, "sale_day_gem_t6");
    Press("TabDayGem");
    Picture<"SaleCollectionPanel">("day_gem");
    // TabConversion was pictured as the feast before. After this cheat the same tab is opened
    // again for the picture of the tools.
    sales->SpawnByCheat(6, "");
    MessageManager::SendMessage({QenMessageType::OnDemandIAPBomb});
    Press("TabConversion");
    Picture<"SaleCollectionPanel">("tools");
    Press("TabBomb");
    Picture<"SaleCollectionPanel">("bombs");
}

SCREENS_WITH(WithStore<ScreenTest>, Offers) {
    // firstIAPActive goes with PopupFirstIAP, which has to be closed below once
    // SaleCollectionPanel is gone.
    StartGameAt({.level = 6, .quests = {"q8_02"}, .items = {{"ss_001", 900}}, .changeSave = [](GameData& data) {
                     data.iapPackBought = {"gems_1"};
                     data.growthPackClaim = {1};
                     data.piggyBankState.progress = 270;
                     data.firstIAPActive = true;
                 }});
    Press("RightColumn/Sales");
    Press("SaleCollectionPanel/Panel/Close");
    Press("PopupFirstIAP/Panel/Close");
    Press("RightColumn/Fund");
    Picture<"GrowthPackPanel">();
    Buy("Banner/Buy");
    Press("Thanks/Ok");
    Picture<"GrowthPackPanel">("bought", 2s);
    Press("GrowthPackPanel/Panel/Close");

    Press("Energy/Plus");
    Picture<"SaleProgressEnergyPanel">();
    Press("SaleProgressEnergyPanel/Panel/Close");
    // Closing the energy offer leads on to the build menu, which must be closed too before the
    // right column can be pictured and pressed.
    AwaitThat(IsBuildMenuShowing, "the energy tab to open");
    CloseBuildMenu();
    Picture<"RightPlace">("offers", 1500ms);
    Press("RightColumn/DeepSea");
    Picture<"SaleDeepSeaPanel">();
    Press("Depth0/Claim");
    Buy("Depth1/Buy");
    Press("Depth2/Claim");
    Picture<"SaleDeepSeaPanel">("deeper", 2500ms);
    Press("SaleDeepSeaPanel/Panel/Close");

    Press("RightColumn/PiggyBank");
    Picture<"PiggyPanel">("lesson", 1600ms);
    Press("PiggyHelp/Ok");
    Picture<"PiggyPanel">();
    // Raises the progress from the 270 of the starting save while the panel is open. The panel is
    // then closed and opened again for the picture of the full bank.
    DataController::Data().piggyBankState.progress = 9999;
    Press("PiggyPanel/Panel/Close");
    Play(1s);
    Press("RightColumn/PiggyBank");
    Picture<"PiggyPanel">("full");
    Press("PiggyPanel/Panel/Close");

    Press("Gems/Plus");
    Picture<"FlashSaleGem">();
    // The first close does not end the offer. The same popup is pictured again with a
    // confirmation, and its buy button is used.
    Press("FlashSaleGem/Panel/Close");
    Picture<"FlashSaleGem">("sure");
    Buy("Confirm/Buy");
    // Marks every energy pack as bought through the returned reference, so that Energy/Plus now
    // leads to FlashEnergyGem instead of SaleProgressEnergyPanel.
    DataWrapperProgressEnergy::PackBoughtIndex() = DataWrapperProgressEnergy::GetTotalPack();
    Play(3s);
    Press("Energy/Plus");
    Picture<"FlashEnergyGem">();
    Press("FlashEnergyGem/Panel/Close");
    // After this refusal, the same plus button leads to FlashSale.
    Press("FlashEnergyGem/Confirm/No");
    Press("Energy/Plus");
    Picture<"FlashSale">();
}
