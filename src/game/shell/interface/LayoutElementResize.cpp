/*
 * Asks the parent's layout group for the free width and keeps the height; without a layout group,
 * nothing changes.
 */
#include "game/shell/interface/LayoutElementResize.h"

#include "runtime/ui/LayoutGroup.h"

REGISTER(LayoutElementResize)

void LayoutElementResize::Fit() {
    const Handle<LayoutGroup> row = Object().Parent()->Get<LayoutGroup>();
    if (row) Object().SetSize({row->WidthLeftFor(Object()), Object().Size().y});
}
