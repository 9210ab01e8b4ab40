#include "game/core/RemoteSettings.h"
#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardCollection.h"
#include "game/events/album/CardConfigController.h"
#include "game/rewards/CardPackOpener.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithStore.h"

namespace {
// An album that began three days ago, and ends in twenty.
class WithAlbum : public WithAds<WithStore<ScreenTest>> {
protected:
    WithAlbum() {
        const std::int64_t now = Clock::UnixNow();
        ChangeContent("texts/Config/ConfigEventSetting.json", "[",
                      R"([{"eventName":"Album_Easter_2026_01","timeOffset":1440,"timeSaleOffset":2880,"unlockQuest":"q9_03","timeStart":)" +
                          std::to_string(now - 3 * 86400) + R"(,"timeEnd":)" + std::to_string(now + 20 * 86400) + "}");
        RemoteSettings::Activate();
    }
    void Own(const std::string& card, int count) { CardCollection::AddCard("easter_" + card, count); }
};
}

SCREENS_WITH(WithAlbum, Album) {
    StartGameAt({.level = 8, .quests = {"q9_03"}});
    Picture<"CardEventStartEndUI">();
    Press("Start/On");
    Picture<"CardEventStartEndUI">("packs");
    Press("CardEventStartEndUI/Panel/Ok");

    for (int card = 1; card <= 6; ++card) Own("1_" + std::to_string(card), card);
    for (const char* card : {"2_1", "2_4", "3_2", "5_1", "5_3", "5_6", "6_2", "9_1"}) Own(card, 2);
    for (int theme = 1; theme <= 5; ++theme) DataWrapperItem::AddItem("card_pack_" + std::to_string(theme), 1);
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

    OpenCardPacks();
    Picture<"CardRewardUI">("pack", 1500ms);
    Press("CardRewardUI/Open");
    Picture<"CardRewardUI">("cards", 4s);
    Press("CardRewardUI/Skip");
    Picture<"CardRewardUI">("all", 2s);
    Press("CardRewardUI/Continue");
    Picture<"FinishSetUI">("", 2s);
}

SCREENS_WITH(WithAlbum, AlbumFull) {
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
