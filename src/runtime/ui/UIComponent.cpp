#include "runtime/ui/UIComponent.h"

#include "runtime/ui/FastCast.h"

REGISTER(UIComponent)

Vector2 PreferredSizeOf(const SceneObject& object) {
    Vector2 size;
    for (Component* component : object.Components()) {
        const UIComponent* part = FastCast<UIComponent>(*component);
        if (!part || !part->IsEnabled()) continue;
        const Vector2 preferred = part->PreferredSize();
        size = {std::max(size.x, preferred.x), std::max(size.y, preferred.y)};
    }
    return {size.x > 0 ? size.x : object.Size().x, size.y > 0 ? size.y : object.Size().y};
}
