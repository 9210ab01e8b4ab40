/*
 * Draws one object of the field. Init sets picture, size and angle once, and OnFrame then copies
 * the position from the shared egg, so a rabbit that the simulation moves also moves on the
 * screen.
 */
#include "minigames/eggminer/EggInfor.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(EggInfor)

using namespace EggsMiner;

static constexpr float looksLeft = 1, looksRight = -1;  // the rabbit's picture faces left

void EggInfor::Init(std::shared_ptr<Egg> shown) {
    egg = std::move(shown);
    const float size = 2 * egg->Radius() * unit;
    Object().SetSize({size, size});
    Object().SetLocalAngle(egg->angle);
    picture->SetSprite("GamePlayTP.png[" + std::string(NameOfValue(egg->typeEgg)) + "]");
    if (item) SpriteController::ShowIcon(item, NameOfValue(egg->typeRewardBubble));
    OnFrame();
}

void EggInfor::OnFrame() {
    // The egg keeps its place in the earth, so copying it after HangOn would pull the object off
    // the claw.
    if (!egg || isCaught) return;
    Object().SetAnchoredPosition(egg->position * unit);
    if (egg->typeEgg == TypeEgg::rabbit) picture->Object().SetLocalScale({egg->movingRight ? looksRight : looksLeft, 1});
}

void EggInfor::HangOn(SceneObject& claw) {
    isCaught = true;
    Object().SetParent(&claw, SceneObject::Keep::LocalPose);
    Object().MoveToFirst();  // behind the fingers of the claw
    Object().SetLocalAngle(0);
    // With a radius of 1, the offset is 40 * 0.7 = 28 pixels.
    Object().SetAnchoredPosition({0, -egg->Radius() * unit * 0.7f});
}
