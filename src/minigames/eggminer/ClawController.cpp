/*
 * Moves the claw through its states and draws the rope to match. Shoot starts a flight, which
 * OnFrame advances until PullBack takes a touched egg or the shot has missed. ComeBack sets the
 * speed of the return, and Arrive resets the claw and reports a catch.
 */
#include "minigames/eggminer/ClawController.h"

#include "game/shell/sounds/AudioManager.h"

REGISTER(ClawController)

using namespace EggsMiner;

namespace {
constexpr float secondsAfterMiss = 1;
constexpr float heavy = 3;  // weight, in seconds
}

void ClawController::OnFrame() {
    const float seconds = float(Clock::FrameSeconds());
    if (!isPlayGame) return level->Field().Walk(seconds);
    if (state == State::Shooting) {
        // Fly also walks the field, so this branch must not call Walk, or the rabbits would move
        // twice.
        const auto egg = shot.Fly(level->Field(), seconds);
        length = shot.Length();
        if (egg) PullBack(egg);
        else if (shot.HasMissed(level->Field())) ComeBack(State::Returning, secondsAfterMiss);
    } else {
        level->Field().Walk(seconds);
        if (state == State::Resting) Object().SetLocalAngle(Shot::AngleAt(Clock::GameSeconds()));
        else if ((length -= pullSpeed * seconds) <= 0) Arrive();
    }
    UpdateRope();
}

void ClawController::Shoot() {
    state = State::Shooting;
    winch->Play("turn", true);
    shot = Shot(Object().LocalAngle());
    puppet->Play("dao_vang");
    AudioManager::PlaySfx(hook, true);
}

void ClawController::PullBack(const std::shared_ptr<Egg>& egg) {
    goldPull = level->ViewOf(egg);
    if (goldPull) goldPull->HangOn(*grip);
    AudioManager::PlaySfx(egg->typeEgg == TypeEgg::rabbit ? rabbit : hit);
    ComeBack(State::Pulling, egg->weight);
    // The sound starts after ComeBack, which stops both looping sounds.
    AudioManager::PlaySfx(pull, true);
    puppet->Play(egg->weight >= heavy ? "heavy" : "holding", true);
    earth->SetActive(false);
    earth->SetPosition(grip->Position());
    earth->SetActive(true);
    if (onTouch) onTouch(egg);
}

void ClawController::ComeBack(State how, float seconds) {
    StopSounds();
    state = how;
    // The way back takes the given time whatever the length: 6 units at weight 3 give 2 units per
    // second. The lower bound prevents a division by zero.
    pullSpeed = length / std::max(seconds, 0.01f);
}

void ClawController::Arrive() {
    // Read before ResetClaw, which sets the state to Resting.
    const bool hasCatch = state == State::Pulling;
    ResetClaw();
    if (!hasCatch) return;
    AudioManager::PlaySfx(complete);
    // Called last, so the listener finds the claw at rest and its object gone.
    if (onArrived) onArrived();
}

void ClawController::ResetClaw() {
    StopSounds();
    if (goldPull) Destroy(goldPull->Object());
    goldPull = {};
    state = State::Resting;
    length = 0;
    puppet->Play("idle", true);
    winch->Play("rest", true);
    UpdateRope();
}

void ClawController::UpdateRope() {
    grip->SetAnchoredPosition({0, -(Shot::reach + length) * EggInfor::unit});
    rope->SetSize({rope->Size().x, (Shot::reach + length) * EggInfor::unit});
}

// Looping sounds would continue on the island.
void ClawController::StopSounds() {
    AudioManager::StopSfx(hook);
    AudioManager::StopSfx(pull);
}

void ClawController::OnDisabled() { StopSounds(); }
