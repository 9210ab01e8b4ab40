/*
 * Creates popups from their templates and runs their cycle of opening and closing. Create puts a
 * hidden instance below the UIHolder. Open activates it, which leads to OnEnabled and the appear
 * animation; RunTweenClosePopup sets `closing`, and the end of its animation deactivates the
 * object until the next Open.
 */
#include "game/shell/popups/Popup.h"

#include "game/shell/popups/PopupAnimation.h"
#include "game/shell/popups/UIHolder.h"
#include "runtime/base/Content.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Template.h"

REGISTER(Popup)

namespace {
// Class name -> template key. Cached, because listing the folder takes longer than creating most popups.
PerRun<std::map<std::string, std::string, std::less<>>> templates;

// A file templates/popups/shop/Offer.xml is stored under the class name Offer with the key
// popups/shop/Offer. If two folders hold the same file name, the first one listed wins. An unknown
// class lists the folder again and then throws.
Template TemplateOf(std::string_view className) {
    constexpr std::string_view folder = "templates/", ending = ".xml";
    if (!templates->contains(className))
        for (const std::string& path : Content::List("templates/popups", ending)) {
            const std::size_t name = path.rfind('/') + 1;
            templates->emplace(path.substr(name, path.size() - name - ending.size()),
                               path.substr(folder.size(), path.size() - folder.size() - ending.size()));
        }
    if (const auto found = templates->find(className); found != templates->end()) return Template::Load(found->second);
    throw ContentError("the popup " + std::string(className) + " has no template");
}
}

Popup& Popup::Create(const ComponentType& type) {
    const Template original = TemplateOf(type.name);
    const Handle<SceneObject> object = Instantiate(original, &UIHolder::Instance()->Object());
    object->SetActive(false);
    const Handle<Popup> made = object->Get<Popup>();
    // The type must match exactly; a component derived from the wanted class is refused as well.
    if (!made || &made->Type() != &type)
        throw ContentError("the root of " + original.Key() + " needs the component " + std::string(type.name));
    if (!made->popup) made->popup = object->Find("Panel");
    made->canvasGroup = object->Get<CanvasGroup>();
    if (!made->canvasGroup) made->canvasGroup = &object->Add<CanvasGroup>();
    return *made;
}

void Popup::Open() {
    Object().MoveToLast();
    // A closing popup is still active, so activating it again would not call OnEnabled. Switching
    // it off first restarts the cycle, whereas a popup that is fully open only moves to the front.
    if (Object().IsActiveSelf() && closing) Object().SetActive(false);
    Object().SetActive(true);
}

void Popup::OnEnabled() {
    closing = false;
    canvasGroup->SetInteractable(true);
    PlayPopupAppearAnimation(popup, canvasGroup);
}

void Popup::RunTweenClosePopup() {
    // `closing` stays set after the popup is hidden, until OnEnabled clears it.
    if (closing || !IsActive()) return;
    closing = true;
    canvasGroup->SetInteractable(false);
    PlayPopupDisappearAnimation(popup, canvasGroup, [this] { OnTweenComplete(); });
}

void Popup::OnTweenComplete() { Object().SetActive(false); }
