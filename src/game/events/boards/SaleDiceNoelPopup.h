// Throws for the winter board, on sale: three packs, and all of them together for less. It is offered from the board's fourth
// day on; after a purchase it rests for as long as the pack bought says.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "runtime/scene/Template.h"

class SaleDiceNoelPopup : public BasePopup<SaleDiceNoelPopup> {
public:
    static bool IsOffered();
    // Once, until the board is explained anew.
    static bool ShouldShowItself();
    static void ShowItselfLater();

    void Show();

private:
    struct SalePackDiceNoel {
        Handle<SceneObject> contents;
        Handle<CustomPack> btnBuy;
        FIELDS(SalePackDiceNoel, contents, btnBuy)
    };
    void InitData();

    Handle<Text> saleAllText;
    Handle<TimeLeft> countdownText;
    std::vector<SalePackDiceNoel> salePacks;  // the last one holds them all
    Template cell;
    DESCRIBE(SaleDiceNoelPopup, Popup, saleAllText, countdownText, salePacks, cell)
};
