// The "new" badges of the build menu: on its cards, on its tabs, and on the HUD's build button while any tab has one. A
// level-up marks what it opens, and showing a tab marks that as seen. All of it is kept in the preferences.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/BuildMenu.h"
#include "runtime/scene/Singleton.h"

class NotiController : public Component, public Singleton<NotiController>, public IMessageHandle {
public:
    using TabBuilding = BuildMenu::Tab;

    static bool HasNews(TabBuilding tab);
    static void SetNotiBuilding(TabBuilding tab, bool isActive);
    static bool IsNew(TabBuilding tab, std::string_view cardId);
    void CheckNotiActive();  // the HUD's badge

    void OnRegistration();
    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnEnabled() override;

private:
    static void AnnounceUnlocked(TabBuilding tab);
    static void MarkSeen(TabBuilding tab);

    Handle<SceneObject> buildingUINoti;
    std::string questSuggestLogin;  // heard for while nobody is signed in; the suggestion itself is the badge in the settings
    DESCRIBE(NotiController, Component, buildingUINoti)
};
