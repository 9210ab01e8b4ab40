/*
 * Builds tweens for position, scale and angle of an object. Most go through Change, which takes
 * the duration from pace and distance and gives Tween::Start two callbacks: one sets the blended
 * value, the other reads the start value again when the tween begins. ChangeAxis narrows this to
 * one coordinate. PunchScale and FollowPath call Tween::Start themselves, the latter with a Way
 * that turns a distance into a place.
 */
#include "runtime/scene/Tweens.h"

#include <numbers>

namespace {
// Changes a value to `to`. Starts from the value that the object has when the tween begins, after its delay.
template<class Value, class Get, class Set> Tween Change(SceneObject& object, Value to, Pace pace, Get get, Set set) {
    const auto distance = [](auto a, auto b) {
        if constexpr (std::is_same_v<Value, float>) return std::abs(a - b);
        else return (a - b).Length();
    };
    // Shared, because one callback writes the value after the delay and the other reads it in each
    // step. The duration still comes from the value at the time of the call.
    const auto from = std::make_shared<Value>(get(object));
    return Tween::Start(
        &object, pace.SecondsFor(distance(to, *from)),
        [&object, from, to, set](float t) { set(object, t == 1 ? to : *from + (to - *from) * t); },
        [&object, from, get] { *from = get(object); });
}

float& Part(Vector3& vector, Axis axis) { return axis == Axis::X ? vector.x : vector.y; }

template<class Get, class Set> Tween ChangeAxis(SceneObject& object, Axis axis, float to, Pace pace, Get get, Set set) {
    return Change(
        object, to, pace,
        [=](const SceneObject& each) {
            Vector3 position = get(each);
            return Part(position, axis);
        },
        [=](SceneObject& each, float value) {
            // Reads the whole position again in each step, so another tween can move the other
            // axis at the same time.
            Vector3 position = get(each);
            Part(position, axis) = value;
            set(each, position);
        });
}

const auto worldPosition = [](const SceneObject& object) { return object.Position(); };
const auto setWorldPosition = [](SceneObject& object, Vector3 position) { object.SetPosition(position); };
const auto localPosition = [](const SceneObject& object) { return object.LocalPosition(); };
const auto setLocalPosition = [](SceneObject& object, Vector3 position) { object.SetLocalPosition(position); };
const auto anchoredPosition = [](const SceneObject& object) { return object.GetRect().position; };
const auto setAnchoredPosition = [](SceneObject& object, Vector2 position) { object.SetAnchoredPosition(position); };
}

Tween MoveTo(SceneObject& object, Vector3 to, Pace pace) { return Change(object, to, pace, worldPosition, setWorldPosition); }
Tween MoveTo(SceneObject& object, Axis axis, float to, Pace pace) {
    return ChangeAxis(object, axis, to, pace, worldPosition, setWorldPosition);
}
Tween MoveLocalTo(SceneObject& object, Vector3 to, Pace pace) { return Change(object, to, pace, localPosition, setLocalPosition); }
Tween MoveLocalTo(SceneObject& object, Axis axis, float to, Pace pace) {
    return ChangeAxis(object, axis, to, pace, localPosition, setLocalPosition);
}
Tween MoveAnchoredTo(SceneObject& object, Vector2 to, Pace pace) { return Change(object, to, pace, anchoredPosition, setAnchoredPosition); }
Tween MoveAnchoredTo(SceneObject& object, Axis axis, float to, Pace pace) {
    return ChangeAxis(
        object, axis, to, pace, [](const SceneObject& each) { return Vector3(anchoredPosition(each)); },
        [](SceneObject& each, Vector3 position) { each.SetAnchoredPosition(position.XY()); });
}

Tween ScaleTo(SceneObject& object, Vector2 to, Pace pace) {
    return Change(
        object, to, pace, [](const SceneObject& each) { return each.LocalScale(); },
        [](SceneObject& each, Vector2 scale) { each.SetLocalScale(scale); });
}

Tween RotateTo(SceneObject& object, float to, Pace pace) {
    return Change(
        object, to, pace, [](const SceneObject& each) { return each.LocalAngle(); },
        [](SceneObject& each, float angle) { each.SetLocalAngle(angle); });
}

Tween JumpTo(SceneObject& object, Vector3 to, float height, int jumps, float seconds) {
    // The tweened value is only the progress from 0 to 1, and the setter computes the place from
    // it. It therefore has to remember the start itself, at its first step.
    return Change(
        object, 1.0f, seconds, [](const SceneObject&) { return 0.0f; },
        [to, height, jumps, from = std::make_shared<std::optional<Vector3>>()](SceneObject& each, float t) {
            if (!*from) *from = each.Position();
            // With 2 jumps and t = 0.25, arc and within are 0.5, so lift is 4 * height * 0.25, the
            // full height in the middle of the first jump. Without jumps, the object moves
            // straight.
            const float arc = t * float(std::max(jumps, 1)), within = arc - std::floor(arc);
            const float lift = jumps > 0 && t < 1 ? 4 * height * within * (1 - within) : 0;
            each.SetPosition(Lerp(**from, to, t) + Vector3(0, lift));
        });
}

Tween PunchScale(SceneObject& object, Vector2 strength, float seconds, int swings) {
    const auto from = std::make_shared<Vector2>(object.LocalScale());
    return Tween::Start(
        &object, seconds,
        [&object, from, strength, swings](float t) {
            // The sine gives one half wave per swing, with alternating sign, while the factor
            // shrinks. With 2 swings, t = 0.25 gives 1 * 0.875 and t = 0.75 gives -1 * 0.625. The
            // number of swings is a divisor and must be at least 1.
            const float swing = std::sin(t * std::numbers::pi_v<float> * float(swings)) * (1 - t * float(swings - 1) / float(swings));
            object.SetLocalScale(t == 1 ? *from : *from + strength * swing);
        },
        [&object, from] { *from = object.LocalScale(); });
}

namespace {
// A Catmull-Rom curve: t = 0 gives from and t = 1 gives to, while before and after only shape the
// bend.
Vector3 OnCurve(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float t) {
    return (from * 2 + (to - before) * t + (before * 2 - from * 5 + to * 4 - after) * (t * t) +
            (from * 3 - before - to * 3 + after) * (t * t * t)) *
           0.5f;
}

// A path of straight pieces, with the distance from its start to each place.
struct Way {
    // Both lists grow together in Add, and the distances never decrease, as the binary search in
    // At requires.
    std::vector<Vector3> places;
    std::vector<float> distances;
    std::vector<std::size_t> points;  // index of each given point in `places`
    std::size_t reached = 0;          // number of points that were reported

    void Add(Vector3 place) {
        distances.push_back(places.empty() ? 0 : distances.back() + (place - places.back()).Length());
        places.push_back(place);
    }
    Way(const std::vector<Vector3>& given, PathShape shape) {
        constexpr int piecesPerSegment = 10;
        // Repeats the last point where the final segment has no point after it. The list must not
        // be empty, which FollowPath ensures.
        const auto at = [&](std::size_t i) { return given[std::min(i, given.size() - 1)]; };
        for (std::size_t i = 0; i < given.size(); ++i) {
            if (i > 0 && shape == PathShape::Curved)
                for (int piece = 1; piece < piecesPerSegment; ++piece)
                    Add(OnCurve(at(i > 1 ? i - 2 : 0), at(i - 1), at(i), at(i + 1), float(piece) / piecesPerSegment));
            Add(given[i]);
            points.push_back(places.size() - 1);
        }
    }
    Vector3 At(float distance) const {
        // Finds the first place beyond the distance. With distances 0, 3, 5 and distance 4, next
        // is 2 and the result lies halfway between places 1 and 2. Equal distances are skipped, so
        // length is above 0 even if points repeat.
        const auto next = std::size_t(std::ranges::upper_bound(distances, distance) - distances.begin());
        if (next == 0 || next >= places.size()) return next ? places.back() : places.front();
        const float length = distances[next] - distances[next - 1];
        return Lerp(places[next - 1], places[next], (distance - distances[next - 1]) / length);
    }
};
}

Tween FollowPath(SceneObject& object, std::vector<Vector3> points, Pace pace, std::function<void(int)> onPoint, PathShape shape) {
    if (points.empty()) points.push_back(object.Position());
    const auto way = std::make_shared<Way>(points, shape);
    const float length = way->distances.back();
    const auto step = [&object, way, length, onPoint = std::move(onPoint)](float t) {
        const float distance = t * length;
        object.SetPosition(t >= 1 ? way->places.back() : way->At(distance));
        // One step can pass several points, hence the loop. At the end, the remaining points are
        // reported even if rounding leaves the distance slightly short.
        while (way->reached < way->points.size() && (t >= 1 || distance >= way->distances[way->points[way->reached]])) {
            const int point = int(way->reached++);
            if (onPoint) onPoint(point);
        }
    };
    // Progress is measured in distance, so linear easing gives a constant speed across short and
    // long segments.
    return Tween::Start(&object, pace.SecondsFor(length), step).Ease(EaseKind::Linear);
}
