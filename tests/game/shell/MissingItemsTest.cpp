#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/CraftingView.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/missing/ResourceMissingMultiple.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "tests/support/GameTest.h"

// Fake of an open recipe, and of a source search that opens a popup.
class Seeker : public Component, public SourceFinder, public CraftingView {
public:
    void FindSource(std::string_view id) override {
        sought = id;
        InternetWarningPopup::Instance()->Show(InternetWarningPopup::WarningType::DownloadResource);
    }
    void Close() override { isClosed = true; }
    std::string sought;
    bool isClosed = false;
    DESCRIBE(Seeker, Component)
};
REGISTER(Seeker)

namespace {
struct MissingItemsTest : GameTest {
    MissingItemsTest() { StartNewGame(); }
    static void OpenThePopups() { DataWrapperQuest::CompleteQuest("q2_09"); }
    int bought = 0;
};

TEST_F(MissingItemsTest, BeginnersGetNoOffer) {
    ResourceMissingSingle::Instance()->Show("m_21", 3, [] {});
    EXPECT_FALSE(Exists("ResourceMissingSingle"));
}

TEST_F(MissingItemsTest, ItemIsBoughtOnceIfGemsSuffice) {
    OpenThePopups();
    DataWrapperItem::SetItem("m_21", 0);
    DataWrapperItem::SetGem(0);
    ResourceMissingSingle::Instance()->Show("m_21", 3, [this] { ++bought; });
    Play(500ms);
    const int price = std::stoi(TextOf("Buy/Price/Amount"));
    EXPECT_GT(price, 0);
    Tap("ResourceMissingSingle/Panel/Buy");
    EXPECT_EQ(Owned("m_21"), 0) << "the player has no gems to pay";
    Await("ShopPanel/Panel/Close");
    Tap("ShopPanel/Panel/Close");
    Await("ResourceMissingSingle/Panel/Buy");

    DataWrapperItem::SetGem(price + 1);
    Press("ResourceMissingSingle/Panel/Buy");
    ResourceMissingSingle::Instance()->OnClickBuy();
    EXPECT_EQ(Owned("m_21"), 3);
    EXPECT_EQ(DataWrapperItem::Gem(), 1);
    EXPECT_EQ(bought, 1);
}

TEST_F(MissingItemsTest, FindClosesPopupAndRecipeButNotTargetPopup) {
    OpenThePopups();
    for (const auto& finder : Scenes::FindAll<SourceFinder>()) Destroy(Handle(dynamic_cast<Component*>(finder.Peek())));
    const Seeker& seeker = Scenes::Active()->NewObject("Seeker").Add<Seeker>();
    ResourceMissingSingle::Instance()->Show("m_21", 3, [] {});
    Await("Element/Find");
    Tap("Element/Find");
    Play(1s);
    EXPECT_EQ(seeker.sought, "m_21");
    EXPECT_TRUE(seeker.isClosed);
    EXPECT_FALSE(Exists("ResourceMissingSingle"));
    EXPECT_TRUE(Exists("InternetWarningPopup"));
}

TEST_F(MissingItemsTest, AllItemsOfRecipeAreBoughtTogether) {
    OpenThePopups();
    DataWrapperItem::SetGem(1000);
    ResourceMissingMultiple::Instance()->Init({{"m_21", 2}, {"m_22", 1}}, [this] { ++bought; }, {}, {}, "craft_t_01");
    Play(500ms);
    EXPECT_TRUE(Exists("Row/Element2"));
    EXPECT_FALSE(Exists("Row/Element3"));
    Tap("ResourceMissingMultiple/Panel/Buy");
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_EQ(Owned("m_22"), 1);
    EXPECT_EQ(bought, 1);
    Play(500ms);
    EXPECT_FALSE(Exists("ResourceMissingMultiple"));
}
}
