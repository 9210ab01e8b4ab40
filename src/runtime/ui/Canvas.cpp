#include "runtime/ui/Canvas.h"

#include "runtime/base/Frame.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Painter.h"
#include "runtime/drawing/Screen.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/FastCast.h"

REGISTER(Canvas)

namespace {
constexpr Vector2 referenceSize{1280, 720};

// Uses indices, because Fit and Arrange may add children and components.
void Fit(const SceneObject& object) {
    if (!object.IsActive()) return;
    for (std::size_t i = 0; i < object.Children().size(); ++i) Fit(*object.Children()[i]);
    for (std::size_t i = object.Components().size(); i-- > 0;)
        if (UIComponent* part = FastCast<UIComponent>(*object.Components()[i]); part && part->IsEnabled()) part->Fit();
}

void Arrange(const SceneObject& object) {
    if (!object.IsActive()) return;
    for (std::size_t i = 0; i < object.Components().size(); ++i)
        if (UIComponent* part = FastCast<UIComponent>(*object.Components()[i]); part && part->IsEnabled()) part->Arrange();
    for (std::size_t i = 0; i < object.Children().size(); ++i) Arrange(*object.Children()[i]);
}
}

struct Surfaces {
    std::vector<Handle<Canvas>> canvases;
    Subscription layout, overlays;

    Surfaces() {
        layout = Frame::On(Frame::Layout).Listen([this] {
            for (const Handle<Canvas>& canvas : std::vector(canvases))
                if (canvas && &canvas->Outermost() == canvas.Peek()) canvas->LayOut();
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
        std::stable_sort(found.begin(), found.end(),
                         [](const Handle<Canvas>& a, const Handle<Canvas>& b) { return a->Order() < b->Order(); });
        return found;
    }
};
namespace {
PerRun<Surfaces> surfaces;
}

std::vector<Handle<Canvas>> Canvas::OnScreen() {
    return surfaces->Ordered([](const Canvas& canvas) {
        return canvas.Space() == CanvasSpace::Screen && (&canvas.Outermost() == &canvas || canvas.IsDrawnSeparately());
    });
}
std::vector<Handle<Canvas>> Canvas::InScenes() {
    return surfaces->Ordered([](const Canvas& canvas) { return canvas.Space() != CanvasSpace::Screen && &canvas.Outermost() == &canvas; });
}

const Canvas& Canvas::Outermost() const {
    const Canvas* outermost = this;
    for (const SceneObject* object = Object().Parent(); object; object = object->Parent())
        if (const Canvas* canvas = FastGet<Canvas>(*object)) outermost = canvas;
    return *outermost;
}

bool Canvas::IsDrawnSeparately() const { return Order() != 0 && &Outermost() != this && Space() == CanvasSpace::Screen; }

float Canvas::ScaleFactor() const {
    if (const Canvas& outermost = Outermost(); &outermost != this) return outermost.ScaleFactor();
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

// On the screen, the world coordinates of a canvas are pixels, so the positions of its objects are screen points.
void Canvas::FitToSurface() {
    if (space == CanvasSpace::World || &Outermost() != this) return;
    const Vector2 pixels{float(Screen::Size().x), float(Screen::Size().y)};
    const float scale = ScaleFactor();
    Object().SetRect({.position = Object().GetRect().position, .size = pixels * (1 / scale)});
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
    Fit(Object());
    Arrange(Object());
}

Rect Canvas::Bounds() const {
    const WorldPose& pose = Object().World();
    const Rect rect = Object().LocalRect();
    const Vector2 a = pose.Apply(Vector2{rect.x, rect.y}).XY(), b = pose.Apply(Vector2{rect.Right(), rect.Top()}).XY();
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
}

void Canvas::Draw(DrawList& list) const {
    DrawPass pass{list, CanvasGroup::EffectiveAlphaAbove(Object())};
    const auto visit = [&](const auto& self, const SceneObject& object) -> void {
        if (!object.IsActive()) return;
        if (const Canvas* canvas = FastGet<Canvas>(object); canvas && canvas != this && canvas->IsDrawnSeparately()) return;
        const std::vector<Component*>& components = object.Components();
        for (Component* component : components)
            if (UIComponent* part = FastCast<UIComponent>(*component); part && part->IsEnabled()) part->Draw(pass);
        // Effects and sprites that lie on the canvas.
        for (Component* component : components) {
            const Drawable* effect = FastCast<Drawable>(*component);
            if (!effect || !effect->IsEnabled() || FastCast<Canvas>(*component)) continue;
            list.SetOpacity(pass.alpha);
            effect->Draw(list);
            list.SetOpacity(1);
        }
        for (const SceneObject* child : object.Children()) self(self, *child);
        for (auto component = components.rbegin(); component != components.rend(); ++component)
            if (UIComponent* part = FastCast<UIComponent>(**component); part && part->IsEnabled()) part->AfterChildren(pass);
    };
    visit(visit, Object());
}

void Canvas::CollectTouched(Vector2 point, std::vector<Handle<SceneObject>>& found) const {
    std::vector<Handle<SceneObject>> behindFirst;
    const auto touch = [](const SceneObject& object, TouchPass& pass) {
        bool catches = false;
        for (Component* component : object.Components()) {
            const UIComponent* part = FastCast<UIComponent>(*component);
            if (!part || !part->IsEnabled()) continue;
            part->Touch(pass);
            catches = catches || part->CatchesTouches();
        }
        return catches;
    };
    const auto visit = [&](const auto& self, SceneObject& object, TouchPass pass) -> void {
        if (!object.IsActive() || object.LocalScale().x == 0 || object.LocalScale().y == 0) return;
        if (const Canvas* canvas = FastGet<Canvas>(object); canvas && canvas != this && canvas->IsDrawnSeparately()) return;
        if (touch(object, pass) && pass.blocksTouches && pass.isInside &&
            object.LocalRect().Contains(object.World().ApplyInverse(point).XY()))
            behindFirst.emplace_back(&object);
        for (SceneObject* child : object.Children()) self(self, *child, pass);
    };
    // A canvas that is drawn separately still obeys the groups above it, but not the masks.
    TouchPass pass{point};
    std::vector<const SceneObject*> above;
    for (const SceneObject* object = Object().Parent(); object; object = object->Parent()) above.push_back(object);
    for (auto object = above.rbegin(); object != above.rend(); ++object) touch(**object, pass);
    pass.isInside = true;
    visit(visit, Object(), pass);
    found.insert(found.end(), behindFirst.rbegin(), behindFirst.rend());
}

std::vector<Handle<SceneObject>> UIElementsAt(Vector2 screenPoint) {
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
