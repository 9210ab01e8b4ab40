#include "runtime/app/Script.h"

#include <iostream>

#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Json.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/drawing/Tilemap.h"
#include "runtime/scene/Collider.h"
#include "runtime/scene/Scene.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/Text.h"

namespace {
constexpr std::string_view known[] = {"wait",  "tap",    "hold", "drag",    "type", "call",
                                      "pause", "resume", "quit", "picture", "show", "expect"};

// The things on the island called `name` whose place is this cell.
Handle<SceneObject> FindAtCell(std::string_view name, Vector2Int cell) {
    Handle<SceneObject> found;
    const std::function<void(SceneObject&)> search = [&](SceneObject& object) {
        if (found || !object.IsActive() || object.HasVanished()) return;
        if (object.name == name && !object.HasRect() && WorldToCell(object.Position().XY()) == cell) found = &object;
        for (SceneObject* child : object.Children()) search(*child);
    };
    for (const Scene* scene : Scenes::Loaded())
        for (SceneObject* root : scene->Roots()) search(*root);
    return found;
}
}

Handle<SceneObject> FindByName(std::string_view name) {
    const std::size_t at = name.rfind(" at ");
    if (at != std::string_view::npos) {
        const std::vector<std::string> parts = Split(name.substr(at + 4), ',');
        if (parts.size() == 2)
            if (const auto x = ParseInt(Trim(parts[0])), y = ParseInt(Trim(parts[1])); x && y)
                return FindAtCell(name.substr(0, at), {int(*x), int(*y)});
    }
    return Scenes::FindObject(name);
}

Vector2 ScreenPointOf(const SceneObject& object) {
    if (object.HasRect()) {
        const Vector2 center = object.World().Apply(object.LocalRect().Center()).XY();
        for (const SceneObject* at = &object; at; at = at->Parent())
            if (const Handle<Canvas> canvas = at->Get<Canvas>()) {
                if (canvas->Space() == CanvasSpace::Screen) return center;
                break;
            }
        return Camera::Main() ? Camera::Main()->WorldToScreen(center) : center;
    }
    Vector2 point = object.Position().XY();
    if (const Handle<Collider> collider = object.GetInChildren<Collider>()) {
        const std::vector<Vector2> outline = collider->Outline();
        Vector2 sum;
        for (const Vector2 corner : outline) sum = sum + corner;
        if (!outline.empty()) point = sum * (1.0f / float(outline.size()));
    }
    if (!Camera::Main()) throw GameError("no camera sees '" + object.name + "'");
    return Camera::Main()->WorldToScreen(point);
}

std::string ShownTextOf(const SceneObject& object) {
    const Handle<Text> text = object.GetInChildren<Text>(true);
    return text ? text->GetText() : "";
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
        running = Routines::SurvivingHolder().StartRoutine(Run(commands[next++]));
    if (failure) std::rethrow_exception(std::exchange(failure, nullptr));
}

Routine Script::Run(Command command) {
    const std::string& rest = command.rest;
    try {
        if (command.name == "wait") {
            const auto seconds = ParseDouble(rest);
            if (!seconds) throw Failure(2, "'" + rest + "' is no number of seconds");
            co_await RealSeconds(*seconds);
        } else if (command.name == "tap") {
            co_await Press(ScreenPointOf(*Require(rest)), 0);
        } else if (command.name == "hold") {
            const auto [object, time] = SplitName(rest);
            const auto seconds = ParseDouble(time);
            if (!seconds) throw Failure(2, "hold needs a name and seconds");
            co_await Press(ScreenPointOf(*object), *seconds);
        } else if (command.name == "drag") {
            const auto [from, to] = SplitName(rest);
            const Vector2 start = ScreenPointOf(*from), end = ScreenPointOf(*Require(to));
            Pointer::Move(start);
            Pointer::Press();
            constexpr int steps = 20;
            for (int i = 1; i <= steps; ++i) {
                co_await NextFrame();
                Pointer::Move(start + (end - start) * (float(i) / steps));
            }
            co_await NextFrame();
            Pointer::Release();
            co_await NextFrame();
        } else if (command.name == "type") {
            const auto [object, text] = SplitName(rest);
            co_await Press(ScreenPointOf(*object), 0);
            Keyboard::onText->Invoke(text);
            co_await NextFrame();
        } else if (command.name == "call") Call(rest);
        else if (command.name == "pause") Frame::Pause(true);
        else if (command.name == "resume") Frame::Pause(false);
        else if (command.name == "quit") quits = true;
        else if (command.name == "picture") Renderer::SavePicture(rest);
        else if (command.name == "show") Show(rest);
        else if (command.name == "expect") Expect(rest);
    } catch (const Failure& error) {
        failure = std::make_exception_ptr(Failure(error.exitCode, file + ":" + std::to_string(command.line) + ": " + error.what()));
    } catch (const std::exception& error) {
        failure = std::make_exception_ptr(Failure(2, file + ":" + std::to_string(command.line) + ": " + error.what()));
    }
}

Routine Script::Press(Vector2 point, double seconds) {
    Pointer::Move(point);
    Pointer::Press();
    co_await NextFrame();
    if (seconds > 0) co_await RealSeconds(seconds);
    Pointer::Release();
    co_await NextFrame();
    co_await NextFrame();
}

Handle<SceneObject> Script::Require(const std::string& name) const {
    const Handle<SceneObject> object = FindByName(name);
    if (!object) throw Failure(2, "there is no '" + name + "'");
    if (!object->IsActive()) throw Failure(2, "'" + name + "' is hidden");
    return object;
}

std::pair<Handle<SceneObject>, std::string> Script::SplitName(const std::string& rest) const {
    for (std::size_t end = rest.rfind(' '); end != std::string::npos && end > 0; end = rest.rfind(' ', end - 1))
        if (const Handle<SceneObject> object = FindByName(rest.substr(0, end))) return {object, std::string(Trim(rest.substr(end)))};
    throw Failure(2, "'" + rest + "' names nothing");
}

void Script::Call(const std::string& rest) const {
    const auto [object, words] = SplitName(rest);
    const std::size_t space = words.find(' ');
    const std::string operation = words.substr(0, space);
    for (Component* component : object->Components())
        if (component->Type().FindOperation(operation))
            return CallOperation(*component, operation, space == std::string::npos ? "" : Trim(std::string_view(words).substr(space)));
    throw Failure(2, "'" + object->name + "' has no operation " + operation);
}

void Script::Show(const std::string& name) const {
    const Handle<SceneObject> object = FindByName(name);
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

void Script::Expect(const std::string& rest) const {
    const auto [object, text] = SplitName(rest);
    const std::string shown = object->IsActive() ? ShownTextOf(*object) : "";
    if (shown != text) throw Failure(1, "'" + object->name + "' shows '" + shown + "', not '" + text + "'");
}
