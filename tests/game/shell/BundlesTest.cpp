/*
 * Tests how the game fetches, retries and cleans up downloadable bundles, using a fake source in
 * place of a server. The fixture registers the fake before any game starts and keeps a pointer to
 * it, so a test can change sizes and failures while the game runs. Answers arrive through delayed
 * routines, so time must be played before a result is checked.
 */
#include "game/core/MessageManager.h"
#include "game/shell/bundles/RemoteBundleController.h"
#include "tests/support/GameTest.h"

namespace {
// Fake source of bundles. The test sets the size of each one, and how many of its downloads fail.
struct ScriptedAssets : RemoteAssets::Absent {
    void GetDownloadSize(const std::string& tag, std::function<void(std::optional<std::int64_t>)> then) override {
        // A bundle that has been downloaded has nothing left to fetch, hence 0. A tag missing from
        // sizes gets an empty entry, which means that its size is unknown.
        const auto size = present.contains(tag) ? 0 : sizes[tag];
        Routines::DelayInvoke([then = std::move(then), size] { then(size); }, 0.1);
    }
    std::shared_ptr<const BundleDownload> Download(const std::string& tag, std::function<void(bool)> then) override {
        ++downloads[tag];
        // Counts down the planned failures. With 2, the first and second downloads fail, and the
        // third and later ones succeed.
        const bool succeeds = failures[tag]-- <= 0;
        Routines::DelayInvoke(
            [this, tag, then = std::move(then), succeeds] {
                if (succeeds) present.insert(tag);
                then(succeeds);
            },
            seconds);
        return std::make_shared<BundleDownload>(2000000, 500000);
    }
    std::filesystem::path Cache() const override { return cache; }

    std::filesystem::path cache;
    std::map<std::string, std::optional<std::int64_t>> sizes{{"Map_1", 0}, {"Map_2", 0}};
    std::map<std::string, int> failures, downloads;
    std::set<std::string> present;
    double seconds = 1;
};

struct BundlesTest : GameTest {
    BundlesTest() { Service<RemoteAssets>::Use(assets); }
    std::shared_ptr<ScriptedAssets> assets = std::make_shared<ScriptedAssets>();
};

TEST_F(BundlesTest, FailedDownloadIsRetriedUntilItSucceeds) {
    struct Listener : Referable, IMessageHandle {
        void HandleMessage(const Message& message) override { received.push_back(message.Get<std::string>(0)); }
        std::vector<std::string> received;
    } listener;
    MessageManager::AddSubscriber(QenMessageType::OnCompleteDownloadBundle, &listener);
    assets->sizes["Map_2"] = 2000000;
    assets->failures["Map_2"] = 2;
    StartGameAt({.level = 3});
    EXPECT_TRUE(listener.received.empty()) << "the game starts without the missing bundle";
    // Each round passes 15 minutes in steps of 60 s, which lets the next retry begin. The 3 s then
    // cover the size query (0.1 s) and the download (1 s).
    for (int tries = 0; tries < 3; ++tries) {
        for (int minute = 0; minute < 15; ++minute) Step(60);
        Play(3s);
    }
    EXPECT_EQ(listener.received, (std::vector<std::string>{"Map_2"}));
    // Two failures and one success. A fourth download would mean that retries go on after the
    // bundle has arrived.
    EXPECT_EQ(assets->downloads["Map_2"], 3);
}

TEST_F(BundlesTest, BundleOfUnknownSizeIsNotTreatedAsPresent) {
    StartNewGame();
    assets->sizes["Map_2"] = std::nullopt;
    bool arrived = false;
    const auto bundles = RemoteBundleController::Instance();
    bundles->DownloadBundle("Map_2", [&] { arrived = true; });
    EXPECT_TRUE(bundles->IsBundleDownloading("Map_2"));
    // A request for a tag that is already being handled is dropped, and its callback is never
    // called.
    bundles->DownloadBundle("Map_2", [] { FAIL() << "a second request started while the first is running"; });
    Play(1s);
    EXPECT_FALSE(arrived);
    // A known size of 0 means that nothing is missing, so the callback runs. This also shows that
    // the failed query no longer blocks the tag.
    assets->sizes["Map_2"] = 0;
    bundles->DownloadBundle("Map_2", [&] { arrived = true; });
    Play(1s);
    EXPECT_TRUE(arrived);
}

TEST_F(BundlesTest, UpdateDeletesUnusedBundleVersions) {
    assets->cache = folder / "Shared";
    const auto version = [&](const std::string& name) { return assets->cache / "map" / name; };
    // The map is sorted by key, so the list with v2 is tried first and v1 is deleted. The second
    // round creates both folders again and must keep them.
    for (const auto& [used, left] : std::map<std::string, bool>{{R"(["v2"])", false}, {"[]", true}}) {
        for (const std::string name : {"v1", "v2"}) std::filesystem::create_directories(version(name));
        Files::Write(folder / "content/texts/bundle_active.json", R"({"m_InternalIds":)" + used + "}");
        Content::SetFolders({folder / "content", "content", Paths::GeneratedContent()});
        StartNewGame();
        EXPECT_TRUE(std::filesystem::exists(version("v2")));
        EXPECT_EQ(std::filesystem::exists(version("v1")), left) << "an empty list is a build error, so nothing is deleted";
        // Without a stored build version the next start counts as an update, which is when old
        // versions are deleted.
        Preferences::Delete("build_version");
        Kill();
        // The fake is registered again because the next round starts a new game after Kill.
        Service<RemoteAssets>::Use(assets);
    }
}
}
