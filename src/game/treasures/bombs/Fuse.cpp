/*
 * Plays the effects of a bomb in order: the range on the ground, the countdown with sparks, and
 * the bang. The harvest itself is left to the callback given to Burn.
 */
#include "game/treasures/bombs/Fuse.h"

#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(Fuse)

void Fuse::ShowReach(int range) {
    // The marker is one cell wide at scale 1, so a range of 2 needs a scale of 5: two cells on
    // each side and the centre.
    reach->SetLocalScale(float(2 * range + 1));
    reach->SetActive(true);
}

Routine Fuse::Burn(std::function<void()> explode) {
    puppet->Play("Activate");
    sparks->SetActive(true);
    AudioManager::PlaySfx(explodeClip);
    for (int digit = 3; digit > 0; --digit) {
        ShowDigit(digit);
        co_await RealSeconds(1);
    }
    textCountDown->Object().SetActive(false);
    sparks->SetActive(false);
    HideReach();
    puppet->Play("Explode");
    AudioManager::PlaySfx(bangClip);
    PlayParticleEffect(fxBang, Object().Position());
    // Runs together with the bang, not after it. The half second that follows lets the animation
    // play before the caller goes on to remove the bomb.
    explode();
    co_await Seconds(0.5f);
}

void Fuse::ShowDigit(int digit) {
    textCountDown->SetText(std::to_string(digit));
    SceneObject& number = textCountDown->Object();
    number.SetActive(true);
    // Each digit starts small and springs to full size in 0.3 seconds, well within its one second.
    number.SetLocalScale(0.3f);
    ScaleTo(number, 1, 0.3f).Ease(EaseKind::OutBack);
}
