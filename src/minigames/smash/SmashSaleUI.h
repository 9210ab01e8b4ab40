// The sale of Smash: four packs, and one that contains all of them. It opens by itself once, and again only after a purchase.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "minigames/smash/SmashEdition.h"

class SmashSaleUI : public BasePopup<SmashSaleUI> {
public:
    void Show(const SmashEdition& ofEdition, bool opensByItself = false);
    // Called when the board opens. Shows the popup if the sale is open and has not opened by itself before.
    static void ShowWhenDue(const SmashEdition& edition);
    // Shows the popup, at most once in half an hour.
    static void AutoShow(const SmashEdition& edition);

private:
    Routine CloseWhenSaleEnds();

    Handle<TimeLeft> textTime;
    Handle<Text> textSaleAll;
    std::vector<Handle<SceneObject>> rewardHolders;  // of the four packs
    std::vector<Handle<SceneObject>> piles;          // pictures of tools, shown if there is room
    std::vector<Handle<CustomPack>> buttons;         // of the four packs, and of the combined one
    Template rewardTemplate;
    Handle<const SmashEdition> edition;
    DESCRIBE(SmashSaleUI, Popup, textTime, textSaleAll, rewardHolders, piles, buttons, rewardTemplate)
};
