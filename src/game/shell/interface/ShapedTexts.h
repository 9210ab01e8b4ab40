// Texts with displaced letters: TextWave moves them up and down in a wave, CurvedText places them on a circle.
#pragma once

#include "runtime/ui/Text.h"

class TextWave : public Text {
public:
    TextWave() { hasShape = true; }

protected:
    void Shape(std::vector<TextLayout::Letter>& letters) const override;

private:
    float amplitude = 5;
    float frequency = 5;
    DESCRIBE(TextWave, Text, amplitude, frequency)
};

class CurvedText : public Text {
public:
    CurvedText() { hasShape = true; }

protected:
    void Shape(std::vector<TextLayout::Letter>& letters) const override;

private:
    float radius = 100;
    DESCRIBE(CurvedText, Text, radius)
};
