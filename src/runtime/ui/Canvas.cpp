#include "runtime/ui/Canvas.h"

#include "runtime/base/Frame.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Painter.h"
#include "runtime/drawing/Screen.h"

REGISTER(Canvas)

namespace {
constexpr Vector2 referenceSize{1280, 720};

const auto nothing = [](auto&) {};

// Calls the parts of an object and of everything active below it, and what else there is.
template<class Before, class After, class Other = decltype(nothing)&>
void Visit(const SceneObject& object, Before&& before, After&& after, Other&& other = nothing) {
    if (!object.IsActive()) return;
    std::array<InterfacePart*, 8> parts{};
    std::size_t count = 0;
    for (Component* component : object.Components()) {
        if (!component->IsEnabled()) continue;
        if (auto* part = dynamic_cast<InterfacePart*>(component); !part) other(*component);
        else if (count < parts.size()) parts[count++] = part;
    }
    for (std::size_t i = 0; i < count; ++i) before(*parts[i]);
    for (std::size_t i = 0; i < object.Children().size(); ++i) Visit(object.Child(i), before, after, other);
    for (std::size_t i = count; i-- > 0;) after(*parts[i]);
}
}

struct Surfaces {
    std::vector<Handle<Canvas>> canvases;
    Subscription layout, overlays;

    Surfaces() {
        layout = Frame::On(Frame::Draw).Listen([this] {
            for (const Handle<Canvas>& canvas : std::vector(canvases))
                if (canvas) canvas->LayOut();
        });
        overlays = Painter::onOverlays->Listen([](DrawList& list) {
            list.SetView({});
            for (const Handle<Canvas>& canvas : Canvas::OnScreen()) canvas->Draw(list);
        });
    }

    template<class Test> std::vector<Handle<Canvas>> Ordered(Test&& test) const {
        std::vector<Handle<Canvas>> found;
        for (const Handle<Canvas>& canvas : canvases)
            if (canvas && test(*canvas)) found.push_back(canvas);
        std::stable_sort(found.begin(), found.end(), [](const Handle<Canvas>& a, const Handle<Canvas>& b) { return a->Order() < b->Order(); });
        return found;
    }
};
namespace {
PerRun<Surfaces> surfaces;
}

std::vector<Handle<Canvas>> Canvas::OnScreen() {
    return surfaces->Ordered([](const Canvas& canvas) { return canvas.space == CanvasSpace::Screen; });
}
std::vector<Handle<Canvas>> Canvas::InScenes() {
    return surfaces->Ordered([](const Canvas& canvas) { return canvas.space != CanvasSpace::Screen; });
}

float Canvas::ScaleFactor() const {
    if (constantPixels) return 1;
    const Vector2Int pixels = Screen::Size();
    const float byWidth = float(pixels.x) / referenceSize.x, byHeight = float(pixels.y) / referenceSize.y;
    return std::pow(byWidth, 1 - match) * std::pow(byHeight, match);
}

void Canvas::OnCreated() {
    if (!Object().HasRect()) Object().SetRect({.size = referenceSize});
}

void Canvas::OnEnabled() {
    surfaces->canvases.emplace_back(this);
    Painter::AddCanvas(Object());
    if (space != CanvasSpace::Screen) Drawable::OnEnabled();
    FitToSurface();
}

void Canvas::OnDisabled() {
    std::erase_if(surfaces->canvases, [this](const Handle<Canvas>& canvas) { return !canvas || canvas.Peek() == this; });
    Painter::RemoveCanvas(Object());
    if (space != CanvasSpace::Screen) Drawable::OnDisabled();
}

// A canvas on the screen measures its world in pixels, so that its objects' positions are points of the screen.
void Canvas::FitToSurface() {
    if (space == CanvasSpace::World) return;
    const Vector2 pixels{float(Screen::Size().x), float(Screen::Size().y)};
    const float scale = ScaleFactor();
    Object().SetRect({.size = pixels * (1 / scale)});
    if (space == CanvasSpace::Screen) {
        Object().SetLocalScale(scale);
        Object().SetPosition(pixels * 0.5f);
    } else if (const Handle<Camera> camera = Camera::Main()) {
        const Rect area = camera->VisibleArea();
        Object().SetLocalScale(area.height / Object().Size().y);
        Object().SetPosition(Vector3(area.Center(), Object().Position().z));
    }
}

void Canvas::LayOut() {
    FitToSurface();
    Visit(Object(), nothing, [](InterfacePart& part) { part.Fit(); });
    Visit(Object(), [](InterfacePart& part) { part.Arrange(); }, nothing);
}

Rect Canvas::Bounds() const {
    const WorldPose& pose = Object().World();
    const Rect rect = Object().LocalRect();
    const Vector2 a = pose.Apply(Vector2{rect.x, rect.y}).XY(), b = pose.Apply(Vector2{rect.Right(), rect.Top()}).XY();
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
}

void Canvas::Draw(DrawList& list) const {
    DrawPass pass{list};
    const auto drawEffect = [&](const Component& component) {
        const auto* effect = dynamic_cast<const Drawable*>(&component);
        if (!effect || dynamic_cast<const Canvas*>(effect)) return;
        list.SetOpacity(pass.alpha);
        effect->Draw(list);
        list.SetOpacity(1);
    };
    Visit(Object(), [&](InterfacePart& part) { part.Draw(pass); }, [&](InterfacePart& part) { part.AfterChildren(pass); }, drawEffect);
}

void Canvas::CollectTouched(Vector2 point, std::vector<Handle<SceneObject>>& found) const {
    std::vector<Handle<SceneObject>> behindFirst;
    std::vector<TouchPass> inherited{{point}};
    const auto visit = [&](const auto& self, SceneObject& object) -> void {
        if (!object.IsActive()) return;
        TouchPass pass = inherited.back();
        bool catches = false;
        for (const Component* component : object.Components()) {
            const auto* part = dynamic_cast<const InterfacePart*>(component);
            if (!part || !part->IsEnabled()) continue;
            part->Touch(pass);
            catches = catches || part->CatchesTouches();
        }
        if (catches && pass.blocksTouches && pass.isInside && object.LocalRect().Contains(object.World().ApplyInverse(point).XY()))
            behindFirst.emplace_back(&object);
        inherited.push_back(pass);
        for (SceneObject* child : object.Children()) self(self, *child);
        inherited.pop_back();
    };
    visit(visit, Object());
    found.insert(found.end(), behindFirst.rbegin(), behindFirst.rend());
}

std::vector<Handle<SceneObject>> InterfaceElementsAt(Vector2 screenPoint) {
    std::vector<Handle<SceneObject>> found;
    const auto onScreen = Canvas::OnScreen();
    for (auto canvas = onScreen.rbegin(); canvas != onScreen.rend(); ++canvas) (*canvas)->CollectTouched(screenPoint, found);
    const auto cameras = Camera::All();
    const auto inScenes = Canvas::InScenes();
    for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera)
        for (auto canvas = inScenes.rbegin(); canvas != inScenes.rend(); ++canvas)
            if ((*canvas)->Object().GetScene() == (*camera)->Object().GetScene())
                (*canvas)->CollectTouched((*camera)->ScreenToWorld(screenPoint).XY(), found);
    return found;
}
