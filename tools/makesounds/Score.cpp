/*
 * Turns a score's JSON into voices with absolute note times in beats and pitches in semitones.
 * Without a form, the voices play their own notes side by side; with one, its parts are laid end
 * to end, and `score.beats` is both the start of the current part and the total so far. Lines of
 * notes and lines of chords go through the same ReadLine, which passes each name to a callback.
 * `reading` has to follow the value being read, since the one place that catches errors takes the
 * line number from it.
 */
#include "Score.h"

#include "runtime/base/Text.h"

namespace {
constexpr double rounding = 1e-6;  // tolerance for sums of beats

// "c4", "f#5", "eb3"
std::optional<double> FindPitch(const std::string& text) {
    // A letter's position is its distance from c in semitones: d is 2, f is 5, b is 11. The spaces
    // fill the places of the black keys, which is why a space is refused as a letter below.
    constexpr std::string_view letters = "c d ef g a b";
    const std::size_t letter = text.empty() || text[0] == ' ' ? std::string::npos : letters.find(text[0]);
    // The index of the octave's digit. In "b3" the second character is the digit, in "bb3" it is a
    // flat.
    const std::size_t octave = text.size() > 1 && (text[1] == '#' || text[1] == 'b') ? 2 : 1;
    if (letter == std::string::npos || text.size() != octave + 1 || text[octave] < '0' || text[octave] > '9') return {};
    const int shift = octave == 1 ? 0 : text[1] == '#' ? 1 : -1;
    // "a4" gives 12 * 5 + 9 = 69, and "eb3" gives 12 * 4 + 4 - 1 = 51.
    return 12 * (text[octave] - '0' + 1) + double(letter) + shift;
}
double ReadPitch(const std::string& text) {
    if (const auto pitch = FindPitch(text)) return *pitch;
    throw GameError("\"" + text + "\" is not a note such as c4, f#5 or eb3");
}

// A chord: "F" is major, "Bbm" minor, and "A2" has the second in place of the third.
struct Chord {
    double start = 0, root = 0, third = 4;

    Chord(double start, const std::string& name) : start(start) {
        if (name.ends_with('m')) third = 3;
        if (name.ends_with('2')) third = 2;
        // The comparison is 1 if a suffix was found, which cuts it off. "Bbm" becomes "bb0", so
        // the root is 12 + 11 - 1 = 22. The octave does not matter, as Tone moves the root to
        // where it is needed.
        const auto pitch = FindPitch(ToLower(name.substr(0, name.size() - (third < 4))) + "0");
        if (!pitch) throw GameError("\"" + name + "\" is not a chord such as F, Bbm or A2");
        root = *pitch;
    }
    // Returns the pitch of tone 1, 3 or 5: the lowest one that is not below `lowest`. 8, 10 and 12 are an octave higher.
    double Tone(std::int64_t number, double lowest) const {
        const std::map<std::int64_t, double> above{{1, 0}, {3, third}, {5, 7}};
        const auto tone = above.find(number > 7 ? number - 7 : number);
        if (tone == above.end()) throw GameError(std::to_string(number) + " is not a tone of a chord (1, 3, 5, 8, 10 or 12)");
        // For F (root 17), tone 3 and a lowest pitch of 53, fmod(17 + 4 + 120 - 53, 12) is 4, and
        // the result is 57, an a3. The 120 is ten octaves: it leaves the remainder alone but
        // raises the dividend, since fmod of a negative number is not positive and would lead
        // below `lowest`.
        return lowest + std::fmod(root + tone->second + 120 - lowest, 12) + (number > 7 ? 12 : 0);
    }
};

// `hasForm` decides which members are accepted: a voice in a form has a name and a lowest pitch,
// while one that plays alone has a starting beat and a number of repetitions.
Voice ReadVoice(const Json& from, bool hasForm) {
    CheckMembers(from, {"wave", "partials", "attack", "decay", "sustain", "release", "bend", "vibrato", "detune", "low", "high", "volume",
                        "pan", "step", "notes", hasForm ? "name" : "at", hasForm ? "lowest" : "repeat"});
    Voice voice;
    voice.wave = TextIn(from, "wave", voice.wave);
    if (voice.wave != "sine" && voice.wave != "triangle" && voice.wave != "square" && voice.wave != "saw" && voice.wave != "noise")
        throw GameError("\"" + voice.wave + "\" is not a wave (sine, triangle, square, saw or noise)");
    voice.partials = NumbersIn(from, "partials");
    voice.attack = NumberIn(from, "attack", voice.attack);
    voice.decay = NumberIn(from, "decay", voice.decay);
    voice.sustain = NumberIn(from, "sustain", voice.sustain);
    voice.release = NumberIn(from, "release", voice.release);
    voice.bend = NumberIn(from, "bend", voice.bend);
    voice.vibrato = NumberIn(from, "vibrato", voice.vibrato);
    voice.detune = NumberIn(from, "detune", voice.detune);
    // Without "low", both cutoffs keep their defaults.
    if (const auto low = NumbersIn(from, "low", 2); !low.empty()) voice.low = low[0], voice.lowEnd = low[1];
    voice.high = NumberIn(from, "high", voice.high);
    voice.volume = NumberIn(from, "volume", voice.volume);
    voice.pan = NumberIn(from, "pan", voice.pan);
    return voice;
}

// Reads a score. `reading` is the current value, so that errors can name its line.
class Reader {
public:
    explicit Reader(const std::filesystem::path& path) : file(path) {}

    Score Read() {
        try {
            ReadWhole();
            return score;
        } catch (const GameError& error) {
            throw ContentError(file.Where(*reading) + ": " + error.what());
        }
    }

private:
    void ReadWhole() {
        CheckMembers(root, {"tempo", "loop", "volume", "room", "voices", "bar", "sections", "form"});
        score.tempo = NumberIn(root, "tempo", score.tempo);
        score.loop = FlagIn(root, "loop");
        score.volume = NumberIn(root, "volume", score.volume);
        score.room = NumberIn(root, "room", score.room);
        // The tempo is a divisor when beats are converted to seconds.
        if (voices.empty() || score.tempo <= 0) throw GameError("needs \"voices\" and a tempo above 0");
        if (score.volume < 0 || score.volume > 1) throw GameError("\"volume\" should be from 0 to 1");
        const Json* form = root.Find("form");
        for (const Json& voice : voices) {
            reading = &voice;
            // Voices are added in the order of the JSON array, so that an index is valid in both
            // lists. PlayPart and the check below depend on this.
            score.voices.push_back(ReadVoice(voice, form));
            if (!form) PlayAlone(voice, score.voices.back());
        }
        for (const Json& part : root["form"].Items()) PlayPart(part);
        for (std::size_t i = 0; i < voices.size(); ++i) {
            reading = &voices[i];
            // Play takes the last note of a voice without checking that there is one.
            if (score.voices[i].notes.empty()) throw GameError("a voice needs notes");
        }
    }

    // Reads notes, pauses and chords in sequence, such as "c4 e4:2 - c4+e4+g4:0.5". Their length is `usual`
    // beats unless stated. Returns the beat at which they end.
    double ReadLine(const Json& line, double usual, double start, const std::function<void(const Note&, const std::string&)>& play) {
        // An array is read item by item, each starting at the beat where the one before ended.
        for (const Json& part : line.Items()) start = ReadLine(part, usual, start, play);
        // The items above have moved `reading`, so it is set only after them.
        reading = &line;
        // With a usual length of 1 and a start of 0, "c4 e4:2 - c4+e4+g4:0.5" plays c4 at 0 and e4
        // at 1, pauses at 3, plays three notes at 4 and returns 4.5. A "|" takes no time and can
        // mark bars.
        for (const std::string& word : Split(line.AsText(), ' ')) {
            if (word.empty() || word == "|") continue;
            const std::vector<std::string> parts = Split(word, ':');
            const auto length = parts.size() == 1 ? usual : ParseDouble(parts[1]);
            if (parts.size() > 2 || !length || *length <= 0) throw GameError("\"" + word + "\" needs a length such as c4:0.5");
            if (parts[0] != "-")
                for (const std::string& name : Split(parts[0], '+')) play({start, *length}, name);
            start += *length;
        }
        return start;
    }

    // Without a form, a voice plays its notes once or repeatedly, from the beat `at` on.
    void PlayAlone(const Json& from, Voice& voice) {
        double end = NumberIn(from, "at", 0);
        // A line of 4 beats with "at" 1 and "repeat" 2 starts at 1 and 5 and ends at 9. A fraction
        // counts as a whole pass: 2.5 gives three.
        for (double times = NumberIn(from, "repeat", 1); times > 0; --times)
            end = ReadLine(from["notes"], NumberIn(from, "step", 1), end, [&](Note note, const std::string& name) {
                note.pitch = ReadPitch(name);
                voice.notes.push_back(note);
            });
        score.beats = std::max(score.beats, end);
    }

    // Reads a part such as "theme: flute harp": a section, and the voices that play in it.
    void PlayPart(const Json& part) {
        reading = &part;
        const std::vector<std::string> halves = Split(part.AsText(), ':');
        const Json& section = root["sections"][halves[0]];
        if (section.IsNull()) throw GameError("there is no section \"" + halves[0] + "\"");
        std::vector<Chord> chords;
        // A chord lasts one bar unless stated. The starts are absolute: after 16 beats, "F Bbm:2"
        // in bars of 4 puts F at 16, Bbm at 20 and the end at 22.
        const double end = ReadLine(section["chords"], NumberIn(root, "bar", 4), score.beats,
                                    [&](const Note& note, const std::string& name) { chords.emplace_back(note.start, name); });
        reading = &section;
        // A pause at the beginning would leave notes without a chord, and PlaySection steps back
        // from the chord it finds without a check.
        if (chords.empty() || chords[0].start > score.beats) throw GameError("\"chords\" should begin with a chord");
        for (const std::string& player : Split(halves.back(), ' ')) {
            if (player.empty()) continue;
            reading = &part;
            const auto voice = std::ranges::find(voices, player, [](const Json& each) { return TextIn(each, "name"); });
            if (voice == voices.end()) throw GameError("there is no voice \"" + player + "\"");
            PlaySection(*voice, section, chords, end, score.voices[std::size_t(voice - voices.begin())]);
        }
        // Moved on after the loop, because the players of a part all start at the old value.
        score.beats = end;
    }

    // The voice repeats `notes`, or the section's line of that name, until the section ends.
    void PlaySection(const Json& from, const Json& section, const std::vector<Chord>& chords, double end, Voice& voice) {
        reading = &from;
        const Json& named = section[from["notes"].AsText()];
        const Json& line = named.IsNull() ? from["notes"] : named;
        const double lowest = ReadPitch(TextIn(from, "lowest", "f3"));
        // In a section of 16 beats, a line of 4 starts at 0, 4, 8 and 12. The tolerance prevents a
        // further pass when the sum ends a hair below 16.
        for (double begin = score.beats, next = 0; begin < end - rounding; begin = next) {
            next = ReadLine(line, NumberIn(from, "step", 1), begin, [&](Note note, const std::string& name) {
                // Finds the first chord that starts after the note; the one before it is sounding.
                // If rounding puts a note at 3.9999999 and a chord starts at 4, the tolerance
                // gives the note that new chord.
                const auto chord = std::ranges::upper_bound(chords, note.start + rounding, {}, &Chord::start);
                const auto tone = ParseInt(name);
                // A number is a tone of the current chord, anything else a fixed note.
                note.pitch = tone ? std::prev(chord)->Tone(*tone, lowest) : ReadPitch(name);
                voice.notes.push_back(note);
            });
            // Without progress, the loop would run forever.
            if (next == begin) return;  // no notes
            if (next < end + rounding) continue;
            reading = &line;
            // A line of 5 beats in a section of 8 fails here in its second pass, which would end
            // at 10.
            throw GameError(ToText(next - begin) + " beats of notes do not fit into " + ToText(end - score.beats) + " beats of chords");
        }
    }

    // The order of these members matters: `root`, `voices` and `reading` refer to data held by
    // `file`, which has to be initialised before them.
    const ContentFile file;
    const Json& root = file.Root();
    const Json::Array& voices = root["voices"].Items();
    const Json* reading = &root;
    Score score;
};
}

Score ReadScore(const std::filesystem::path& path) { return Reader(path).Read(); }
