#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/story/TutorialController.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithAlbum.h"
#include "tests/support/WithStore.h"

using AlbumWalk = WithAlbum<WithAds<WithStore<ScreenTest>>>;

SCREENS_WITH(AlbumWalk, Album) {
    LetNewsAppear();
    StartGameAt({.level = 8, .quests = {"q9_03"}});
    Picture<"CardEventStartEndUI">();
    Press("Start/On");
    Picture<"CardEventStartEndUI">("packs");
    std::erase(DataController::Data().tutorials, "tut_albums_easter");
    TutorialController::Instance()->ActivateTut("tut_albums_easter");
    Picture<"tut_albums_easter">("icon", 2s);
    Tap("Icon/Content/Spot");
    Picture<"tut_albums_easter">("prize", 2s);
    Tap("Prize/Content/Spot");
    Press("CardThemeUI/Panel/Close");

    for (int card = 1; card <= 5; ++card) Own("1_" + std::to_string(card), card);
    for (const char* card : {"2_1", "2_4", "3_2", "5_1", "5_3", "5_6", "6_2", "9_1"}) Own(card, 2);
    CardCollection::Data().initTimeStamp -= 3 * 86400;
    StartAds();
    Press("LowerStrip/Album");
    Press("SalePanel/Close");
    Picture<"CardThemeUI">();
    Press("Themes/Theme5");
    Picture<"CardThemeUI">("theme");
    Press("Cards/Card0");
    Picture<"CardThemeUI">("card");
    Press("Page/Dark");
    Press("Page/Close");
    Press("Main/Stars");
    Picture<"CardThemeUI">("store");
    Press("Store/Close");
    Press("Main/Offer");
    Picture<"CardThemeUI">("sale");
    Press("SalePanel/Close");
    Press("CardThemeUI/Panel/Close");
    AwaitGone("CardThemeUI");
    DataController::Data().iapPackBought = {"gems_1"};
    *TimeManager::alterTime += 4 * 86400;
    Press("LowerStrip/Album");
    Press("Main/Offer");
    Picture<"CardThemeUI">("sale_for_money");
    Press("SalePanel/Close");

    Own("1_6", 1);
    for (int theme = 1; theme <= 5; ++theme) DataWrapperItem::AddItem("card_pack_" + std::to_string(theme), 1);
    Press("CardThemeUI/Panel/Close");
    Picture<"CardRewardUI">("pack", 1500ms);
    Press("CardRewardUI/Open");
    Picture<"CardRewardUI">("cards", 4s);
    Press("CardRewardUI/Skip");
    Picture<"CardRewardUI">("all", 2s);
    Press("CardRewardUI/Continue");
    Picture<"FinishSetUI">("", 2s);
}

SCREENS_WITH(AlbumWalk, AlbumFull) {
    LetNewsAppear();
    StartGameAt({.level = 8, .quests = {"q9_03"}});
    Press("CardEventStartEndUI/Panel/Ok");
    for (int theme = 1; theme <= 9; ++theme)
        for (int card = 1; card <= 6; ++card) Own(std::to_string(theme) + "_" + std::to_string(card), 1);
    OpenCardPacks();
    for (int theme = 1; theme <= 9; ++theme) {
        Await("FinishSetUI/Continue");
        Tap("FinishSetUI");
        AwaitGone("FinishSetUI");
    }
    Picture<"FinishAllSet">("", 3s);
    Tap("FinishAllSet");
    Press("RewardPanel/Panel/Collect");
    Picture<"CardEventStartEndUI">("over");
}
