#include "runtime/app/Script.h"

#include <iostream>

#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Json.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Pointer.h"

namespace {
constexpr std::string_view known[] = {"wait", "await", "await-gone", "away",   "look", "tap",     "hold", "drag", "type",
                                      "call", "pause", "resume",     "expect", "quit", "picture", "show", "list"};
constexpr double usualGesture = 1.0 / 3;

double SecondsOf(const std::string& text) {
    const auto seconds = ParseDouble(text);
    if (!seconds || *seconds < 0) throw GameError("'" + text + "' is not a number of seconds");
    return *seconds;
}

// Splits a name from the words after it. The name is the longest beginning that refers to something.
std::optional<std::pair<std::string, std::string>> TrySplitName(const std::string& rest) {
    for (std::size_t end = rest.rfind(' '); end != std::string::npos && end > 0; end = rest.rfind(' ', end - 1))
        if (NamesSomething(rest.substr(0, end))) return std::pair{rest.substr(0, end), std::string(Trim(rest.substr(end)))};
    return {};
}

std::pair<std::string, std::string> SplitName(const std::string& rest) {
    const auto parts = TrySplitName(rest);
    if (!parts) throw GameError("'" + rest + "' does not start with the name of an object");
    return *parts;
}

Routine AwaitThat(std::function<bool()> test, std::string otherwise) {
    const double end = Clock::RealSeconds() + Script::timeout;
    while (!test()) {
        if (Clock::RealSeconds() >= end) throw Script::Failure(1, otherwise);
        co_await NextFrame();
    }
}

Routine AwaitName(std::string rest) {
    TapReadiness watch;
    co_await AwaitThat(
        [&] {
            if (NamesSomething(rest)) return watch.IsReady(rest);
            const auto parts = TrySplitName(rest);
            return parts && Shows(parts->first, parts->second);
        },
        "timed out waiting for '" + rest + "'");
}

Routine PressAt(Vector2 point, double seconds) {
    Pointer::Move(point);
    Pointer::Press();
    co_await NextFrame();
    if (seconds > 0) co_await RealSeconds(seconds);
    Pointer::Release();
    co_await NextFrame();
    co_await NextFrame();
}

// Calls `step` on each frame with the fraction of the time that has passed, at last with 1.
Routine Over(double seconds, std::function<void(float)> step) {
    const double start = Clock::RealSeconds();
    for (float share = 0; share < 1;) {
        co_await NextFrame();
        share = seconds > 0 ? float(std::min((Clock::RealSeconds() - start) / seconds, 1.0)) : 1;
        step(share);
    }
}

Routine DragAlong(std::string rest) {
    double seconds = usualGesture;
    if (const std::size_t space = rest.rfind(' '); space != rest.find(' ') && ParseDouble(rest.substr(space + 1))) {
        seconds = SecondsOf(rest.substr(space + 1));
        rest.resize(space);
    }
    const auto [from, to] = SplitName(rest);
    const Vector2 start = PlaceToTap(from), end = PlaceToTap(to);
    Pointer::Move(start);
    Pointer::Press();
    co_await Over(seconds, [=](float share) { Pointer::Move(start + (end - start) * share); });
    co_await NextFrame();
    Pointer::Release();
    co_await NextFrame();
}

Routine PanTo(std::string name) {
    float done = 0;
    co_await Over(usualGesture, [&](float share) {
        LookAt(name, (share - done) / (1 - done));
        done = share;
    });
}

void CallByName(const std::string& rest) {
    const auto [name, words] = SplitName(rest);
    const std::size_t space = words.find(' ');
    const std::string operation = words.substr(0, space);
    const std::string_view argument = space == std::string::npos ? "" : Trim(std::string_view(words).substr(space));
    CallOperation(OwnerOfOperation(*FindOrMake(name), operation), operation, argument);
}

void PrintObject(const std::string& name, const Handle<SceneObject>& object) {
    Json line;
    line.Set("name", name);
    line.Set("exists", bool(object));
    if (object) {
        line.Set("active", object->IsActive());
        line.Set("text", ShownTextOf(*object));
        const Vector2 point = ScreenPointOf(*object);
        line.Set("x", int(point.x));
        line.Set("y", int(point.y));
    }
    std::cout << line.ToText() << std::endl;
}

void ExpectText(const std::string& rest) {
    const auto [name, text] = SplitName(rest);
    const std::string shown = IsShown(name) ? ShownTextOf(*FindByName(name)) : "";
    if (shown != text) throw Script::Failure(1, "'" + name + "' shows '" + shown + "', not '" + text + "'");
}
}

Script::Script(const std::filesystem::path& path) : file(path.string()) {
    const auto text = Files::Read(path);
    if (!text) throw Failure(2, "there is no script " + file);
    int line = 0;
    for (const std::string& raw : Split(*text, '\n')) {
        ++line;
        const std::string_view content = Trim(raw);
        if (content.empty() || content.starts_with('#')) continue;
        const std::size_t space = content.find(' ');
        Command command{line, std::string(content.substr(0, space)), {}};
        if (space != std::string_view::npos) command.rest = Trim(content.substr(space));
        if (std::find(std::begin(known), std::end(known), command.name) == std::end(known))
            throw Failure(2, file + ":" + std::to_string(line) + ": unknown command " + command.name);
        commands.push_back(std::move(command));
    }
}

void Script::Step() {
    while (!failure && !running.IsRunning() && next < commands.size() && !quits)
        running = Routines::PersistentHolder().StartRoutine(Run(commands[next++]));
    if (failure) std::rethrow_exception(std::exchange(failure, nullptr));
}

Routine Script::Run(Command command) {
    const std::string &name = command.name, &rest = command.rest;
    try {
        if (name == "wait") co_await RealSeconds(SecondsOf(rest));
        else if (name == "await") co_await AwaitName(rest);
        else if (name == "await-gone") co_await AwaitThat([&] { return !IsShown(rest); }, "'" + rest + "' is still visible");
        else if (name == "away") SimulateAbsence(SecondsOf(rest));
        else if (name == "look") co_await PanTo(rest);
        else if (name == "tap") {
            co_await AwaitThat([&] { return !IgnoresTaps(rest); }, "'" + rest + "' cannot be tapped yet");
            co_await PressAt(PlaceToTap(rest), 0);
        } else if (name == "hold") {
            const auto [held, time] = SplitName(rest);
            co_await PressAt(PlaceToTap(held), SecondsOf(time));
        } else if (name == "drag") co_await DragAlong(rest);
        else if (name == "type") {
            const auto [field, text] = SplitName(rest);
            co_await PressAt(PlaceToTap(field), 0);
            Keyboard::onText->Invoke(text);
            co_await NextFrame();
        } else if (name == "call") CallByName(rest);
        else if (name == "pause") Frame::Pause(true);
        else if (name == "resume") Frame::Pause(false);
        else if (name == "quit") quits = true;
        else if (name == "picture") Renderer::SavePicture(rest);
        else if (name == "show") PrintObject(rest, FindByName(rest));
        else if (name == "list")
            for (const Handle<SceneObject>& object : AllThatCanBeTapped()) PrintObject(ScriptNameOf(*object), object);
        else if (name == "expect") ExpectText(rest);
    } catch (const Failure& error) {
        failure = std::make_exception_ptr(Failure(error.exitCode, file + ":" + std::to_string(command.line) + ": " + error.what()));
    } catch (const std::exception& error) {
        failure = std::make_exception_ptr(Failure(2, file + ":" + std::to_string(command.line) + ": " + error.what()));
    }
}
