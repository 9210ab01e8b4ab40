/*
 * Throws a die so that it comes to rest on a requested face. Roll lifts the die with tweens and
 * moves it to the drop point, Throw then calculates the whole fall at once, and OnFrame plays it
 * back. The samples lie in two lists of equal length, which hitGroundIndex and replayIndex both
 * refer to. The end is reported through timerDisappear: ReplayTrajectory sets it to a short pause,
 * and OnFrame calls the callback when that has run out.
 */
#include "game/events/die/DiceRoller.h"

#include "game/events/die/BoxVolume.h"
#include "game/events/die/RigidBody.h"
#include "game/events/die/Rotation3D.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/scene/Tweens.h"

REGISTER(DiceRoller)

namespace {
constexpr float never = 9999;

// Row face - 1 turns that face to the top. Face 2 needs no turn, and opposite faces have opposite
// rows: 1 and 6 turn by -90 and 90 about x.
constexpr Vector3 directionEulerAngles[] = {{-90, 0, 0}, {0, 0, 0}, {0, 0, -90}, {0, 0, 90}, {180, 0, 0}, {90, 0, 0}};
}

Quaternion DiceRoller::SetDiceFace(int face) {
    if (face < 1 || face > 6) throw WrongValueError("a die has no face " + std::to_string(face));
    return FromEuler(directionEulerAngles[face - 1]);
}

Vector3 DiceRoller::GetRandomPointInCollider(Handle<BoxVolume> box) {
    if (!box) {
        LogError("BoxCollider component is missing.");
        return {};
    }
    const auto [center, size] = box->Bounds();
    // The offset is measured from the center: a length of 4 gives a value between -2 and 2.
    const auto within = [](float length) { return Random::Range(-length / 2, length / 2); };
    return center + Vector3{within(size.x), within(size.y), within(size.z)};
}

void DiceRoller::OnCreated() {
    rb = Get<RigidBody>();
    rb->onTouch.Add(this, &DiceRoller::OnTouch);
    originPos = Object().Position();
    Wait();
}

void DiceRoller::Wait() {
    shadow->SetActive(false);
    trail->SetActive(false);
    waitingShadow->SetActive(true);
}

void DiceRoller::Roll(int desiredFace, std::function<void()> whenDone) {
    Tween::StopAll(&Object());
    isReplaying = false;
    onComplete = std::move(whenDone);
    // After a finished throw the timer is at or below zero. Without this line, OnFrame would
    // report the new throw as done at once.
    timerDisappear = never;
    waitingShadow->SetActive(false);
    trail->SetActive(true);
    Rise(desiredFace);
}

void DiceRoller::Rise(int face) {
    // In 0.75 seconds the cube spins by about 1369 degrees, almost four turns. Where the spin ends
    // does not matter, because Throw replaces the cube's local rotation.
    constexpr float seconds = 0.75f, degreesPerSecond = 365 * 5;
    Tween::Start(&Object(), seconds, [this](float) {
        diceChild->SetLocal(diceChild->Local() * AxisAngle({0, 1, 0}, Clock::FrameSeconds() * degreesPerSecond));
    });
    MoveTo(Object(), Object().Position() + Vector3{0, 10, 0}, seconds).OnEnd([this, face] {
        MoveTo(Object(), dropPos->Position(), 0.25f).OnEnd([this, face] { Throw(face); });
    });
}

void DiceRoller::Throw(int face) {
    shadow->SetActive(true);
    CalculateTrajectory(GetRandomPointInCollider(throwVector) - Object().Position());
    Object().SetPosition(dropPos->Position());
    // The replay ends with the body at rotations.back(). The inverse cancels it, so the cube ends
    // at originRotation * SetDiceFace(face), whatever the random fall was. This needs the finished
    // simulation, and must be set before the replay shows the cube.
    diceChild->SetLocal(Inverse(rotations.back()) * (FromEuler(originRotation) * SetDiceFace(face)));
    StartReplay();
}

void DiceRoller::CalculateTrajectory(Vector3 direction) {
    constexpr std::size_t mostSamples = 1000;
    positions.clear();
    rotations.clear();
    hitGroundIndex = 0;
    rb->Place(Object().Position(), Rotation3D::Of(Object()));
    rb->Push(Normalized(direction) * forceAmount, GetRandomPointInCollider(boxCollider));
    const auto record = [this] {
        positions.push_back(rb->Position());
        rotations.push_back(rb->Turn());
    };
    // The starting pose is sample 0. So the lists are never empty after this method, and a touch
    // during the first step gets index 1.
    record();
    // The limit also ends a fall that never settles: 1000 samples of 0.02 seconds are about 20
    // seconds. The last sample then counts as the pose at rest.
    while (positions.size() < mostSamples && !rb->IsSleeping()) {
        rb->Advance(timeStep);
        record();
    }
}

void DiceRoller::OnTouch(const std::string& tag) {
    // A touch during Advance comes before its sample is recorded, so the size is the index of that
    // coming sample. Zero means no touch yet, which keeps later bounces from replacing the first
    // one.
    if (tag == "DicePlane" && hitGroundIndex == 0) hitGroundIndex = positions.size();
}

void DiceRoller::StartReplay() {
    if (positions.empty()) return;
    isReplaying = true;
    playbackStartTime = Clock::GameSeconds();
    Show(0);
}

void DiceRoller::Show(std::size_t sample) {
    replayIndex = sample;
    if (sample == hitGroundIndex) onHitGround();
}

void DiceRoller::ReplayTrajectory() {
    const std::size_t last = positions.size() - 1;
    const auto samplesPassed = [this] { return float((Clock::GameSeconds() - playbackStartTime) * double(playbackSpeed / timeStep)); };
    // Goes through each sample in turn, so that a slow frame cannot skip the one that fires
    // onHitGround. With samples of 0.02 seconds at speed 1, a frame of 0.05 seconds shows two
    // samples and leaves t at 0.5.
    while (replayIndex < last && samplesPassed() >= 1) {
        playbackStartTime += double(timeStep / playbackSpeed);
        Show(replayIndex + 1);
    }
    // At the last sample both ends of the interpolation are the same, so the die stops exactly in
    // its final pose.
    const std::size_t next = std::min(replayIndex + 1, last);
    const float t = std::clamp(samplesPassed(), 0.0f, 1.0f);
    Object().SetPosition(Lerp(positions[replayIndex], positions[next], t));
    Get<Rotation3D>()->SetWorld(Slerp(rotations[replayIndex], rotations[next], t));
    if (replayIndex < last) return;
    isReplaying = false;
    timerDisappear = 0.3f;
}

void DiceRoller::OnFrame() {
    if (isReplaying) ReplayTrajectory();
    // The callback is taken out before it is called. It therefore runs only once, and may itself
    // start the next throw.
    if (timerDisappear > 0) timerDisappear -= Clock::FrameSeconds();
    else if (const auto done = std::exchange(onComplete, nullptr)) done();
}

void DiceRoller::ReturnToOrigin() {
    Tween::StopAll(&Object());
    isReplaying = false;
    // Drops the callback without calling it, as a cancelled throw is not reported.
    onComplete = nullptr;
    timerDisappear = never;
    Object().SetPosition(originPos);
    Get<Rotation3D>()->SetWorld(FromEuler(originRotation));
    diceChild->SetLocal({});
    diceChild->Object().SetLocalScale(0.01f);
    ScaleTo(diceChild->Object(), 1, 0.35f).Ease(EaseKind::Appear);
    Wait();
}
