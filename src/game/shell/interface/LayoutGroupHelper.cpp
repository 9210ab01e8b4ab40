/*
 * Rows set a dirty flag on the nearest helper above them, and the helper enables the layout on its
 * next frame and disables it one frame later.
 */
#include "game/shell/interface/LayoutGroupHelper.h"

REGISTER(LayoutGroupHelper)
REGISTER(LayoutGroupElementHelper)

void LayoutGroupHelper::OnFirstFrame() {
    layoutGroup = Get<LayoutGroup>();
    fitter = Get<SizeFitter>();
    if (!layoutGroup) Object().SetActive(false);
}

void LayoutGroupHelper::OnFrame() {
    // Switching off comes first: if the list became dirty again, the layout is switched back on
    // below and stays on for another frame.
    if (std::exchange(shouldDeactivate, false)) Switch(false);
    if (!std::exchange(isDirty, false)) return;
    Switch(true);
    shouldDeactivate = true;
}

void LayoutGroupHelper::Switch(bool on) {
    layoutGroup->SetEnabled(on);
    if (fitter) fitter->SetEnabled(on);
}

void LayoutGroupElementHelper::MarkGroupDirty() {
    if (const Handle<LayoutGroupHelper> group = Object().GetInParents<LayoutGroupHelper>()) group->SetDirty();
}
