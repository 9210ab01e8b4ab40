#include "debug/playthrough/Playthrough.h"
#include "debug/playthrough/month/Month.h"
#include "game/online/OnlineConnection.h"
#include "runtime/app/Application.h"
#include "runtime/app/Options.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Paths.h"
#include "runtime/scene/Scene.h"

#include <iostream>

namespace {
constexpr std::string_view help =
    "Plays the story without a window, and prints a line for each completed quest, with the energy and gems spent so far.\n"
    "If it gets stuck, it prints where, saves a screenshot and exits with code 1.\n"
    "  --until QUEST   stops when this quest is completed\n"
    "  --data DIR      keeps the save in this folder, ready to be continued today; continues a save that is already there\n"
    "  --picture FILE  file for the screenshot (default: stuck.png in the build folder)\n"
    "  --month         plays two months of short visits instead, and checks the popups on arrival and all timed events\n"
    "  --visit         plays the save in --data for ten minutes instead, and prints the popups on arrival\n"
    "  --content DIR, --seed N, --time UTC   as for ./play\n";

PerRun<Playthrough> playthrough;
PerRun<Month> month;

// Removes an option that only this program has, and returns its value.
std::string TakeOption(std::vector<const char*>& arguments, std::string_view name) {
    const auto option = std::ranges::find(arguments, name);
    if (option == arguments.end()) return "";
    if (option + 1 == arguments.end()) throw Options::Error(std::string(name) + " needs a value");
    const std::string value = option[1];
    arguments.erase(option, option + 2);
    return value;
}

// In memory if possible, because the game saves every few seconds and waits for the disk each time.
std::filesystem::path MakeScratchFolder() {
    for (const std::filesystem::path place : {"/dev/shm", "/tmp"})
        if (std::string name = place / "playthrough-XXXXXX"; mkdtemp(name.data())) return name;
    throw Options::Error("no temporary folder for the save; choose one with --data");
}

int Play(Options options, const Playthrough::Plan& plan) {
    const bool keepsData = !options.data.empty();
    if (!keepsData) options.data = MakeScratchFolder();
    options.headless = true;
    options.secondsAFrame = 0.1;  // few frames, because nobody watches
    options.seed = options.seed.value_or(1);

    bool isCutShort = false;  // ended by a signal, for which the game returns exit code 0
    const int exitCode = Application::Run(options, [&](const Options& chosen) {
        OnlineConnection::Start(chosen.service);
        Scenes::Load(Application::Setting("firstScene"));
        playthrough->Start(plan);
        Frame::OnQuit().Add(&*playthrough, [&] { isCutShort = playthrough->Stop(); });
    });
    if (std::error_code ignored; !keepsData) std::filesystem::remove_all(options.data, ignored);
    return isCutShort && exitCode == 0 ? 1 : exitCode;
}

// Restarts the game for each day.
int LiveThrough(const std::vector<Month::Day>& days, Options options) {
    options.headless = true;
    options.secondsAFrame = 0.1;
    options.seed = options.seed.value_or(1);
    int exitCode = 0;
    for (auto day = days.begin(); exitCode == 0 && day != days.end(); ++day, ++*options.seed) {
        bool isCutShort = false;
        options.time = day->morning;
        exitCode = Application::Run(options, [&](const Options& chosen) {
            OnlineConnection::Start(chosen.service);
            Scenes::Load(Application::Setting("firstScene"));
            month->Live(*day);
            Frame::OnQuit().Add(&*month, [&] { isCutShort = !month->IsDayOver(); });
        });
        if (isCutShort) exitCode = 1;
    }
    return exitCode;
}

// If the save of a new game is kept and no time is given, somebody will continue from it today. The story takes some days, so the game
// starts six days ago: a save from the future would make the player wait. Short visits at the end collect what has accumulated since, so
// that the player finds the island free.
int PlayStory(Options options, const Playthrough::Plan& plan) {
    constexpr std::chrono::days longestStory(6);
    std::error_code unreadable;  // another user's folder, which the game will refuse
    const bool isForToday = !options.data.empty() && !options.time && !std::filesystem::exists(options.data / "data.dat", unreadable);
    if (!isForToday) return Play(options, plan);
    const UtcTime now = std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now());
    options.time = now - longestStory;
    if (const int exitCode = Play(options, plan); exitCode != 0) return exitCode;

    std::vector<Month::Day> visits;
    for (const int minutesBefore : {80, 60, 40, 20})
        visits.push_back({.morning = now - std::chrono::minutes(minutesBefore), .minutesAVisit = 10, .onlyLooks = true});
    return LiveThrough(visits, options);
}

int PlayMonth(Options options) {
    const bool keepsData = !options.data.empty();
    if (!keepsData) options.data = MakeScratchFolder();
    const std::vector<Month::Day> days = Month::Plan();
    options.time = days.front().morning - std::chrono::days(2);
    int exitCode = Play(options, {std::string(Month::questOfBot), Paths::GeneratedContent().parent_path() / "stuck.png"});
    if (exitCode == 0) exitCode = LiveThrough(days, options);
    if (std::error_code ignored; !keepsData) std::filesystem::remove_all(options.data, ignored);
    return exitCode;
}

int Visit(const Options& options) {
    if (options.data.empty()) throw Options::Error("--visit needs --data with the folder of a save");
    const UtcTime now = std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now());
    return LiveThrough({{.morning = options.time.value_or(now), .minutesAVisit = 10, .onlyLooks = true}}, options);
}
}

int main(int count, char** arguments) {
    try {
        std::vector<const char*> given(arguments + 1, arguments + count);
        const auto takeSwitch = [&](std::string_view name) { return std::erase(given, name) > 0; };
        const bool isMonth = takeSwitch("--month"), isVisit = takeSwitch("--visit");
        Playthrough::Plan plan{TakeOption(given, "--until"), TakeOption(given, "--picture")};
        if (plan.picture.empty()) plan.picture = Paths::GeneratedContent().parent_path() / "stuck.png";
        const Options options = Options::Parse(given);
        if (!options.help) return isMonth ? PlayMonth(options) : isVisit ? Visit(options) : PlayStory(options, plan);
        std::cout << help;
        return 0;
    } catch (const Options::Error& error) {
        std::cerr << error.what() << "\n" << help;
        return 2;
    }
}
