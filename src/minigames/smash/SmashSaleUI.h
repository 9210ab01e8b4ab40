// The sale of Smash: four packs side by side, and all of them in one. It opens by itself once, and again only after a pack
// was bought.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "minigames/smash/SmashEdition.h"

class SmashSaleUI : public BasePopup<SmashSaleUI> {
public:
    void Show(const SmashEdition& ofEdition, bool opensByItself = false);
    // At an opening of the game, if the sale is on and has not shown itself yet.
    static void ShowWhenDue(const SmashEdition& edition);
    // At any time, but at most once in half an hour. Nothing asks for it yet.
    static void AutoShow(const SmashEdition& edition);

private:
    Routine GoWithTheSale();

    Handle<TimeLeft> textTime;
    Handle<Text> textSaleAll;
    std::vector<Handle<SceneObject>> rewardHolders;  // of the four
    std::vector<Handle<SceneObject>> piles;          // of tools, where the rewards leave room
    std::vector<Handle<CustomPack>> buttons;         // theirs, and that of all in one
    Template rewardTemplate;
    Handle<const SmashEdition> edition;
    DESCRIBE(SmashSaleUI, Popup, textTime, textSaleAll, rewardHolders, piles, buttons, rewardTemplate)
};
