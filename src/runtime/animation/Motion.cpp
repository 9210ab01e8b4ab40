#include "runtime/animation/Motion.h"

#include "runtime/base/Content.h"
#include "runtime/base/Run.h"

namespace {
constexpr std::pair<std::string_view, MotionOf> kinds[] = {
    {"x", MotionOf::X},           {"y", MotionOf::Y},           {"angle", MotionOf::Angle}, {"scale", MotionOf::Scale},
    {"scaleX", MotionOf::ScaleX}, {"scaleY", MotionOf::ScaleY}, {"alpha", MotionOf::Alpha}, {"sprite", MotionOf::Sprite},
};

PerRun<std::map<std::string, std::shared_ptr<const Motion>, std::less<>>> loaded;

class Reader {
public:
    explicit Reader(std::string_view key) : path("animations/" + std::string(key) + ".json") {
        const auto found = Content::Read(path);
        if (!found) throw ContentError("there is no animation " + std::string(key));
        text = *found;
    }

    std::shared_ptr<Motion> Read() {
        Json json;
        try {
            json = Json::Parse(text);
        } catch (const JsonError& error) {
            throw ContentError(path, error.line, error.what());
        }
        auto motion = std::make_shared<Motion>();
        for (const auto& [name, clip] : json["clips"].Members()) motion->clips.push_back(ReadClip(name, clip));
        if (motion->clips.empty()) Fail(json, "the animation has no clips");
        for (const auto& [name, skin] : json["skins"].Members()) ReadJson(skin, motion->skins[name]);
        return motion;
    }

private:
    [[noreturn]] void Fail(const Json& at, const std::string& what) const { throw ContentError(path, Json::LineAt(text, at.offset), what); }

    MotionClip ReadClip(const std::string& name, const Json& json) const {
        MotionClip clip{name, float(json["length"].AsDouble(1)), json["loop"].AsBool(), {}};
        if (clip.length <= 0) Fail(json, "clip '" + name + "' needs a length above 0");
        for (const Json& track : json["tracks"].Items()) clip.tracks.push_back(ReadTrack(track));
        return clip;
    }

    MotionTrack ReadTrack(const Json& json) const {
        MotionTrack track;
        track.part = json["part"].AsText(".");
        const std::string what = json["what"].AsText();
        const auto* kind = std::find_if(std::begin(kinds), std::end(kinds), [&](const auto& entry) { return entry.first == what; });
        if (kind == std::end(kinds)) Fail(json, "'" + what + "' cannot be animated");
        track.what = kind->second;
        for (const Json& key : json["keys"].Items()) {
            if (key.Items().size() != 2) Fail(key, "a key should be [time, value]");
            track.keys.keys.push_back({float(key.Items()[0].AsDouble()), float(key.Items()[1].AsDouble())});
        }
        for (const Json& key : json["pictures"].Items()) {
            if (key.Items().size() != 2) Fail(key, "a picture should be [time, sprite]");
            track.pictures.emplace_back(float(key.Items()[0].AsDouble()), key.Items()[1].AsText());
        }
        if (track.keys.keys.empty() && track.pictures.empty()) Fail(json, "a track needs keys or pictures");
        return track;
    }

    std::string path;
    std::string text;
};
}

std::shared_ptr<const Motion> Motion::Load(std::string_view key) {
    if (const auto found = loaded->find(key); found != loaded->end()) return found->second;
    auto motion = Reader(key).Read();
    motion->key = key;
    loaded->emplace(key, motion);
    return motion;
}

const MotionClip* Motion::Find(std::string_view clip) const {
    const auto found = std::find_if(clips.begin(), clips.end(), [&](const MotionClip& entry) { return entry.name == clip; });
    return found == clips.end() ? nullptr : &*found;
}

const MotionClip& Motion::Get(std::string_view clip) const {
    if (const MotionClip* found = Find(clip)) return *found;
    throw WrongValueError("animation " + key + " has no clip '" + std::string(clip) + "'");
}

void ReadAttribute(AttributeReader& reader, std::string_view text, MotionKey& motion) {
    try {
        motion = Motion::Load(text);
    } catch (const ContentError& error) {
        reader.Fail(error.what());
    }
}

MotionPoser::Part& MotionPoser::Find(SceneObject& figure, const std::string& path) {
    auto [entry, isNew] = parts.try_emplace(path);
    Part& part = entry->second;
    if (!isNew) return part;
    part.object = path == "." ? Handle<SceneObject>(&figure) : figure.Find(path);
    if (!part.object) return part;
    part.visual = part.object->Get<Visual>();
    part.position = part.object->LocalPosition();
    part.angle = part.object->LocalAngle();
    part.scale = part.object->LocalScale();
    if (part.visual) part.alpha = part.visual->GetColor().a;
    return part;
}

// Returns the latest picture that has begun at this time, or null before the first one.
static const std::string* PictureAt(const MotionTrack& track, float time) {
    const auto begun =
        std::ranges::find_if(track.pictures.rbegin(), track.pictures.rend(), [time](const auto& picture) { return picture.first <= time; });
    return begun == track.pictures.rend() ? nullptr : &begun->second;
}

void MotionPoser::Pose(SceneObject& figure, const MotionClip& clip, float time) {
    for (const MotionTrack& track : clip.tracks) {
        Part& part = Find(figure, track.part);
        if (!part.object) continue;
        SceneObject& object = *part.object;
        const float value = track.keys.At(time);
        const Vector3 place = object.LocalPosition();
        const Vector2 scale = object.LocalScale();
        switch (track.what) {
            case MotionOf::X: object.SetLocalPosition({part.position.x + value, place.y, place.z}); break;
            case MotionOf::Y: object.SetLocalPosition({place.x, part.position.y + value, place.z}); break;
            case MotionOf::Angle: object.SetLocalAngle(part.angle + value); break;
            case MotionOf::Scale: object.SetLocalScale(part.scale * value); break;
            case MotionOf::ScaleX: object.SetLocalScale({part.scale.x * value, scale.y}); break;
            case MotionOf::ScaleY: object.SetLocalScale({scale.x, part.scale.y * value}); break;
            case MotionOf::Alpha:
                if (part.visual) {
                    const Color color = part.visual->GetColor();
                    part.visual->SetColor({color.r, color.g, color.b, part.alpha * value});
                }
                break;
            case MotionOf::Sprite:
                if (const std::string* picture = PictureAt(track, time); picture && part.visual) part.visual->SetSprite(*picture);
                break;
        }
    }
}

void MotionPoser::ApplySkin(SceneObject& figure, const Motion& motion, std::string_view skin) {
    const auto found = motion.skins.find(skin);
    if (found == motion.skins.end()) throw WrongValueError("animation " + motion.key + " has no skin '" + std::string(skin) + "'");
    for (const auto& [path, sprite] : found->second)
        if (Part& part = Find(figure, path); part.visual) part.visual->SetSprite(sprite);
}
