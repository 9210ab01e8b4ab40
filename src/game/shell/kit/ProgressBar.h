// How far something is: a bar that fills, with "3/5" on it.
#pragma once

#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class ProgressBar : public Component {
public:
    void Show(int done, int needed);
    void Show(float part, std::string label);  // 0..1
    // The bar moves there; the words change at once.
    void MoveTo(int done, int needed, float seconds = 0.4f);

private:
    Handle<Slider> bar;
    Handle<Text> label;
    DESCRIBE(ProgressBar, Component, bar, label)
};
