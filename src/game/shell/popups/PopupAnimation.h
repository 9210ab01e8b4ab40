// How popups come and go. Works for whatever appears like one.
#pragma once

#include "runtime/ui/CanvasGroup.h"

// Fades the group in and lets the panel grow with a little bounce. Either may be missing.
void PlayPopupAppearAnimation(Handle<SceneObject> popup, Handle<CanvasGroup> canvasGroup);
// Fades and shrinks; `onTweenComplete` runs once, at the end.
void PlayPopupDisappearAnimation(Handle<SceneObject> popup, Handle<CanvasGroup> canvasGroup, std::function<void()> onTweenComplete);
