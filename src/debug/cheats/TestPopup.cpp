#include "debug/cheats/TestPopup.h"

#include "runtime/scene/Tweens.h"
#include "runtime/ui/Image.h"

REGISTER(TestPopup)

void TestPopup::Initialize() { Object().GetInChildren<Image>(true)->SetColor({0, 1, 0, 1}); }

void TestPopup::Show() {
    Open();
    SceneObject& picture = Object().GetInChildren<Image>(true)->Object();
    picture.SetLocalScale(0);
    ScaleTo(picture, 1, 0.25f).Ease(EaseKind::OutBack);
}
