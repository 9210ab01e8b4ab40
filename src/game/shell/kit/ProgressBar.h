// Progress bar with a label such as "3/5".
#pragma once

#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class ProgressBar : public Component {
public:
    void Show(int done, int needed);
    void Show(float part, std::string label);  // 0..1
    // Animates the bar; the label changes at once.
    void MoveTo(int done, int needed, float seconds = 0.4f);

private:
    std::string LabelOf(int done, int needed) const;

    Handle<Slider> bar;
    Handle<Text> label;
    bool showsSurplus = false;  // shows "7/5" instead of "5/5" when more was done than needed
    DESCRIBE(ProgressBar, Component, bar, label, showsSurplus)
};
