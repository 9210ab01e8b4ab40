// Tells the player that an action needs an internet connection.
#pragma once

#include "game/shell/popups/Popup.h"

class InternetWarningPopup : public BasePopup<InternetWarningPopup> {
public:
    enum class WarningType { DownloadResource, BuyIAP, Simple };
    void Show(WarningType warningType);

private:
    Handle<SceneObject> textDownloadResource;
    Handle<SceneObject> textBuyIAP;
    Handle<SceneObject> textInternetSimple;
    DESCRIBE(InternetWarningPopup, Popup, textDownloadResource, textBuyIAP, textInternetSimple)
};
