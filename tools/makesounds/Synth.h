// Renders a score to audio samples.
#pragma once

#include "Score.h"

constexpr int SampleRate = 44100;

struct Samples {
    std::vector<float> left, right;
};

Samples Play(const Score& score);
