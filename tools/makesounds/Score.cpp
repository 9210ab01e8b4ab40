#include "Score.h"

#include "runtime/base/Text.h"

namespace {
constexpr double rounding = 1e-6;  // of beats that add up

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

// "c4 e4:2 - c4+e4+g4:0.5": one after the other, each with its length in beats where that is not the usual one.
double ReadLine(const Json& line, double usual, double start, const std::function<void(const Note&, const std::string&)>& play) {
    if (line.IsArray()) {
        for (const Json& part : line.Items()) start = ReadLine(part, usual, start, play);
        return start;
    }
    for (const std::string& word : Split(line.AsText(), ' ')) {
        if (word.empty() || word == "|") continue;
        const std::vector<std::string> parts = Split(word, ':');
        const auto length = parts.size() == 1 ? usual : ParseDouble(parts[1]);
        if (parts.size() > 2 || !length || *length <= 0) throw GameError("\"" + word + "\" has no length such as c4:0.5");
        if (parts[0] != "-")
            for (const std::string& name : Split(parts[0], '+')) play({start, *length}, name);
        start += *length;
    }
    return start;
}

// "F", "Bbm", or "A2" with the second in place of the third.
struct Chord {
    double start = 0, root = 0, third = 4;

    Chord(double start, std::string name) : start(start) {
        if (name.ends_with('m')) third = 3;
        if (name.ends_with('2')) third = 2;
        if (third < 4) name.pop_back();
        root = ReadPitch(ToLower(name) + "0");
    }
    // Its first, third and fifth, each where it comes first from the lowest note on upward, and 8, 10 and 12 an octave higher.
    double Tone(std::int64_t number, double lowest) const {
        const std::map<std::int64_t, double> above{{1, 0}, {3, third}, {5, 7}};
        const auto tone = above.find(number > 7 ? number - 7 : number);
        if (tone == above.end()) throw GameError(std::to_string(number) + " is no tone of a chord: 1, 3, 5, 8, 10 or 12");
        return lowest + std::fmod(root + tone->second + 120 - lowest, 12) + (number > 7 ? 12 : 0);
    }
};

// A part of the tune, which is written once.
struct Section {
    std::vector<Chord> chords;
    double beats = 0;

    Section(const Json& from, double bar) {
        const auto add = [this](const Note& note, const std::string& name) { chords.emplace_back(note.start, name); };
        beats = ReadLine(from["chords"], bar, 0, add);
        if (chords.empty()) throw GameError("has no \"chords\"");
    }
    const Chord& At(double beat) const {
        return *std::prev(std::ranges::upper_bound(chords, std::max(beat, chords[0].start), {}, &Chord::start));
    }
};

Voice ReadVoice(const Json& from) {
    CheckMembers(from, {"wave", "partials", "attack", "decay", "sustain", "release", "bend", "vibrato", "detune", "low", "high", "volume",
                        "pan", "at", "step", "repeat", "notes", "name", "lowest"});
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
    return voice;
}

// Without a form a voice plays its notes from its own beat on.
void PlayAlone(const Json& from, Voice& voice, double& beats) {
    double end = NumberIn(from, "at", 0);
    for (double times = NumberIn(from, "repeat", 1); times > 0; --times)
        end = ReadLine(from["notes"], NumberIn(from, "step", 1), end, [&](Note note, const std::string& name) {
            note.pitch = ReadPitch(name);
            voice.notes.push_back(note);
        });
    beats = std::max(beats, end);
}

// In a section it plays the line that its notes name, or them, over and over until the section ends.
void PlaySection(const Json& lines, const Section& section, double start, const Json& from, Voice& voice) {
    const Json& named = lines[from["notes"].AsText()];
    const Json& line = named.IsNull() ? from["notes"] : named;
    const double lowest = ReadPitch(TextIn(from, "lowest", "f3")), step = NumberIn(from, "step", 1);
    for (double begin = 0, end = 0; begin < section.beats - rounding; begin = end) {
        end = ReadLine(line, step, begin, [&](Note note, const std::string& name) {
            const auto tone = ParseInt(name);
            note.pitch = tone ? section.At(note.start + rounding).Tone(*tone, lowest) : ReadPitch(name);
            note.start += start;
            voice.notes.push_back(note);
        });
        if (end == begin || end > section.beats + rounding)
            throw GameError(TextIn(from, "name") + " ends on beat " + ToText(end) + ", the chords on beat " + ToText(section.beats));
    }
}

// "theme: flute harp bass": a section, and who plays in it.
void PlayPart(const Json& root, const std::string& part, Score& score) {
    const std::vector<std::string> words = Split(ReplaceAll(part, ":", ""), ' ');
    const Json& lines = root["sections"][words[0]];
    const Section section(lines, NumberIn(root, "bar", 4));
    const Json::Array& voices = root["voices"].Items();
    for (const std::string& player : std::span(words).subspan(1)) {
        const auto voice = std::ranges::find(voices, player, [](const Json& each) { return TextIn(each, "name"); });
        if (voice == voices.end()) throw GameError("there is no voice \"" + player + "\"");
        PlaySection(lines, section, score.beats, *voice, score.voices[std::size_t(voice - voices.begin())]);
    }
    score.beats += section.beats;
}
}

Score ReadScore(const std::filesystem::path& path) {
    const ContentFile file(path);
    const Json& root = file.Root();
    const Json* reading = &root;
    try {
        CheckMembers(root, {"tempo", "loop", "volume", "room", "voices", "bar", "sections", "form"});
        Score score;
        score.tempo = NumberIn(root, "tempo", score.tempo);
        score.loop = FlagIn(root, "loop");
        score.volume = NumberIn(root, "volume", score.volume);
        score.room = NumberIn(root, "room", score.room);
        const Json::Array& voices = root["voices"].Items();
        for (const Json& voice : voices) {
            reading = &voice;
            score.voices.push_back(ReadVoice(voice));
            if (root["form"].IsNull()) PlayAlone(voice, score.voices.back(), score.beats);
        }
        for (const Json& part : root["form"].Items()) {
            reading = &part;
            PlayPart(root, part.AsText(), score);
        }
        for (std::size_t i = 0; i < voices.size(); ++i) {
            reading = &voices[i];
            if (score.voices[i].notes.empty()) throw GameError("plays no notes");
        }
        reading = &root;
        if (score.voices.empty() || score.tempo <= 0) throw GameError("needs \"voices\" and a tempo above 0");
        return score;
    } catch (const GameError& error) {
        throw ContentError(file.Where(*reading) + ": " + error.what());
    }
}
