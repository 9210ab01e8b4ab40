// Base fixture. Each test gets a new run with its own data folder, a clock that is stepped by hand, and a list of the logged errors.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/base/Clock.h"
#include "runtime/base/Content.h"
#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Log.h"
#include "runtime/base/Paths.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Random.h"
#include "runtime/base/Run.h"
#include "runtime/base/Worker.h"

using namespace std::chrono_literals;

class RunTest : public testing::Test {
protected:
    RunTest() {
        std::string pattern = (PlaceForData() / "mirel-test-XXXXXX").string();
        folder = mkdtemp(pattern.data());
        ListenToLog([this](LogLevel level, std::string_view text) {
            if (level == LogLevel::Error) errors.emplace_back(text);
        });
        StartRun();
    }
    ~RunTest() override {
        run.reset();
        ListenToLog({});
        std::filesystem::remove_all(folder);
    }

    // Ends the run like a normal exit, and starts the next run with the same data.
    void Restart() {
        const UtcTime now = Clock::UtcNow();
        Frame::Pause(true);
        Frame::OnQuit()();
        run.reset();
        StartRun(now);
    }
    // Ends the run like a killed process, which saves nothing more, and starts the next run with the same data.
    void Kill() {
        const UtcTime now = Clock::UtcNow();
        run.reset();
        StartRun(now);
    }

    virtual void Step(double seconds = 1.0 / 60) { Frame::Step(seconds); }
    // Runs frames of a sixtieth of a second for this time.
    void Play(std::chrono::duration<double> time) {
        for (double left = time.count(); left > 1e-9; left -= 1.0 / 60) Step(std::min(left, 1.0 / 60));
    }

    std::filesystem::path folder;
    std::vector<std::string> errors;

private:
    // Uses a folder in memory if there is enough space. The game waits for the disk at every save, and tests save many times a second.
    static std::filesystem::path PlaceForData() {
        constexpr std::uintmax_t enough = 1 << 30;
        const std::filesystem::path memory = "/dev/shm";
        std::error_code isMissing;
        const auto space = std::filesystem::space(memory, isMissing);
        return !isMissing && space.available > enough ? memory : std::filesystem::temp_directory_path();
    }
    void StartRun(UtcTime now = *ParseUtc("2026-01-05T10:00:00Z")) {
        run = std::make_unique<::Run>();
        Clock::StartStepped(now);
        Random::Seed(1);
        Files::SetDataFolder(folder / "data");
        Content::SetFolders({"tests/content", "content", Paths::GeneratedContent()});
    }
    std::unique_ptr<::Run> run;
};
