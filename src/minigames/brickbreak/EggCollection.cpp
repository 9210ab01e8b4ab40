/*
 * Fills a shelf with one element for each kind of egg and animates freed eggs flying to it. Init
 * rebuilds the shelf from the eggs of a wall, and PlayAnimHarvestEgg then raises the count of the
 * matching element. The arrival time it stores is what IsHarvesting compares with the game clock.
 */
#include "minigames/brickbreak/EggCollection.h"

#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(EggCollectionElement)
REGISTER(EggCollection)

using BrickBreak::EggInfo;

void EggCollectionElement::Setup(int newLevel, int collected, int inLevel) {
    level = newLevel;
    eggsCollected = collected;
    eggsInLevel = inLevel;
    const bool isComplete = collected >= inLevel;
    avatar->SetSprite("BrickBreakEntity.png[IconEgg_" + std::to_string(level) + "]");
    avatar->SetNativeSize();
    // Both texts get the count, and only the one that fits the state is shown.
    for (const auto& text : {textUncomplete, textCompleted}) text->SetText(std::to_string(collected) + "/" + std::to_string(inLevel));
    textUncomplete->Object().SetActive(!isComplete);
    textCompleted->Object().SetActive(isComplete);
    objHighlight->SetActive(isComplete);
}

// The kinds are shown in the order in which they first appear in `eggs`.
void EggCollection::Init(const std::vector<EggInfo>& eggs) {
    for (const auto& element : elements) Destroy(element->Object());
    elements.clear();
    for (const EggInfo& egg : eggs) {
        // One element stands for all eggs of a kind. Kinds 1, 2, 1 with only the first egg free
        // give two elements, "1/2" and "0/1".
        if (std::ranges::any_of(elements, [&](const auto& element) { return element->Level() == egg.level; })) continue;
        const auto isAlike = [&](const EggInfo& other) { return other.level == egg.level; };
        const auto isFree = [&](const EggInfo& other) { return isAlike(other) && other.isCollected; };
        elements.push_back(Instantiate(elementTemplate, spawnHolder.Peek())->Get<EggCollectionElement>());
        elements.back()->Setup(egg.level, int(std::ranges::count_if(eggs, isFree)), int(std::ranges::count_if(eggs, isAlike)));
    }
}

void EggCollection::PlayAnimHarvestEgg(const EggInfo& egg, SceneObject& shown) {
    constexpr float rise = 0.6f, rest = 0.1f, flight = 0.5f, wobble = 0.15f;
    const auto element = std::ranges::find_if(elements, [&](const auto& one) { return one->Level() == egg.level; });
    // Without an element for this kind, the egg stays where it is and no harvest time is set.
    if (element == elements.end()) return;
    (*element)->IncreaseCollectedCount();
    // The sum is 0.6 + 0.1 + 0.5 = 1.2 seconds, the moment when the flight below ends.
    harvestedAt = Clock::GameSeconds() + rise + rest + flight;
    const Vector3 target = (*element)->Object().Position();
    const float upright = shown.LocalAngle();
    shown.SetParent(&Object());  // in front of the shelf
    // Read after the change of parent, because the scale is relative to the parent.
    const float size = shown.LocalScale().x;
    ScaleTo(shown, size * 1.2f, rise).Ease(EaseKind::OutBack);
    RotateTo(shown, upright + 30, wobble).Ease(EaseKind::InOutSine).BackAndForth(4);
    Tween::Delayed(&shown, rise + rest, [this, target, size, icon = Handle(&shown)] {
        ScaleTo(*icon, size * 0.5f, flight);
        RotateTo(*icon, 0, flight);
        MoveTo(*icon, target, flight).OnEnd([this, icon] {
            AudioManager::PlaySfx(unlockClip);
            Destroy(*icon);
        });
    });
}
