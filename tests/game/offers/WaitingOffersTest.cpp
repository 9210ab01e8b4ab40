// Offers that wait for their turn while news pauses.
#include "game/offers/sales/QuestSale.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "tests/game/offers/OfferTest.h"

using namespace testing;

namespace {
class WaitingOffersTest : public OfferTest {
protected:
    void StartDuringPause(const Progress& progress) {
        LetNewsAppear();
        *NewsQueue::pauseSeconds = 30;
        StartGameAt(progress);
    }
};

struct Kind {
    const char* name;
    std::string icon, panel;
    Progress progress;
    std::string begin;  // the quest that starts the offer
};
void PrintTo(const Kind& kind, std::ostream* out) { *out << kind.name; }
class OfferOpenedByPlayerTest : public WaitingOffersTest, public WithParamInterface<Kind> {};
}

INSTANTIATE_TEST_SUITE_P(, OfferOpenedByPlayerTest,
                         Values(Kind{"Sale", "Sales", "SaleCollectionPanel", {.level = 5}, "q6_02"},
                                Kind{"GrowthFund", "Fund", "GrowthPackPanel", {.level = 5}, "q4_03"},
                                Kind{"FullPiggyBank",
                                     "PiggyBank",
                                     "PiggyPanel",
                                     {.level = 4,
                                      .quests = {"q5_01"},
                                      .changeSave =
                                          [](GameData& data) {
                                              data.piggyBankState.progress = 480;
                                              data.piggyBankState.hasShowTut = true;
                                          }},
                                     ""}),
                         PrintToStringParamName());

TEST_P(OfferOpenedByPlayerTest, IsNotShownAgain) {
    const Kind& kind = GetParam();
    StartDuringPause(kind.progress);
    if (!kind.begin.empty()) Complete(kind.begin);
    Press("RightColumn/" + kind.icon);
    Play(1s);
    Close(kind.panel);
    Play(60s);
    EXPECT_EQ(OfferInFront(), "");
    Restart(1h);
    Play(60s);
    EXPECT_EQ(OfferInFront(), "");
}

TEST_F(WaitingOffersTest, ExpiredOfferDoesNotDelayNextOne) {
    LetNewsAppear();
    StartGameAt({.level = 5});
    Complete("q6_02");
    Close("SaleCollectionPanel");
    Complete("q7_02");
    SaleCollectionPanel::Instance()->GetSale<SaleGemQuest>()->Hide();
    Complete("q4_03");
    Play(170s);
    EXPECT_EQ(OfferInFront(), "");
    Play(15s);
    EXPECT_EQ(OfferInFront(), "GrowthPackPanel");
}
