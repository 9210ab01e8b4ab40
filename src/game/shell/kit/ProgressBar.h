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
    std::string LabelOf(int done, int needed) const;

    Handle<Slider> bar;
    Handle<Text> label;
    bool tellsSurplus = false;  // "7/5" where more was done than needed, in place of "5/5"
    DESCRIBE(ProgressBar, Component, bar, label, tellsSurplus)
};
