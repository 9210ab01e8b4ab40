#include "runtime/ui/LayoutGroup.h"

REGISTER(LayoutGroup)

namespace {
template<class Each> int ForEachVisible(const SceneObject& object, Each&& each) {
    int index = 0;
    for (SceneObject* child : object.Children())
        if (child->IsActive() && child->HasRect() && !child->IsDestroyed()) each(*child, index++);
    return index;
}
}

Vector2 LayoutGroup::SizeOf(const SceneObject& child) const {
    return {cell.x > 0 ? cell.x : child.Size().x, cell.y > 0 ? cell.y : child.Size().y};
}

int LayoutGroup::ColumnCount() const {
    if (columns > 0) return columns;
    const float room = Object().Size().x - padding.x - padding.width;
    return std::max(1, int((room + spacing.x + 0.01f) / std::max(1.0f, cell.x + spacing.x)));
}

float LayoutGroup::WidthLeftFor(const SceneObject& child) const {
    const auto& children = Object().Children();
    float left = Object().Size().x - padding.x - padding.width - spacing.x * float(children.size() - 1);
    for (const SceneObject* other : children)
        if (other != &child) left -= SizeOf(*other).x;
    return std::max(left, 0.0f);
}

void LayoutGroup::Fit() {
    Vector2 content;
    count = ForEachVisible(Object(), [&](const SceneObject& child, int) {
        const Vector2 size = SizeOf(child);
        if (flow == Flow::Horizontal) content = {content.x + size.x + spacing.x, std::max(content.y, size.y)};
        else if (flow == Flow::Vertical) content = {std::max(content.x, size.x), content.y + size.y + spacing.y};
        else content = {std::max(content.x, size.x), std::max(content.y, size.y)};
    });
    if (count > 0 && flow == Flow::Horizontal) content.x -= spacing.x;
    if (count > 0 && flow == Flow::Vertical) content.y -= spacing.y;
    if (count > 0 && flow == Flow::Grid) {
        inRow = std::min(count, ColumnCount());
        const int rows = (count + inRow - 1) / inRow;
        if (even) inRow = (count + rows - 1) / rows;
        content = {float(inRow) * (content.x + spacing.x) - spacing.x, float(rows) * (content.y + spacing.y) - spacing.y};
    }
    preferredSize = {content.x + padding.x + padding.width, content.y + padding.y + padding.height};
    if (!fitSize) return;
    const Vector2 size = Object().Size();
    const Vector2 fitted = flow == Flow::Horizontal ? Vector2{preferredSize.x, size.y} : Vector2{size.x, preferredSize.y};
    if (fitted != size) Object().SetSize(fitted);
}

void LayoutGroup::Arrange() {
    const Vector2 room = Object().Size();
    const Vector2 inner{room.x - padding.x - padding.width, room.y - padding.y - padding.height};
    const Vector2 content{preferredSize.x - padding.x - padding.width, preferredSize.y - padding.y - padding.height};
    // The pen is the place of the next child. It starts in the upper left corner of the content; y grows downwards.
    const Vector2 start{padding.x + std::max(0.0f, inner.x - content.x) * alignment.x,
                        padding.height + std::max(0.0f, inner.y - content.y) * (1 - alignment.y)};
    Vector2 pen = start;
    ForEachVisible(Object(), [&](SceneObject& child, int index) {
        Vector2 size = SizeOf(child), place = pen;
        if (flow == Flow::Horizontal) {
            if (stretch) size.y = inner.y;
            place.y = padding.height + (inner.y - size.y) * (1 - alignment.y);
            pen.x += size.x + spacing.x;
        } else if (flow == Flow::Vertical) {
            if (stretch) size.x = inner.x;
            place.x = padding.x + (inner.x - size.x) * alignment.x;
            pen.y += size.y + spacing.y;
        } else {
            const int row = index / inRow, missing = std::max(0, (row + 1) * inRow - count);
            const float column = float(index % inRow) + float(missing) * alignment.x;
            place = start + Vector2{column * (size.x + spacing.x), float(row) * (size.y + spacing.y)};
        }
        RectTransform rect = child.GetRect();
        rect.anchorMin = rect.anchorMax = {0, 1};
        rect.size = size;
        rect.position = {place.x + rect.pivot.x * size.x, -place.y - (1 - rect.pivot.y) * size.y};
        child.SetRect(rect);
    });
}
