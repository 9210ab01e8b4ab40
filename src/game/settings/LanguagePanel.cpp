/*
 * Fills a list with one toggle row per language and keeps the tapped one in currentLanguage, with
 * no other effect until OK selects it, saves it and announces it. The saved choice and the items
 * map go by display name, while Strings, the flag sprites and the online services go by code, so
 * the methods search Strings::Languages() to get from one to the other.
 */
#include "game/settings/LanguagePanel.h"

#include "game/core/MessageManager.h"
#include "game/core/OnlineServices.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/base/Strings.h"

REGISTER(LanguagePanel)

void LanguagePanel::ApplySavedLanguage() {
    const std::string chosen = PlayerPrefController::CurrentLanguage;
    for (const Strings::Language& language : Strings::Languages())
        if (language.name == chosen) Strings::Select(language.code);
}

void LanguagePanel::Initialize() {
    for (const Strings::Language& language : Strings::Languages()) {
        const Handle<SceneObject> row = Instantiate(choice, &*toggles);
        row->name = language.code;
        // Cuts the code off the end: "English (en)" is shown as "English". A name without " (" is
        // shown whole.
        row->Find("Name")->Get<Text>()->SetText(language.name.substr(0, language.name.rfind(" (")));
        row->Find("Flag")->Get<Image>()->SetSprite("Settings/flag_" + language.code);
        items[language.name] = row->Get<Toggle>();
        items[language.name]->onChanged.Add(this, [this, name = language.name](bool) { OnClickChangeLanguage(name); });
    }
}

void LanguagePanel::Show() {
    Open();
    // Starts again from the language in use, which drops a choice that was tapped earlier but not
    // confirmed.
    for (const Strings::Language& language : Strings::Languages())
        if (language.code == Strings::CurrentLanguage()) OnClickChangeLanguage(language.name);
}

void LanguagePanel::OnClickChangeLanguage(const std::string& language) {
    currentLanguage = language;
    // Every toggle's onChanged leads back here, so setting them must not raise it, or the calls
    // would recurse.
    for (const auto& [name, toggle] : items) toggle->SetOnQuietly(name == currentLanguage);
}

void LanguagePanel::OnClickOK() {
    for (const Strings::Language& language : Strings::Languages()) {
        if (language.name != currentLanguage) continue;
        Strings::Select(language.code);
        PlayerPrefController::CurrentLanguage = language.name;
        // Sent after the selection and the save, so that receivers already find the new language.
        MessageManager::SendMessage({QenMessageType::OnChangeLanguage});
        Service<OnlineServices>::Get().SetLanguage(language.code);
    }
    RunTweenClosePopup();
}
