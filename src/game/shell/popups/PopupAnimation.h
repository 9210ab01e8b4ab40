// The animations that open and close a popup. Other windows can use them, too.
#pragma once

#include "runtime/ui/CanvasGroup.h"

// Fades `canvasGroup` in and scales `popup` up. Either may be empty.
void PlayPopupAppearAnimation(Handle<SceneObject> popup, Handle<CanvasGroup> canvasGroup);
// Fades out and scales down. `onTweenComplete` runs once, at the end.
void PlayPopupDisappearAnimation(Handle<SceneObject> popup, Handle<CanvasGroup> canvasGroup, std::function<void()> onTweenComplete);
