/*
 * Shows or hides scenery by level, at once or with a fade. `isActive` holds the state that is
 * aimed for, so during a fade out it is already false.
 */
#include "game/objects/buildings/CleanUpElement.h"

#include "runtime/animation/Puppet.h"
#include "runtime/drawing/DrawingTweens.h"
#include "runtime/drawing/SpriteRenderer.h"

REGISTER(CleanUpElement)

void CleanUpElement::SetUpByLevel(int level) {
    isActive = IsThereAt(level);
    Object().SetActive(isActive);
}

void CleanUpElement::ChangeStateByLevelUp(int level) {
    constexpr float seconds = 0.5f, secondsOfAFigure = 0.3f;
    // With levels {0, 1}, going from 0 to 1 changes nothing, while going from 1 to 2 fades out.
    if (std::exchange(isActive, IsThereAt(level)) == IsThereAt(level)) return;
    Object().SetActive(true);
    for (const Handle<SpriteRenderer>& picture : avatarHolder->GetAllInChildren<SpriteRenderer>(true)) {
        Color from = picture->GetColor();
        from.a = isActive ? 0 : 1;
        picture->SetColor(from);
        if (isActive && picture->Object().GetInParents<Puppet>()) FadeTo(*picture, 1, secondsOfAFigure).Ease(EaseKind::Linear);
        else FadeTo(*picture, 1 - from.a, seconds);
    }
    // Hiding has to wait for the fade to end.
    InvokeUnique("Faded", seconds, [this] { Object().SetActive(isActive); });
}
