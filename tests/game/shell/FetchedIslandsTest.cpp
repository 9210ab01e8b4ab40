// Island bundles, downloaded from the real local service.
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/bundles/RemoteBundleController.h"
#include "game/shell/bundles/RemoteBundleDependent.h"
#include "game/shell/bundles/RemoteCatalog.h"
#include "game/travel/Travel.h"
#include "runtime/base/Http.h"
#include "runtime/drawing/Sprite.h"
#include "tests/support/WithBundles.h"

namespace {
struct FetchedIslandsTest : WithBundles<GameTest> {
    // Failed downloads are part of normal play here, so they must not be logged as errors either.
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    std::filesystem::path Versions() const { return folder / "data/bundles/Shared/Map_3"; }
    // The path contains the version named in the catalog, so a copy of another version does not
    // count as kept.
    std::filesystem::path Page() const { return Versions() / RemoteCatalog::Read().Find("Map_3")->version / "art/Map_3.page"; }
    bool IsKept() const { return std::filesystem::exists(Page()); }
    std::size_t Downloads() const { return services.Requests("/bundles/Map_3").size(); }
    bool Says(std::string_view name, std::string_view words) const { return TextOf(name).find(words) != std::string::npos; }
    // Flips one bit of the last byte. The file keeps its name and size, so only a check of its
    // contents can notice the damage.
    void Damage() const {
        std::string bytes = *Files::Read(Page());
        bytes.back() ^= 1;
        Files::Write(Page(), bytes);
    }
    void SailToTheReef() {
        // The map may still be open from an earlier step.
        if (!Exists("MapUIPopup")) Press("Buttons/Map");
        Play(1s);
        Press("Island3/Isle");
        PlayUntilScene("MAP_3");
        EXPECT_TRUE(Exists("r_50"));
    }
};

TEST_F(FetchedIslandsTest, IslandIsDownloadedOnceAndThenWorksOffline) {
    StartWithTheReefOpen();
    EXPECT_TRUE(IsKept());
    EXPECT_FALSE(Sprite::Find("Gameplay/r_50.png")) << "its sprites are loaded when the island is entered";
    Restart();
    // Still one request after the restart: the copy on disk was used.
    EXPECT_EQ(Downloads(), 1u);

    // From here on the island can only come from the disk.
    services.Stop();
    Restart();
    SailToTheReef();
}

TEST_F(FetchedIslandsTest, SlowDownloadShowsBarButDoesNotBlockStart) {
    BeginWithASlowLine(100000);
    AwaitThat(
        [&] {
            // Waits until the text has left 0 percent while the amount is still below one, so the
            // bar is seen at work early in the download.
            return Exists("Download/Percent") && Says("Download/Percent", "Fetching islands: 00.") && !Says("Download/Percent", "(0%)");
        },
        "the download to make progress");
    // 40 steps of 0.25 s make 10 s, after which the game must go on to the first island without
    // the bundle.
    for (int texts = 0; texts < 40; ++texts) Step(0.25);
    PlayUntilScene("MAP_1");
    EXPECT_FALSE(IsKept());

    Restart();  // aborts the slow download; the next one is fast
    EXPECT_TRUE(IsKept());
    BeginAgain();
    // Checks each frame up to the loading scene, since a bar shown only briefly would be missed by
    // a single check at the end.
    while (!Scenes::Find("LOADING")) {
        ASSERT_FALSE(Exists("Download"));
        Step();
    }
}

TEST_F(FetchedIslandsTest, DamagedDownloadIsDiscardedAndRetriedUntilIslandOpens) {
    // Four faults are set up, each of which spoils one download: a shortened file, altered bytes,
    // a web page in place of the bundle, and a failed request. The fifth download is the first
    // good one.
    services.Operate("cut", "1", "/bundles");
    services.Operate("garble", "1", "/bundles");
    services.Operate("reply", "/bundles", "200", "<html>Sign in to this network</html>");
    services.Operate("fail", "1", "/bundles");
    StartWithTheReefOpen();
    Press("Buttons/Map");
    for (std::size_t tries = 2; tries <= 4; ++tries) {
        AwaitThat([&] { return Downloads() == tries && Says("Island3/Isle/Why", "failed"); }, "the download to fail");
        EXPECT_FALSE(IsKept());
        // 900 s are 15 minutes, after which the next attempt is made.
        Step(900);
    }
    AwaitGone("Island3/Isle/Why");
    SailToTheReef();
}

TEST_F(FetchedIslandsTest, DamagedCacheIsDownloadedAgain) {
    StartWithTheReefOpen();
    Damage();
    Restart();
    // The damage is found at the start, and the bundle is fetched a second time.
    EXPECT_EQ(Downloads(), 2u);
    SailToTheReef();

    std::filesystem::remove_all(Versions());  // deleted while the game runs
    // The loss is noticed only when the player travels. The island must then be fetched before its
    // scene opens.
    Travel::GoToMap(3);
    Step();
    PlayUntilScene("MAP_3");
    EXPECT_TRUE(IsKept());
}

TEST_F(FetchedIslandsTest, UnavailableIslandShowsReasonAndLeadsHome) {
    services.Stop();
    StartWithTheReefOpen();
    // With no connection the map gives that as the reason, instead of saying that the download
    // failed.
    Http::SetReachable([] { return false; });
    Press("Buttons/Map");
    Await("Island3/Isle/Why", "Connect to the internet to fetch this island");

    Travel::GoToMap(3);
    PlayUntilScene("Unfetched");
    Restart();
    // The current map changes only on arrival, so a restart from the waiting scene leads back to
    // island 1.
    EXPECT_EQ(DataWrapperInfo::CurrentMap().id, 1) << "the game was closed before the island was reached";

    Travel::GoToMap(3);
    PlayUntilScene("Unfetched");
    Press("Notice/Panel/Button");
    PlayUntilScene("MAP_1");
}

TEST_F(FetchedIslandsTest, UpdateReplacesOldIslandVersion) {
    StartWithTheReefOpen();
    // The page lies in <version>/art, so two steps up give the version folder. Renamed, it looks
    // like a leftover of an older version, and the current one is missing.
    std::filesystem::rename(Page().parent_path().parent_path(), Versions() / "earlier");
    // Differs from the running build, so the restart counts as an update.
    Preferences::SetText("build_version", "0.9");
    Restart();
    EXPECT_TRUE(IsKept());
    EXPECT_FALSE(std::filesystem::exists(Versions() / "earlier"));
}

TEST_F(FetchedIslandsTest, LevelUpDownloadsItsIslandAndInvalidTagsAreIgnored) {
    StartGameAt({.level = 5});
    // None of these is a bundle name, and the first two would point outside the bundle folder. The
    // folder is not even created for them.
    for (const std::string tag : {"../../Map_3", "/etc/passwd", ""}) RemoteBundleController::Instance()->DownloadBundle(tag);
    Play(1s);
    EXPECT_FALSE(std::filesystem::exists(folder / "data/bundles"));
    while (DataWrapperInfo::Level() < 6) DataWrapperInfo::AddExp(50);
    // Reaching level 6 is enough to start the download. The map need not be opened.
    AwaitThat([&] { return IsKept(); }, "the island to be downloaded");
}

TEST_F(FetchedIslandsTest, BridgeStaysLockedUntilItsBundleIsDownloaded) {
    StartWithTheReefOpen();
    SailToTheReef();
    // The handle becomes empty when the component is destroyed, which the last check relies on.
    const Handle<RemoteBundleDependent> bridge = FindByName("br_3_1")->Get<RemoteBundleDependent>();
    int passed = 0;
    Damage();
    // This call finds the damaged file and starts the second download, but it does not keep the
    // callback for later. Only a new call, made once the bundle is there, lets the player pass.
    bridge->CheckBundle([&] { ++passed; });
    AwaitThat([&] { return Exists("Notify") && Downloads() == 2 && !RemoteBundleController::Instance()->IsBundleDownloading("Map_3"); },
              "the second download to finish");
    EXPECT_EQ(passed, 0);
    bridge->CheckBundle([&] { ++passed; });
    Play(100ms);
    EXPECT_EQ(passed, 1);
    EXPECT_FALSE(bridge) << "the component removes itself once the bundle is there";
}
}
