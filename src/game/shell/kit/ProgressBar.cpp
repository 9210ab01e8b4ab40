#include "game/shell/kit/ProgressBar.h"

REGISTER(ProgressBar)

namespace {
float PartOf(int done, int needed) { return needed > 0 ? float(done) / float(needed) : 1; }
}

std::string ProgressBar::LabelOf(int done, int needed) const {
    return std::to_string(showsSurplus ? done : std::min(done, needed)) + "/" + std::to_string(needed);
}

void ProgressBar::Show(int done, int needed) { Show(PartOf(done, needed), LabelOf(done, needed)); }

void ProgressBar::Show(float part, std::string text) {
    bar->SetValue(part);
    label->SetText(std::move(text));
}

void ProgressBar::MoveTo(int done, int needed, float seconds) {
    label->SetText(LabelOf(done, needed));
    bar->MoveTo(PartOf(done, needed), seconds);
}
