// Scenery and sounds that change with the story, mainly on the jungle island (4) and the event island (103).
#include "game/core/MessageManager.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/island/CameraController.h"
#include "game/quests/main/QuestElement.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/scenery/ChangeColorTexture.h"
#include "runtime/animation/Puppet.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/sound/AudioSource.h"
#include "tests/game/crafting/WorkshopTest.h"
#include "tests/support/Abroad.h"

namespace {
const Color white{1, 1, 1, 1};
// The colours of the river from its first state to its last. The index is RiverState::stage: 0
// before the cleaning quests, 2 once q_4_14 is done and 3 after q_4_18.
const std::array river{*ParseColor("#B08A58"), *ParseColor("#A8B464"), *ParseColor("#62CCAC"), *ParseColor("#62E6FF")};

class SceneryTest : public Abroad<WorkshopTest> {
protected:
    // An unexpected error in the log fails the test, even if all its own checks pass.
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    // The quest must be on the quest panel at this moment, because the element is used without a
    // check for null.
    static void Complete(const std::string& quest) { QuestPanel::Instance()->GetQuestElement(quest)->CompleteAsIfFulfilled(); }
    static Color ColorOf(std::string_view name) { return FindByName(name)->Get<SpriteRenderer>()->GetColor(); }
    static bool IsPlaying(std::string_view effect) { return FindByName(effect)->Get<ParticleEffect>()->IsPlaying(); }
    static std::string Music() { return FindByName("MusicSource")->Get<AudioSource>()->Clip().Key(); }
    static Vector2 View() { return Camera::Main()->Object().Position().XY(); }
    // Allows for a camera that has not quite settled: (0.1, -1.1) counts as (0, -1), since the
    // distance is about 0.14.
    static bool LooksAt(Vector2 place) { return (View() - place).Length() < 0.2f; }
    // The short play after the camera moves gives sounds and effects time to react to the new view
    // before they are checked.
    void LookAndListen(std::string_view name) {
        Look(name);
        Play(100ms);
    }
};

// One row of the river test: the last quest completed before arrival, and the look that the river
// must then have.
struct RiverState {
    const char* lastQuest;
    bool hasBanks;
    std::size_t stage;
};
class RiverTest : public SceneryTest, public testing::WithParamInterface<RiverState> {};
// The quest id becomes part of the test name, so it may contain only letters, digits and
// underscores.
INSTANTIATE_TEST_SUITE_P(, RiverTest,
                         testing::Values(RiverState{"q_4_6", false, 0}, RiverState{"q_4_17", true, 2}, RiverState{"q_4_18", true, 3}),
                         [](const auto& info) { return std::string(info.param.lastQuest); });
}

TEST_P(RiverTest, LookOnArrivalMatchesCompletedQuests) {
    // The quest is already complete when the island loads, so the look must come from the saved
    // state and not from an event during play.
    StartOnIsland(4, {.level = 14, .quests = {GetParam().lastQuest}});
    EXPECT_EQ(Exists("JungleRiver/Banks"), GetParam().hasBanks);
    for (const char* water : {"Water/River", "Water/UpperRiver", "Waterfall/Sheet"})
        EXPECT_EQ(ColorOf(water), river[GetParam().stage]) << water;
    // Both effects belong to the moment of change, so neither may play when the player merely
    // arrives.
    EXPECT_FALSE(IsPlaying("Glitter") || IsPlaying("Splashes"));
}

TEST_F(SceneryTest, ClearedLogjamShowsBanksAfterCameraArrives) {
    StartOnIsland(4, {.level = 11, .quests = {"q_4_6"}, .items = {{"t_400", 9}, {"t_01", 9}, {"t_09", 9}}, .bridges = {"br_4_1"}});
    Visit("b_402");
    for (const char* row : {"Row1/Use", "Row2/Use", "Row3/Use"}) Press(row);
    AwaitThat([] { return DataWrapperQuest::IsQuestCompleted("q_4_7"); }, "the logjam to be cleared");
    // This check at 1.8 s and the next at 2.2 s enclose the change. The camera must have arrived
    // by the first, while the banks may appear only between the two.
    Play(1800ms);
    EXPECT_TRUE(LooksAt({0, -1}));
    EXPECT_FLOAT_EQ(CameraController::Instance()->Size(), CameraController::overview);
    EXPECT_FALSE(Exists("JungleRiver/Banks"));
    Play(400ms);
    EXPECT_TRUE(Exists("JungleRiver/Banks") && IsPlaying("Splashes"));
    // Clearing the logjam adds the banks but leaves the water in its first colour. Later quests
    // clean it.
    EXPECT_EQ(ColorOf("Water/River"), river[0]);
    Play(8s);
    EXPECT_LT(CameraController::Instance()->Size(), CameraController::overview) << "the camera zooms in again to show the next quest";
}

TEST_F(SceneryTest, CleaningQuestClosesCraftingPopupAndClearsWater) {
    StartOnIsland(4, {.level = 12, .quests = {"q_4_12"}, .buildings = {{"b_401", 1}}});
    Visit("b_401");
    const Vector2 atTheHut = View();
    Complete("q_4_13");
    // Three seconds are longer than the 2.2 s within which the cleaning quest below acts, so a
    // change here would not be missed for being late.
    Play(3s);
    EXPECT_TRUE(Exists("CraftingUI") && LooksAt(atTheHut)) << "this quest does not clean the water";

    Await("Box/Skip");
    Complete("q_4_14");
    Play(1800ms);
    // The popup must be closed before the water changes, or it would cover the view. The old
    // colour is still expected at 1.8 s and the new one at 2.2 s.
    EXPECT_FALSE(Exists("CraftingUI"));
    EXPECT_TRUE(LooksAt(FindByName("Cleaning")->Position().XY()));
    EXPECT_EQ(ColorOf("Water/River"), river[1]);
    Play(400ms);
    EXPECT_EQ(ColorOf("Water/River"), river[2]);
    EXPECT_TRUE(IsPlaying("Glitter"));
}

TEST_F(SceneryTest, PottersHutCraftsNets) {
    StartOnIsland(4, {.level = 10, .quests = {"q_4_3"}, .items = {{"m_401", 20}, {"m_20", 20}}, .buildings = {{"b_401", 1}}});
    Visit("b_401");
    DragCard("t_400");
    Leave("CraftingUI");
    // Moves the clock on so that the craft is finished and its Ready bubble can be pressed.
    Wait(1h);
    Press("b_401/Bubbles/Row/Bubble/Ready");
    Play(100ms);
    // The starting items include no t_400, so the one owned now was made in the hut.
    EXPECT_EQ(Owned("t_400"), 1);
}

TEST_F(SceneryTest, WaterfallJoinsMusicAndTempleReplacesItNearCamera) {
    StartOnIsland(4, {.level = 10, .quests = {"q_3_18"}});
    // Puts a helper where the temple music would start, while the camera stays where it is.
    FindByName("Peter")->SetPosition(FindByName("Chant")->Position());
    Play(100ms);
    EXPECT_EQ(Music(), "island_4") << "the music depends on the camera, not on helpers";

    LookAndListen("Rushing");
    // The waterfall is an extra sound beside the music, whose clip stays the same. The temple
    // below replaces the clip itself.
    EXPECT_TRUE(Exists("Sounds/waterfall"));
    EXPECT_EQ(Music(), "island_4");
    LookAndListen("b_4");
    EXPECT_FALSE(Exists("Sounds/waterfall"));
    EXPECT_EQ(Music(), "rain_temple");
    LookAndListen("b_401");
    EXPECT_EQ(Music(), "island_4");

    // Returns to the waterfall so that its sound is running when the player sails away. Otherwise
    // the check after SailTo would pass without showing that leaving stops it.
    LookAndListen("Rushing");
    SailTo(1);
    EXPECT_FALSE(Exists("Sounds/waterfall"));
    EXPECT_EQ(Music(), "island_1");
}

TEST_F(SceneryTest, SprayPlaysOnlyWhileVisible) {
    StartOnIsland(4, {.level = 10, .quests = {"q_3_18"}});
    // The spray is outside the view at the start, and an effect out of sight must not play.
    EXPECT_FALSE(IsPlaying("JungleRiver/Spray"));
    LookAndListen("Rushing");
    EXPECT_TRUE(IsPlaying("JungleRiver/Spray"));
    LookAndListen("b_403");
    EXPECT_FALSE(IsPlaying("JungleRiver/Spray"));
}

TEST_F(SceneryTest, FinalQuestClearsLakeForever) {
    // Returns the colours in the same order as murky below, so the two arrays can be compared
    // directly.
    const auto waters = [] { return std::array{ColorOf("Moonmere/Mere"), ColorOf("MereFall/Sheet"), ColorOf("WestFall/Sheet")}; };
    const std::array murky{*ParseColor("#9458A0"), *ParseColor("#9460A0"), *ParseColor("#A870B0")};
    StartOnIsland(103, {.level = 14, .quests = {"q_103_14"}});
    Complete("q_103_15");
    // The last quest changes the water within 2.2 s, so after 4 s it is clear that this earlier
    // quest does not change it.
    Play(4s);
    EXPECT_EQ(waters(), murky);

    Complete("q_103_16");
    Play(1800ms);
    EXPECT_EQ(waters(), murky);
    EXPECT_TRUE(Camera::Main()->Sees(FindByName("MereFall")->Position()));
    // The change falls between 1.8 s and 2.2 s, after the camera has the waterfall in view. The
    // sprites turn white by then, but Murk lies over them and needs up to another second to
    // vanish.
    Play(400ms);
    EXPECT_THAT(waters(), testing::Each(white));
    EXPECT_TRUE(Exists("Murk")) << "the murky water is still fading out";
    Play(1s);
    EXPECT_FALSE(Exists("Murk"));

    // Arrives on the island again, so the clear water must now follow from the completed quest and
    // not from the animation just played.
    SailTo(103);
    EXPECT_THAT(waters(), testing::Each(white));
    EXPECT_FALSE(Exists("Murk"));
}

TEST_F(SceneryTest, MoonBrightensWhenElderGlowcapIsUpgraded) {
    StartOnIsland(103, {.level = 14, .quests = {"q_103_13"}, .buildings = {{"b_103", 1}}});
    EXPECT_EQ(ColorOf("Moon"), (Color{92 / 255.f, 120 / 255.f, 149 / 255.f, 1}));
    Raise("b_103");
    Play(3s);
    // The last two digits of this notation do not affect the result: the check below finds the
    // same colour written as #60B3C5.
    EXPECT_EQ(ColorOf("Moon"), ChangeColorTexture::HexToColor("60B3C500"));
    // Neither -1 nor 4 is a valid step, and such a call must leave the current colour as it is.
    for (const int noStep : {-1, 4}) FindByName("Moon")->Get<ChangeColorTexture>()->ChangeTexture(noStep);
    EXPECT_EQ(ColorOf("Moon"), *ParseColor("#60B3C5"));
}

TEST_F(SceneryTest, FeastGuestsArriveOnBeachAndStay) {
    StartGameAt({.level = 25, .quests = {"q25_01", "q_6_24"}});
    const auto boats = [] { return FindByName("Homecoming/Boats")->Get<Puppet>()->Current(); };
    EXPECT_EQ(boats(), "away");
    // Stands in for the player reading the dialog to its end. The scenery listens for this
    // message.
    MessageManager::SendMessage({QenMessageType::OnCompleteDialog, "d_feast"});
    Play(6s);
    EXPECT_EQ(boats(), "arrive");
    EXPECT_TRUE(Camera::Main()->Sees(FindByName("Homecoming/Guests/Rosa")->Position()));
    // Notes where guests and boats ended up. The second dialog would show them again, and a
    // restarted animation would differ from these values half a second later.
    const auto landed = FindByName("Homecoming/Guests")->LocalScale();
    const auto moored = FindByName("Homecoming/Boats")->LocalPosition();
    MessageManager::SendMessage({QenMessageType::OnCompleteDialog, "d_homecoming"});  // during the same visit
    Play(500ms);
    EXPECT_EQ(FindByName("Homecoming/Guests")->LocalScale(), landed);
    EXPECT_EQ(FindByName("Homecoming/Boats")->LocalPosition(), moored);
    EXPECT_THAT(errors, testing::IsEmpty());
}
