#include "runtime/app/Application.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <csignal>

#include "runtime/base/Files.h"
#include "runtime/base/FolderLock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Strings.h"

namespace {
struct ApplicationTest : testing::Test {
    ApplicationTest() {
        options.headless = true;
        options.data = std::filesystem::path(testing::TempDir()) / ("mirel-application-" + std::to_string(getpid()));
        std::filesystem::remove_all(options.data);
    }
    ~ApplicationTest() override { std::filesystem::remove_all(options.data); }
    int Play(const std::function<void()>& begin) const {
        return Application::Run(options, [&](const Options&) { begin(); });
    }
    Options options;
};

TEST_F(ApplicationTest, RestartKeepsSavedPreferences) {
    const int exitCode = Play([] {
        const int starts = int(Preferences::GetInt("starts")) + 1;
        Preferences::SetInt("starts", starts);
        if (starts < 3) Application::Restart();
        else Application::Quit(starts);
    });
    EXPECT_EQ(exitCode, 3);
}

TEST_F(ApplicationTest, LanguageFollowsDeviceUnlessOptionIsSet) {
    unsetenv("LC_MESSAGES");
    struct Case {
        const char *usual, *overriding, *languages, *option, *spoken;
    };
    for (const auto& [usual, overriding, languages, option, spoken] :
         {Case{"es_MX.UTF-8", "", "", "", "es"}, Case{"vi_VN.UTF-8", "", "vi:es:en", "", "es"}, Case{"vi_VN.UTF-8", "", "", "", "en"},
          Case{"es_MX.UTF-8", "", "", "en", "en"}, Case{"es_MX.UTF-8", "en_GB.UTF-8", "", "", "en"},
          Case{"en_US.UTF-8", "", "es:en", "", "es"}}) {
        setenv("LANG", usual, true);
        setenv("LC_ALL", overriding, true);
        setenv("LANGUAGE", languages, true);
        options.language = option;
        std::string language;
        Play([&] {
            language = Strings::CurrentLanguage();
            Application::Quit();
        });
        EXPECT_EQ(language, spoken) << usual << " " << overriding << " " << languages << " " << option;
    }
}

TEST_F(ApplicationTest, ClosingTerminalSavesPreferences) {
    Play([] {
        Preferences::SetInt("gems", 7);
        std::raise(SIGHUP);
    });
    EXPECT_EQ(Play([] { Application::Quit(int(Preferences::GetInt("gems"))); }), 7);
}

// GoogleTest runs suites with this ending first. After a test that draws, the forked process would wait forever for the driver's threads.
using ApplicationDeathTest = ApplicationTest;

// Xlib calls exit() when the display is gone.
TEST_F(ApplicationDeathTest, LostDisplayDoesNotPreventSaving) {
    const auto playUntilLogout = [this] {
        Play([] {
            Preferences::SetInt("gems", 7);
            std::exit(1);
        });
    };
    EXPECT_EXIT(playUntilLogout(), testing::ExitedWithCode(1), "");
    EXPECT_EQ(Play([] { Application::Quit(int(Preferences::GetInt("gems"))); }), 7);
}

TEST_F(ApplicationTest, ClosedErrorStreamDoesNotPreventSaving) {
    std::array<int, 2> reader{};
    ASSERT_EQ(pipe(reader.data()), 0);
    const int console = dup(STDERR_FILENO);
    dup2(reader[1], STDERR_FILENO);
    close(reader[0]);
    close(reader[1]);
    Play([] {
        LogWarning("to nobody");
        Preferences::SetInt("gems", 7);
        Application::Quit();
    });
    dup2(console, STDERR_FILENO);
    close(console);
    EXPECT_EQ(Play([] { Application::Quit(int(Preferences::GetInt("gems"))); }), 7);
}

TEST_F(ApplicationTest, ConsoleShowsWarningsAndLogFileShowsEverything) {
    testing::internal::CaptureStderr();
    for (const std::string start : {"first", "second"})
        Play([&] {
            LogInfo(start);
            LogWarning("careful");
            Application::Quit();
        });
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "warning: careful\nwarning: careful\n");
    EXPECT_EQ(Files::Read(options.data / "game.log"), "second\nwarning: careful\n");
    EXPECT_EQ(Files::Read(options.data / "game.log.old"), "first\nwarning: careful\n");
}

TEST_F(ApplicationTest, SecondInstanceOnSameDataFolderExitsWithoutChanges) {
    std::filesystem::create_directories(options.data);
    const FolderLock first(options.data);
    EXPECT_EQ(Play([] { Application::Quit(); }), 2);
    EXPECT_TRUE(std::filesystem::is_empty(options.data));
}

TEST_F(ApplicationTest, DataFolderIsPrivateAndForeignFoldersAreRefused) {
    Play([] { Application::Quit(); });
    EXPECT_EQ(std::filesystem::status(options.data).permissions(), std::filesystem::perms::owner_all);

    if (geteuid() != 0) GTEST_SKIP() << "needs root, to change the owner of a folder";
    const auto folder = options.data, foreign = folder / "foreign", link = folder / "link", ours = folder / "ours";
    for (const auto& made : {foreign, ours}) std::filesystem::create_directory(made);
    std::filesystem::create_directory_symlink(ours, link);
    constexpr uid_t nobody = 65534;
    for (const auto& given : {foreign, link}) ASSERT_EQ(lchown(given.c_str(), nobody, nobody), 0);
    for (const auto& data : {foreign, link, link / ""}) {
        options.data = data;
        EXPECT_EQ(Play([] { Application::Quit(); }), 2);
        EXPECT_TRUE(std::filesystem::is_empty(data));
    }
    options.data = folder;
}

TEST_F(ApplicationTest, DataFolderMayBeLinkUnlessItsTargetIsMissing) {
    const std::filesystem::path folder = options.data, disk = folder / "disk";
    std::filesystem::create_directories(disk);
    options.data = folder / "link";
    std::filesystem::create_symlink(disk, options.data);
    EXPECT_EQ(Play([] { Application::Quit(); }), 0);
    EXPECT_TRUE(std::filesystem::exists(disk / "game.log"));

    std::filesystem::remove_all(disk);
    std::string error;
    ListenToLog([&](LogLevel, std::string_view text) { error = text; });
    EXPECT_EQ(Play([] { Application::Quit(); }), 2);
    ListenToLog({});
    EXPECT_EQ(error, options.data.string() + " is a link to " + disk.string() + ", which is missing; is its disk connected?");
    options.data = folder;
}

// The game would write and delete files where such links lead.
TEST_F(ApplicationTest, DataFolderWithLinksIsRefused) {
    Play([] { Application::Quit(); });
    for (const std::filesystem::path name : {"preferences.json.new", "bundles/Shared"}) {
        const std::filesystem::path link = options.data / name;
        std::filesystem::create_directories(link.parent_path());
        std::filesystem::create_symlink("/", link);
        EXPECT_EQ(Play([] { Application::Quit(); }), 2);
        std::filesystem::remove(link);
        EXPECT_EQ(Play([] { Application::Quit(); }), 0);
    }
}
}
