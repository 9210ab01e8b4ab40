#include "runtime/app/Application.h"

#include <SDL.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <iostream>
#include <thread>

#include "runtime/app/Script.h"
#include "runtime/base/Content.h"
#include "runtime/base/Files.h"
#include "runtime/base/FolderLock.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Http.h"
#include "runtime/base/Json.h"
#include "runtime/base/Log.h"
#include "runtime/base/LogFile.h"
#include "runtime/base/Paths.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Random.h"
#include "runtime/base/Run.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"
#include "runtime/base/Worker.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/drawing/Screen.h"
#include "runtime/sound/Loudspeaker.h"
#include "runtime/ui/Pointer.h"

namespace {
constexpr double longestFrame = 0.25;  // seconds; after a longer delay, the game continues from there instead of jumping ahead

volatile std::sig_atomic_t signalled = 0;
PerRun<std::optional<int>> quitting;  // exit code; set when the game has to end
constexpr int restartCode = -1;       // in place of an exit code

std::filesystem::path HomeFolder() {
    if (const char* home = std::getenv("HOME"); home && *home) return home;
    const passwd* user = getpwuid(geteuid());
    return user ? user->pw_dir : ".";  // the user is unknown
}

// Independent of the current folder, so that the game always finds the same saves.
std::filesystem::path DefaultDataFolder() {
    const char* share = std::getenv("XDG_DATA_HOME");
    const std::filesystem::path base = share && *share == '/' ? share : HomeFolder() / ".local/share";
    return base / Application::Setting("dataFolder");
}

// Creates the folder for this user only, so that others can neither read nor lock the saves. An existing folder that
// the player has chosen keeps its permissions.
void OpenDataFolder(const std::filesystem::path& named) {
    const std::filesystem::path folder = named.empty() ? DefaultDataFolder() : named;
    if (std::error_code ignored; is_symlink(folder, ignored) && !exists(folder, ignored))
        throw GameError(folder.string() + " is a link to " + read_symlink(folder).string() + ", which is missing; is its disk connected?");
    const mode_t usual = umask(077);
    Files::SetDataFolder(folder);
    umask(usual);
    std::error_code notOnThisDisk;
    // Early versions created the folder with other permissions.
    if (named.empty()) permissions(Files::DataFolder(), std::filesystem::perms::owner_all, notOnThisDisk);
}

// Selects the first of the device's languages that the game has, otherwise English. Reads the variables in their usual
// order; SDL reads only LANG and then LANGUAGE.
void SelectDeviceLanguage() {
    Strings::Select("en");
    for (const char* variable : {"LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* locales = std::getenv(variable);
        for (const std::string& locale : Split(locales ? locales : "", ':')) {
            const std::string language = locale.substr(0, locale.find_first_of("_.@"));
            Strings::Select(language);
            if (Strings::CurrentLanguage() == language) return;
        }
    }
}

void Prepare(const Options& options) {
    if (options.headless) Clock::StartStepped(options.time.value_or(Clock::UtcNow()));
    else if (options.time) Clock::SetUtc(*options.time);
    if (options.seed) Random::Seed(*options.seed);
    std::vector<std::filesystem::path> folders{Paths::Content(), Paths::GeneratedContent()};
    if (!options.content.empty()) folders.insert(folders.begin(), options.content);
    Content::SetFolders(folders);
    OpenDataFolder(options.data);
    SelectDeviceLanguage();
    Strings::Select(options.language);
    if (!options.language.empty() && Strings::CurrentLanguage() != options.language)
        throw Options::Error("there is no language " + options.language);
    Screen::SetSize(options.size);
}

std::optional<Keyboard::Key> KeyOf(SDL_Keycode code) {
    switch (code) {
        case SDLK_BACKSPACE: return Keyboard::Key::Backspace;
        case SDLK_DELETE: return Keyboard::Key::Delete;
        case SDLK_LEFT: return Keyboard::Key::Left;
        case SDLK_RIGHT: return Keyboard::Key::Right;
        case SDLK_HOME: return Keyboard::Key::Home;
        case SDLK_END: return Keyboard::Key::End;
        case SDLK_RETURN:
        case SDLK_KP_ENTER: return Keyboard::Key::Enter;
        case SDLK_ESCAPE: return Keyboard::Key::Escape;
        default: return {};
    }
}

// SDL counts from the top, in points of one or more pixels. The event names its window, because the pointer may have left it.
Vector2 ScreenPoint(Uint32 windowId, int x, int y) {
    int width = 0, height = 0;
    if (SDL_Window* window = SDL_GetWindowFromID(windowId)) SDL_GetWindowSize(window, &width, &height);
    const Vector2Int pixels = Screen::Size();
    const float scale = width > 0 ? float(pixels.x) / float(width) : 1;
    return {float(x) * scale, float(pixels.y) - float(y) * scale};
}

void OnEvent(const SDL_Event& event) {
    switch (event.type) {
        case SDL_QUIT: Application::Quit(); break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED || event.window.event == SDL_WINDOWEVENT_HIDDEN) Frame::Pause(true);
            if (event.window.event == SDL_WINDOWEVENT_RESTORED || event.window.event == SDL_WINDOWEVENT_SHOWN) Frame::Pause(false);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) Pointer::Cancel();
            break;
        case SDL_MOUSEMOTION: Pointer::Move(ScreenPoint(event.motion.windowID, event.motion.x, event.motion.y)); break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT) break;
            Pointer::Move(ScreenPoint(event.button.windowID, event.button.x, event.button.y));
            if (event.type == SDL_MOUSEBUTTONDOWN) Pointer::Press();
            else Pointer::Release();
            break;
        case SDL_MOUSEWHEEL: Pointer::Turn(event.wheel.preciseY); break;
        case SDL_MULTIGESTURE: Pointer::Turn(event.mgesture.dDist * 20); break;
        case SDL_TEXTINPUT: Keyboard::onText->Invoke(event.text.text); break;
        case SDL_KEYDOWN:
            if (const auto key = KeyOf(event.key.keysym.sym)) Keyboard::onKey->Invoke(*key);
            break;
        default: break;
    }
}

void PlayFrames(const Options& options, Script* script) {
    auto last = std::chrono::steady_clock::now();
    while (!*quitting) {
        if (signalled) Application::Quit();
        if (Renderer::HasWindow())
            for (SDL_Event event; SDL_PollEvent(&event);) OnEvent(event);
        const auto now = std::chrono::steady_clock::now();
        const double passed = std::min(std::chrono::duration<double>(now - last).count(), longestFrame);
        last = now;
        if (Frame::IsPaused() && !script) {
            Http::Step();  // sends requests that were made at the pause
            std::this_thread::sleep_for(std::chrono::milliseconds(50));
            continue;
        }
        Frame::Step(options.headless ? options.secondsAFrame : passed);
        if (Renderer::HasWindow()) Renderer::DrawFrame();
        if (!script) continue;
        script->Step();
        if (script->WantsToQuit() || (script->IsDone() && options.headless)) Application::Quit();
    }
}

// Saves the game and sends its last data when a run ends. Xlib calls exit() when the display is gone, as after a logout. This destroys
// thread-local objects before all others, so the destructor can still do that.
struct Ending {
    ~Ending() {
        if (isDue) Finish();
    }
    void Finish() {
        isDue = false;
        Frame::Pause(true);
        Frame::OnQuit()();
        Http::Finish(std::chrono::seconds(1));
        Preferences::Save();
        Worker::Finish();
    }
    bool isDue = false;
};
thread_local Ending ending;

int PlayOnce(const Options& options, const std::function<void(const Options&)>& begin) {
    std::optional<FolderLock> lock;  // both are destroyed last, because the run writes until it ends
    std::optional<LogFile> log;
    const ::Run run;
    int exitCode = 0;
    try {
        std::optional<Script> script;
        Prepare(options);
        lock.emplace(Files::DataFolder());
        log.emplace(Files::DataFolder() / "game.log");
        if (!options.script.empty()) script.emplace(options.script);
        Renderer::Start({.window = !options.headless,
                         .title = Application::Setting("title"),
                         .icon = Application::Setting("icon"),
                         .size = options.size});
        if (!options.headless) Loudspeaker::Start();
        ending.isDue = true;
        begin(options);
        PlayFrames(options, script ? &*script : nullptr);
        exitCode = quitting->value_or(0);
    } catch (const FolderLock::Taken& taken) {
        std::cerr << taken.what() << std::endl;
        return 2;  // without writing anything to the folder
    } catch (const Script::Failure& failure) {
        LogError(failure.what());
        exitCode = failure.exitCode;
    } catch (const std::exception& error) {
        LogError(error.what());
        exitCode = 2;
    }
    ending.Finish();
    return exitCode;
}
}

int Application::Run(const Options& options, const std::function<void(const Options&)>& begin) {
    signalled = 0;
    for (const int signal : {SIGINT, SIGTERM, SIGHUP}) std::signal(signal, [](int) { signalled = 1; });
    // SIGPIPE would end the game if the reader of its output ends first. SIG_IGN would be inherited by the programs that we start.
    std::signal(SIGPIPE, [](int) {});
    int exitCode = restartCode;
    while (exitCode == restartCode) exitCode = PlayOnce(options, begin);
    return exitCode;
}

std::string Application::Setting(std::string_view name) {
    const auto text = Content::Read("settings.json");
    const Json settings = Json::Parse(text.value_or("{}"));
    const Json* found = settings.Find(name);
    if (!found) throw ContentError("settings.json has no '" + std::string(name) + "'");
    return found->AsText();
}

void Application::Quit(int exitCode) { *quitting = exitCode; }
void Application::Restart() { Quit(restartCode); }
