// A sound by its key: `sounds/<key>.ogg` or `.wav`, in stereo with 44100 samples per second. Its length is known with and
// without audio output.
#pragma once

#include "runtime/scene/FieldValue.h"

class Sound {
public:
    Sound() = default;
    static Sound Find(std::string_view key);  // empty if there is none
    // Calls `then` later, not inside this call, with an empty sound if there is none.
    static void Request(std::string key, std::function<void(Sound)> then);

    explicit operator bool() const { return clip != nullptr; }
    bool operator==(const Sound&) const = default;
    const std::string& Key() const;
    double Seconds() const;

private:
    friend class Loudspeaker;
    struct Clip;
    std::shared_ptr<Clip> clip;
};

// An unknown key is reported as an error of the file.
void ReadAttribute(AttributeReader& reader, std::string_view text, Sound& sound);
