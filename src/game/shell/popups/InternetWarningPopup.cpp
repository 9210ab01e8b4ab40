/*
 * Shows the one text that matches the warning type, hides the other two and opens the popup.
 */
#include "game/shell/popups/InternetWarningPopup.h"

REGISTER(InternetWarningPopup)

void InternetWarningPopup::Show(WarningType warningType) {
    textDownloadResource->SetActive(warningType == WarningType::DownloadResource);
    textBuyIAP->SetActive(warningType == WarningType::BuyIAP);
    textInternetSimple->SetActive(warningType == WarningType::Simple);
    Open();
}
