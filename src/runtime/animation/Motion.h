// Animations of figures that consist of parts, from `animations/<key>.json`. They are also used without a window,
// because the characters' work depends on their length.
//
//     { "clips": { "Chop": { "length": 1.2, "loop": false,
//                            "tracks": [ { "part": "Arm", "what": "angle", "keys": [[0, 0], [0.3, -70], [1.2, 0]] },
//                                        { "part": "Tool", "what": "sprite", "pictures": [[0, "Icons/axe.png"]] } ] } },
//       "skins": { "red": { "Hat": "Characters/hat_red" } } }
//
// `what` is x, y or angle (added to the values in the template), scale, scaleX, scaleY or alpha (factors of them), or sprite.
// A part is a child object, given by its path; "." is the figure itself. Values change smoothly between the keys.
#pragma once

#include "runtime/base/Json.h"
#include "runtime/base/Tween.h"
#include "runtime/scene/SceneObject.h"
#include "runtime/scene/Visual.h"

enum class MotionOf { X, Y, Angle, Scale, ScaleX, ScaleY, Alpha, Sprite };

struct MotionTrack {
    std::string part;
    MotionOf what = MotionOf::Y;
    Curve keys;
    std::vector<std::pair<float, std::string>> pictures;
};

struct MotionClip {
    std::string name;
    float length = 1;
    bool loop = false;
    std::vector<MotionTrack> tracks;
};

class Motion {
public:
    // Throws a ContentError with the file and the mistake.
    static std::shared_ptr<const Motion> Load(std::string_view key);

    const MotionClip* Find(std::string_view clip) const;
    const MotionClip& Get(std::string_view clip) const;  // throws if there is none

    std::string key;
    std::vector<MotionClip> clips;
    std::map<std::string, std::map<std::string, std::string>, std::less<>> skins;  // skin → part → sprite
};
using MotionKey = std::shared_ptr<const Motion>;
void ReadAttribute(AttributeReader& reader, std::string_view text, MotionKey& motion);

// Applies animations and skins to the parts of one figure.
class MotionPoser {
public:
    void Pose(SceneObject& figure, const MotionClip& clip, float time);
    void ApplySkin(SceneObject& figure, const Motion& motion, std::string_view skin);

private:
    struct Part {
        Handle<SceneObject> object;
        Handle<Visual> visual;
        Vector3 position;
        float angle = 0;
        Vector2 scale{1, 1};
        float alpha = 1;
    };
    Part& Find(SceneObject& figure, const std::string& path);
    std::map<std::string, Part, std::less<>> parts;
};
