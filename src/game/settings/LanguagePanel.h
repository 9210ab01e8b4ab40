// Lists all languages of the game by their own names. The selected one is used everywhere from the tap on OK.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Toggle.h"

class LanguagePanel : public BasePopup<LanguagePanel> {
public:
    static void ApplySavedLanguage();  // called before the first scene; if the player has never chosen, the device's language is used

    void Initialize() override;
    void Show();
    void OnClickChangeLanguage(const std::string& language);
    void OnClickOK();

private:
    Template choice;
    Handle<SceneObject> toggles;
    std::map<std::string, Handle<Toggle>> items;  // by name: "English (en)"
    std::string currentLanguage;
    DESCRIBE(LanguagePanel, Popup, choice, toggles, OnClickOK)
};
