// A sound from content/sounds: voices that play notes.
#pragma once

#include "tools/base/ContentFile.h"

struct Note {
    double start = 0, length = 1;  // in beats
    double pitch = 69;             // semitones; 69 is the concert pitch A of 440 Hz
};

struct Voice {
    std::string wave = "sine";
    std::vector<double> partials;  // instead of a wave: strengths of the fundamental, its octave, the fifth above that, ...
    // In seconds; `sustain` is a level from 0 to 1.
    double attack = 0.005, decay = 0.2, sustain = 0, release = 0.1;
    double bend = 0;                     // semitones by which each note rises until its end
    double vibrato = 0;                  // semitones up and down
    double detune = 0;                   // semitones between the two tones of a unison
    double low = 20000, lowEnd = 20000;  // low-pass filter: cutoff in Hz at a note's start and end
    double high = 0;                     // high-pass filter: cutoff in Hz
    double volume = 1, pan = 0;          // pan: -1 left, 1 right
    std::vector<Note> notes;
};

struct Score {
    double tempo = 60;  // beats a minute
    bool loop = false;  // notes that sound beyond the end continue at the beginning
    double volume = 0.7, room = 0;
    double beats = 0;  // total length
    std::vector<Voice> voices;
};

// Throws a ContentError for a mistake in the file.
Score ReadScore(const std::filesystem::path& path);
