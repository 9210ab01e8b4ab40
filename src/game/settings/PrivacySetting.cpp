/*
 * Hides both nested questions before opening, so that one left open does not reappear.
 */
#include "game/settings/PrivacySetting.h"

REGISTER(PrivacySetting)

void PrivacySetting::Show() {
    popupDelete->Object().SetActive(false);
    popupAd->Object().SetActive(false);
    Open();
}
