// Eight days of play: the game is started every morning and every evening.
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Utils.h"
#include "game/gifts/calendar/DailyRewardCalendar.h"
#include "game/quests/daily/DailyQuestController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/trade/OrderBoard.h"
#include "tests/support/OnTheFarm.h"

namespace {
class EightDaysTest : public OnTheFarm<GameTest> {
protected:
    void ComeBackAfter(std::int64_t seconds) {
        Clock::Sleep(double(seconds));
        RunTest::Restart();
        Strings::Select("en");
        ChangeContent("texts/PirateWheelData.json", R"("ss_000", "quantity": 5, "rate": 10)", R"("m_23", "quantity": 7, "rate": 100)");
        StartGame();
        AwaitGone("Curtain");
        ClosePopups();
    }
    // Closes all popups that have opened by themselves.
    void ClosePopups() {
        for (bool closed = true; closed;) {
            Play(1.5s);
            closed = false;
            for (const char* way : {"PopupGift", "LevelupUI/Close", "DailyRewardPanel/Panel/Close", "DailyQuestPanel/Panel/Close",
                                    "SaleCollectionPanel/Panel/Close", "PopupFirstIAP/Panel/Close", "TradeBoatUI/Panel/Close"}) {
                if (!Exists(way)) continue;
                Press(way);
                closed = true;
                break;
            }
        }
    }
    int GainOf(std::string_view item, const std::function<void()>& deed) {
        const int before = Owned(item);
        deed();
        return Owned(item) - before;
    }

    void Sow() {
        TapThing(*Plot(0));
        Await("Seeds/p_01");
        SweepFrom("Seeds/p_01");
    }
    void Reap() {
        TapThing(*Plot(0));
        SweepFrom("Panel/Cutter");
        Play(1s);
    }
    void SpinIfFree() {
        TapThing(*First<Decoration>("d_57"));
        Play(1s);
        if (Exists("Spins/Free")) {
            Tap("Spins/Free");
            Play(6s);
        }
        Press("PirateWheel/Panel/Close");
        Play(0.5s);
    }
    void ClaimIfDone(const std::string& quest) {
        Press("LowerStrip/DailyQuests");
        Play(0.6s);
        if (Exists(quest + "/Claim")) Tap(quest + "/Claim");
        ClosePopups();
    }
    void FillAnOrder() {
        Look("TradeBoat");
        Press("TradeBoat/Moored");
        Play(1.2s);
        Press(Exists("Request0/Open/Give") ? "Request0/Open/Give" : "Request0/Open/Buy");
        ClosePopups();
    }
};
}

TEST_F(EightDaysTest, CalendarQuestsWheelBoatAndCropsEachPayOnce) {
    StartGameAt({.level = 5, .quests = {"q5_07"}, .items = {{"ss_001", 500}, {"ss_000", 500}}, .changeSave = [](GameData&) {
                     Preferences::Delete("complete_daily_reward");
                 }});
    ClosePopups();
    PutUpPlots(2);
    Sow();
    DataWrapperStorage::AddObjectToStorage("d_57", 1);
    PlaceFromMenu("Stored", "d_57");

    for (int day = 1; day <= 8; ++day) {
        std::string errand;
        for (const bool morning : {true, false}) {
            SCOPED_TRACE(testing::Message() << "day " << day << (morning ? ", morning" : ", evening"));
            const std::int64_t now = TimeManager::UnixTimeNow();
            ComeBackAfter(!morning ? 3600 * 5 : day == 1 ? 600 : Utils::GetNextDayUnixTime(now) - now + 3600 * 8);
            if (day < 7) EXPECT_EQ(DailyRewardCalendar::CountClaimed(), day);
            EXPECT_EQ(DataWrapperInfo::CurrentMap().animalStates.size(), day < 7 ? 0u : 1u) << "the gift of the seventh day is a dog";

            EXPECT_EQ(GainOf("m_10", [&] { Reap(); }), 2);
            Sow();
            EXPECT_EQ(GainOf("m_23", [&] { SpinIfFree(); }), morning ? 7 : 0);

            if (morning) {
                errand = DataWrapperQuest::GetActiveDailyQuests().at(0)->id;
                DailyQuestController::GetDailyQuestProgress(errand)->progress =
                    DailyQuestController::Get().GetDailyQuestKind(errand)->GetRequirementCount();
            }
            const CountObject reward = ConfigWrapperQuest::GetDailyQuestData(errand)->reward;
            EXPECT_EQ(GainOf(reward.id, [&] { ClaimIfDone(errand); }), morning ? reward.count : 0);

            FillAnOrder();
            EXPECT_EQ(OrderBoard("os_1").State()->point, 1) << "the boat has left and returned, so its points start over";
        }
    }
    EXPECT_THAT(errors, testing::IsEmpty());
}
