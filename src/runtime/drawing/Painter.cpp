/*
 * Registers drawables, sorting groups and canvases, and draws them in sorted order. For each
 * camera, Paint collects the drawables in view, looks up their group and canvas in the Parents
 * table, gives them sort keys, sorts and draws them. The overlays follow after all cameras. The
 * state is kept per run, and drawables and groups are numbered from the same counter, so no two
 * share a number.
 */
#include "runtime/drawing/Painter.h"

#include <bit>

#include "runtime/drawing/AtlasTexture.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/CullingMask.h"
#include "runtime/drawing/Screen.h"

namespace {
// A hash table of the objects that have a sorting group or are canvases. It is queried for every parent of every drawable.
class Parents {
public:
    struct Family {
        const SortingGroup* group = nullptr;  // the outermost one
        bool inCanvas = false;
    };

    void Add(const SortingGroup& group) { groups.push_back(&group), changed = true; }
    void Remove(const SortingGroup& group) { std::erase(groups, &group), changed = true; }
    void Add(const SceneObject& canvas) { canvases.push_back(&canvas), changed = true; }
    void Remove(const SceneObject& canvas) { std::erase(canvases, &canvas), changed = true; }

    // Walks from the object to the root. Later matches overwrite earlier ones, so the outermost
    // group wins, and a group on the object itself counts. A canvas on the object itself does not,
    // so a canvas can be drawn while everything below it is skipped.
    Family Of(const SceneObject& object) {
        if (std::exchange(changed, false)) Arrange();
        Family family;
        for (const SceneObject* each = &object; each; each = each->Parent()) {
            const Slot& slot = At(each);
            if (slot.group) family.group = slot.group;
            if (slot.isCanvas && each != &object) family.inCanvas = true;
        }
        return family;
    }

private:
    struct Slot {
        const SceneObject* object = nullptr;
        const SortingGroup* group = nullptr;
        bool isCanvas = false;
    };
    // Returns the object's slot, or the empty one in which it would be.
    Slot& At(const SceneObject* object) {
        // The top bits of the product choose the slot. On a collision the search moves to the next
        // one, wrapping at the end, and it stops because Arrange leaves empty slots.
        std::size_t place = (std::uintptr_t(object) >> 4) * 0x9E3779B97F4A7C15u >> shift;
        while (slots[place].object && slots[place].object != object) place = (place + 1) & (slots.size() - 1);
        return slots[place];
    }
    void Arrange() {
        // At most a quarter of the slots is filled. Three entries give 14, rounded up to 16, and a
        // shift of 60, which leaves places 0 to 15. Without entries, the 2 keeps the shift below
        // 64, as shifting by 64 is undefined.
        const std::size_t size = std::bit_ceil((groups.size() + canvases.size()) * 4 + 2);
        shift = 64 - std::bit_width(size - 1);
        slots.assign(size, {});
        for (const SortingGroup* group : groups) At(&group->Object()) = {&group->Object(), group};
        // The object may also have a group, so the slot is not overwritten as a whole.
        for (const SceneObject* canvas : canvases) {
            Slot& slot = At(canvas);
            slot.object = canvas;
            slot.isCanvas = true;
        }
    }

    std::vector<const SortingGroup*> groups;
    std::vector<const SceneObject*> canvases;
    std::vector<Slot> slots;
    int shift = 0;
    bool changed = true;
};

// Sort key: objects further back come first. `number` keeps equals in the same order on every frame.
struct Place {
    std::uint64_t key;
    std::uint64_t number;
    auto operator<=>(const Place&) const = default;
};
// Members of a group share its `outer`, so nothing else can come between them.
struct Item {
    Place outer, inner;  // of the group, and within it
    const Drawable* drawable;
    bool operator<(const Item& other) const { return outer != other.outer ? outer < other.outer : inner < other.inner; }
};

struct PainterState {
    std::vector<Drawable*> drawables;
    Parents parents;
    std::vector<Item> items;  // kept to reuse its memory
    std::uint64_t lastNumber = 0;
};
PerRun<PainterState> painter;

template<class Sorted> Place PlaceOf(const Sorted& sorted, std::uint64_t number) {
    constexpr int reach = 1 << 19;
    const Vector3& at = sorted.Object().World().position;
    const auto bits = std::bit_cast<std::uint32_t>(0.01f * at.x - at.y);
    // -2 becomes 0x3FFFFFFF, -1 becomes 0x407FFFFF and 1 becomes 0xBF800000, so a higher y is
    // drawn earlier.
    const std::uint32_t depth = bits & 0x80000000 ? ~bits : bits | 0x80000000;  // sorts like the original number
    // Fits into 20 bits, so it cannot spill into the layer: order 0 becomes 524288, and the limits
    // become 0 and 1048575.
    const int order = std::clamp(sorted.Order(), -reach, reach - 1) + reach;
    return {std::uint64_t(sorted.Layer()) << 52 | std::uint64_t(order) << 32 | depth, number};
}
}

void Painter::Add(Drawable& drawable) {
    drawable.number = ++painter->lastNumber;
    drawable.index = painter->drawables.size();
    painter->drawables.push_back(&drawable);
}

// Fills the gap with the last drawable, which takes constant time but changes the order of the
// list. So sorting relies on `number`, not on `index`. The drawable must have been added before.
void Painter::Remove(Drawable& drawable) {
    Drawable* last = painter->drawables.back();
    last->index = drawable.index;
    painter->drawables[drawable.index] = last;
    painter->drawables.pop_back();
}

void Painter::Add(SortingGroup& group) {
    group.number = ++painter->lastNumber;
    painter->parents.Add(group);
}

void Painter::Remove(SortingGroup& group) { painter->parents.Remove(group); }
void Painter::AddCanvas(const SceneObject& canvas) { painter->parents.Add(canvas); }
void Painter::RemoveCanvas(const SceneObject& canvas) { painter->parents.Remove(canvas); }

void Painter::Paint(DrawList& list) {
    const auto paintAll = [&] {
        list.Begin(Screen::Size());
        for (const Handle<Camera>& camera : Camera::All())
            if (camera) Paint(list, *camera);
        list.SetView({});
        onOverlays->Invoke(list);
    };
    AtlasTexture::Instance().MakeRoom();
    paintAll();
    // Listeners of onOverlays then run twice in one frame.
    if (AtlasTexture::Instance().MakeRoom()) paintAll();  // the texture was full, so sprites may be missing
}

void Painter::Paint(DrawList& list, const Camera& camera) {
    list.SetView(camera.GetView());
    const Rect area = camera.VisibleArea();
    if (camera.Background().a > 0) list.AddBackground(camera.Background());

    PainterState& all = *painter;
    all.items.clear();
    const CullingMask* mask = camera.Get<CullingMask>().Peek();
    for (const Drawable* drawable : all.drawables) {
        if (drawable->IsDestroyed() || !camera.CanSee(drawable->Object()) || !area.Overlaps(drawable->Bounds())) continue;
        const auto [group, inCanvas] = all.parents.Of(drawable->Object());
        if (inCanvas || (mask && !mask->Shows(*drawable))) continue;
        const Place own = PlaceOf(*drawable, drawable->number);
        all.items.push_back({group ? PlaceOf(*group, group->number) : own, own, drawable});
    }
    std::sort(all.items.begin(), all.items.end());
    for (const Item& item : all.items) item.drawable->Draw(list);
}
