#include "Score.h"

#include "runtime/base/Text.h"

namespace {
// "c4", "f#5", "eb3"
double ReadPitch(const std::string& text) {
    constexpr std::string_view letters = "c d ef g a b";
    const std::size_t letter = text.empty() || text[0] == ' ' ? std::string::npos : letters.find(text[0]);
    const std::size_t octave = text.size() > 1 && (text[1] == '#' || text[1] == 'b') ? 2 : 1;
    if (letter == std::string::npos || text.size() != octave + 1 || text[octave] < '0' || text[octave] > '9')
        throw GameError("\"" + text + "\" is no note such as c4, f#5 or eb3");
    const int shift = octave == 1 ? 0 : text[1] == '#' ? 1 : -1;
    return 12 * (text[octave] - '0' + 1) + double(letter) + shift;
}

// "c4 e4:2 - c4+e4+g4:0.5": notes, rests and chords, each with its length in beats where that is not the usual one.
double ReadNotes(const std::string& text, double usual, double start, std::vector<Note>& notes) {
    for (const std::string& word : Split(text, ' ')) {
        if (word.empty() || word == "|") continue;
        const std::vector<std::string> parts = Split(word, ':');
        const auto length = parts.size() == 1 ? usual : ParseDouble(parts[1]);
        if (parts.size() > 2 || !length || *length <= 0) throw GameError("\"" + word + "\" has no length such as c4:0.5");
        if (parts[0] != "-")
            for (const std::string& pitch : Split(parts[0], '+')) notes.push_back({start, *length, ReadPitch(pitch)});
        start += *length;
    }
    return start;
}

Voice ReadVoice(const Json& from, double& beats) {
    CheckMembers(from, {"wave", "partials", "attack", "decay", "sustain", "release", "bend", "vibrato", "detune", "low", "high", "volume",
                        "pan", "at", "step", "repeat", "notes"});
    Voice voice;
    voice.wave = TextIn(from, "wave", voice.wave);
    if (voice.wave != "sine" && voice.wave != "triangle" && voice.wave != "square" && voice.wave != "saw" && voice.wave != "noise")
        throw GameError("\"" + voice.wave + "\" is no wave: sine, triangle, square, saw or noise");
    voice.partials = NumbersIn(from, "partials");
    voice.attack = NumberIn(from, "attack", voice.attack);
    voice.decay = NumberIn(from, "decay", voice.decay);
    voice.sustain = NumberIn(from, "sustain", voice.sustain);
    voice.release = NumberIn(from, "release", voice.release);
    voice.bend = NumberIn(from, "bend", voice.bend);
    voice.vibrato = NumberIn(from, "vibrato", voice.vibrato);
    voice.detune = NumberIn(from, "detune", voice.detune);
    if (const auto low = NumbersIn(from, "low", 2); !low.empty()) voice.low = low[0], voice.lowEnd = low[1];
    voice.high = NumberIn(from, "high", voice.high);
    voice.volume = NumberIn(from, "volume", voice.volume);
    voice.pan = NumberIn(from, "pan", voice.pan);

    const double step = NumberIn(from, "step", 1);
    double end = NumberIn(from, "at", 0);
    for (double times = NumberIn(from, "repeat", 1); times > 0; --times) {
        if (from["notes"].IsText()) end = ReadNotes(from["notes"].AsText(), step, end, voice.notes);
        for (const Json& line : from["notes"].Items()) end = ReadNotes(line.AsText(), step, end, voice.notes);
    }
    if (voice.notes.empty()) throw GameError("has no \"notes\"");
    beats = std::max(beats, end);
    return voice;
}
}

Score ReadScore(const std::filesystem::path& path) {
    const ContentFile file(path);
    const Json& root = file.Root();
    const Json* reading = &root;
    try {
        CheckMembers(root, {"tempo", "loop", "volume", "room", "voices"});
        Score score;
        score.tempo = NumberIn(root, "tempo", score.tempo);
        score.loop = FlagIn(root, "loop");
        score.volume = NumberIn(root, "volume", score.volume);
        score.room = NumberIn(root, "room", score.room);
        for (const Json& voice : root["voices"].Items()) {
            reading = &voice;
            score.voices.push_back(ReadVoice(voice, score.beats));
        }
        if (score.voices.empty() || score.tempo <= 0) throw GameError("needs \"voices\" and a tempo above 0");
        return score;
    } catch (const GameError& error) {
        throw ContentError(file.Where(*reading) + ": " + error.what());
    }
}
