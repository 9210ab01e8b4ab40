// Replaces a system window of phones that desktops lack: purchase sheet, test advertisement, account chooser, permission request.
// It is drawn above the whole game and survives scene changes. It is not a Popup: UIHolder::CloseAllPopups, which
// tutorials use, does not close it; only its own buttons and the code that opened it do.
//
//     SystemDialog::Open<PurchaseSheet>("store/PurchaseSheet")->Ask(…);
//
// Its template is built on `shell/SystemDialog` and has the component on its root object.
#pragma once

#include "runtime/scene/Component.h"

class SystemDialog : public Component {
public:
    template<class T> static Handle<T> Open(std::string_view templateKey) { return Make(templateKey).Get<T>(); }
    // Disables input, fades out and destroys the window. False if it was already closing.
    bool Close();

private:
    static SceneObject& Make(std::string_view templateKey);

    DESCRIBE(SystemDialog, Component)
};
