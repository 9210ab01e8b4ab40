#include "game/objects/upgrade/StatElement.h"

REGISTER(StatElement)

void StatElement::Show(const std::string& description, const std::string& current, const std::string& next) {
    Object().SetActive(true);
    textDescription->SetText(description);
    textStatSolo->SetText(next.empty() ? current : "");
    textStatCurrent->SetText(next.empty() ? "" : current);
    textStatNext->SetText(next);
    arrowIcon->SetActive(!next.empty());
}
