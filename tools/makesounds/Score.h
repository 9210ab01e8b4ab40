// A sound as its designer wrote it in content/sounds: voices that play notes.
#pragma once

#include "tools/base/ContentFile.h"

struct Note {
    double start = 0, length = 1;  // in beats
    double pitch = 69;             // semitones; 69 is the concert pitch A of 440 Hz
};

struct Voice {
    std::string wave = "sine";
    std::vector<double> partials;  // instead of a wave: strengths of the tone, its octave, the fifth above, ...
    double attack = 0.005, decay = 0.2, sustain = 0, release = 0.1;
    double bend = 0;                     // semitones that each note rises to its end
    double vibrato = 0;                  // semitones up and down
    double detune = 0;                   // semitones between two singers in unison
    double low = 20000, lowEnd = 20000;  // Hz above which a note is muffled, at its start and its end
    double high = 0;                     // Hz below which it is thinned
    double volume = 1, pan = 0;          // pan: -1 left, 1 right
    std::vector<Note> notes;
};

struct Score {
    double tempo = 60;  // beats a minute
    bool loop = false;  // what rings on past the end is heard at the beginning
    double volume = 0.7, room = 0;
    double beats = 0;  // as long as its longest voice
    std::vector<Voice> voices;
};

// Throws a ContentError for what has no meaning.
Score ReadScore(const std::filesystem::path& path);
