// Tweens for scene objects. They last a number of seconds, or as long as a speed takes for the distance:
//
//     MoveTo(Object(), target, 0.4f).Ease(EaseKind::OutBack).OnEnd([this] { Land(); });
//     FollowPath(Object(), path, Speed{1.5f}, [this](int point) { Face(point + 1); }).OnEnd(onReached);
//
// If the distance is 0, the tween still ends on a later frame.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/scene/SceneObject.h"

// Units per second: of the world, of the UI, or degrees.
struct Speed {
    float perSecond;
};
// A duration: in seconds, or by a speed.
class Pace {
public:
    constexpr Pace(float seconds) : seconds(seconds) {}
    constexpr Pace(Speed speed) : speed(speed.perSecond) {}
    constexpr float SecondsFor(float distance) const { return speed > 0 ? distance / speed : seconds; }

private:
    float seconds = 0;
    float speed = 0;
};

enum class Axis { X, Y };

Tween MoveTo(SceneObject& object, Vector3 worldPosition, Pace pace);
Tween MoveTo(SceneObject& object, Axis axis, float worldPosition, Pace pace);
Tween MoveLocalTo(SceneObject& object, Vector3 position, Pace pace);
Tween MoveLocalTo(SceneObject& object, Axis axis, float position, Pace pace);
Tween MoveAnchoredTo(SceneObject& object, Vector2 position, Pace pace);
Tween MoveAnchoredTo(SceneObject& object, Axis axis, float position, Pace pace);
Tween ScaleTo(SceneObject& object, Vector2 scale, Pace pace);
inline Tween ScaleTo(SceneObject& object, float scale, Pace pace) { return ScaleTo(object, Vector2{scale, scale}, pace); }
Tween RotateTo(SceneObject& object, float degrees, Pace pace);

// Jumps to a place in the world, in this many arcs of the given height.
Tween JumpTo(SceneObject& object, Vector3 worldPosition, float height, int jumps, float seconds);
// Grows by `strength` and swings back to the original scale.
Tween PunchScale(SceneObject& object, Vector2 strength, float seconds, int swings = 1);

enum class PathShape { Straight, Curved };  // curved: a Catmull-Rom curve
// Moves through all points in world coordinates, at a constant speed. `onPoint` is called with the index of each point
// that is reached, including the first and the last.
Tween FollowPath(SceneObject& object, std::vector<Vector3> points, Pace pace, std::function<void(int)> onPoint = {},
                 PathShape shape = PathShape::Straight);
