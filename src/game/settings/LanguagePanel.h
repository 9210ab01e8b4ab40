// Every language that the game speaks, each in its own words. The chosen one counts from the tap on OK, everywhere.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Toggle.h"

class LanguagePanel : public BasePopup<LanguagePanel> {
public:
    static void SpeakAsChosen();  // before the first scene; who never chose hears the device's language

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
