#include "runtime/app/Application.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include "runtime/base/Preferences.h"

TEST(Application, StartsAnewWithWhatItHadSaved) {
    Options options;
    options.headless = true;
    options.data = std::filesystem::path(testing::TempDir()) / ("mirel-restart-" + std::to_string(getpid()));
    std::filesystem::remove_all(options.data);
    const int exitCode = Application::Run(options, [](const Options&) {
        const int starts = int(Preferences::GetInt("starts")) + 1;
        Preferences::SetInt("starts", starts);
        if (starts < 3) Application::Restart();
        else Application::Quit(starts);
    });
    EXPECT_EQ(exitCode, 3);
    std::filesystem::remove_all(options.data);
}
