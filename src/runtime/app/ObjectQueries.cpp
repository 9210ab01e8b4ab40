#include "runtime/app/ObjectQueries.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Frame.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Collider.h"
#include "runtime/scene/Scene.h"
#include "runtime/tiles/Cells.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Mask.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/TouchCamera.h"

namespace {
const SceneObject& ShownObject(std::string_view name) {
    const Handle<SceneObject> object = FindByName(name);
    if (!object) throw GameError("there is no '" + std::string(name) + "'");
    if (!object->IsActive()) throw GameError("'" + std::string(name) + "' is hidden");
    return *object;
}

Camera& MainCamera() {
    if (!Camera::Main()) throw GameError("there is no main camera");
    return *Camera::Main();
}

bool LiesOnScreen(const SceneObject& object) {
    const Handle<Canvas> canvas = object.GetInParents<Canvas>();
    return object.HasRect() && canvas && canvas->Space() == CanvasSpace::Screen;
}

// In screen pixels for objects on the screen, otherwise in world coordinates.
Vector2 MiddleOf(const SceneObject& object) {
    if (object.HasRect()) return object.World().Apply(object.LocalRect().Center()).XY();
    const Handle<Collider> collider = object.GetInChildren<Collider>();
    const std::vector<Vector2> outline = collider ? collider->Outline() : std::vector<Vector2>();
    if (outline.empty()) return object.Position().XY();
    Vector2 sum;
    for (const Vector2 corner : outline) sum = sum + corner;
    return sum * (1.0f / float(outline.size()));
}

bool IsInsideScreen(Vector2 point) { return Rect{0, 0, float(Screen::Size().x), float(Screen::Size().y)}.Contains(point); }

bool IsWorldFreeAt(Vector2 point) {
    const Handle<TouchCamera> camera = Camera::Main() ? Camera::Main()->Get<TouchCamera>() : Handle<TouchCamera>();
    return IsInsideScreen(point) && UIElementsAt(point).empty() && (!camera || camera->IsEnabled());
}

bool IsCutOff(const SceneObject& object) {
    TouchPass pass{MiddleOf(object)};
    for (const SceneObject* at = object.Parent(); at; at = at->Parent())
        if (const Handle<Mask> mask = at->Get<Mask>()) mask->Touch(pass);
    return !pass.isInside;
}

// True if the hit object lies behind `object`, which lets touches pass through, as texts do.
bool LiesBehind(const SceneObject& hit, const SceneObject& object) {
    if (object.IsBelow(hit)) return true;
    for (const SceneObject* branch = &object; branch->Parent(); branch = branch->Parent())
        for (const SceneObject* earlier : branch->Parent()->Children()) {
            if (earlier == branch) break;
            if (hit.IsBelow(*earlier)) return true;
        }
    return false;
}

bool IsElementFreeAt(const SceneObject& object, Vector2 point) {
    if (!IsInsideScreen(point) || IsCutOff(object)) return false;
    if (!CanvasGroup::IsInteractable(object) || CanvasGroup::EffectiveAlpha(object) <= 0) return false;
    if (const Handle<Button> button = object.Get<Button>(); button && !button->IsInteractable()) return false;
    const auto hits = UIElementsAt(point);
    if (!hits.empty() && hits.front()->IsBelow(object)) return true;
    return !object.Get<IPointerTarget>() && (hits.empty() || LiesBehind(*hits.front(), object));
}

// Returns the object's name, with its number if another object is the first of that name.
std::string StepTo(const SceneObject& object) {
    int number = 1;
    if (object.Parent())
        for (const SceneObject* sibling : object.Parent()->Children()) {
            if (sibling == &object) break;
            number += sibling->name == object.name && sibling->IsActive();
        }
    return number == 1 ? object.name : object.name + "[" + std::to_string(number) + "]";
}
}

bool NamesSomething(std::string_view name) { return ParseCell(name) || FindByName(name); }

std::string ScriptNameOf(const SceneObject& object) {
    if (!object.HasRect()) {
        const Vector2Int cell = WorldToCell(object.Position().XY());
        return object.name + " at " + std::to_string(cell.x) + "," + std::to_string(cell.y);
    }
    std::string name = StepTo(object);
    for (const SceneObject* at = object.Parent(); at && FindByName(name).Peek() != &object; at = at->Parent())
        name = StepTo(*at) + "/" + name;
    return name;
}

Vector2 ScreenPointOf(const SceneObject& object) {
    return LiesOnScreen(object) || (object.HasRect() && !Camera::Main()) ? MiddleOf(object) : MainCamera().WorldToScreen(MiddleOf(object));
}

Vector2 PlaceToTap(std::string_view name) {
    const auto cell = ParseCell(name);
    const Vector2 point = cell ? MainCamera().WorldToScreen(CellCenterToWorld(*cell)) : ScreenPointOf(ShownObject(name));
    if (!IsInsideScreen(point)) throw GameError("'" + std::string(name) + "' is outside the screen");
    return point;
}

std::string ShownTextOf(const SceneObject& object) {
    const Handle<Text> text = object.GetInChildren<Text>(true);
    return text ? text->GetText() : "";
}

bool IsShown(std::string_view name) {
    const Handle<SceneObject> object = FindByName(name);
    return object && object->IsActive();
}

bool Shows(std::string_view name, std::string_view text) { return IsShown(name) && ShownTextOf(*FindByName(name)) == text; }

bool CanBeTapped(const SceneObject& object) {
    if (!object.IsActive()) return false;
    return object.HasRect() ? IsElementFreeAt(object, ScreenPointOf(object)) : Camera::Main() && IsWorldFreeAt(ScreenPointOf(object));
}

std::vector<Handle<SceneObject>> AllThatCanBeTapped() {
    std::vector<Handle<SceneObject>> found;
    for (const Handle<Component>& component : Scenes::FindAll<Component>()) {
        const bool answers = dynamic_cast<IPointerTarget*>(component.Peek()) || dynamic_cast<Collider*>(component.Peek());
        const Handle<SceneObject> object = &component->Object();
        if (answers && component->IsEnabled() && (found.empty() || found.back() != object) && CanBeTapped(*object)) found.push_back(object);
    }
    return found;
}

bool IgnoresTaps(std::string_view name) {
    const Handle<SceneObject> object = FindByName(name);
    const Handle<Button> button = object ? object->GetInParents<Button>() : Handle<Button>();
    return button && button->IgnoresTaps();
}

bool TapReadiness::IsReady(std::string_view name) {
    constexpr float restingPixels = 2;  // per frame, at a height of 720 pixels; hovering and strolling objects are slower
    std::optional<Vector2> place;
    if (const auto cell = ParseCell(name)) {
        if (Camera::Main() && IsWorldFreeAt(MainCamera().WorldToScreen(CellCenterToWorld(*cell)))) place = PlaceToTap(name);
    } else if (const Handle<SceneObject> object = FindByName(name); object && CanBeTapped(*object)) place = ScreenPointOf(*object);
    const std::optional<Vector2> before = std::exchange(lastPlace, place);
    return place && before && !IgnoresTaps(name) && (*place - *before).Length() <= restingPixels * float(Screen::Size().y) / 720;
}

void LookAt(std::string_view name, float share) {
    const auto cell = ParseCell(name);
    if (!cell && LiesOnScreen(ShownObject(name)))
        throw GameError("'" + std::string(name) + "' is part of the interface, so the camera cannot move there");
    const Vector2 goal = cell ? CellCenterToWorld(*cell) : MiddleOf(ShownObject(name));
    const Handle<TouchCamera> camera = Scenes::FindFirst<TouchCamera>();
    if (!camera) throw GameError("this scene has no movable camera");
    const Vector2 now = MainCamera().Object().Position().XY();
    camera->MoveTo(now + (goal - now) * share);
}

void SimulateAbsence(double seconds) {
    Frame::Pause(true);
    Clock::Sleep(seconds);
    Frame::Pause(false);
}
