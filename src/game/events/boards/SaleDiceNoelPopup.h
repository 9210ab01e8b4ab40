// The sale of throws for the winter board: three packs, and a cheaper bundle of all of them. Offered from the event's
// fourth day on. After a purchase, it pauses for the cooldown of the pack bought.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "runtime/scene/Template.h"

class SaleDiceNoelPopup : public BasePopup<SaleDiceNoelPopup> {
public:
    static bool IsOffered();
    // Returns true once, when the sale should open by itself, and once more after each call of ShowItselfLater.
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
    std::vector<SalePackDiceNoel> salePacks;  // the last one is the bundle of all packs
    Template cell;
    DESCRIBE(SaleDiceNoelPopup, Popup, saleAllText, countdownText, salePacks, cell)
};
