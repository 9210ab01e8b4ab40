// Stands for a window of the platform, which a desktop lacks: the purchase sheet, a test advertisement, the account
// chooser, the question for a permission. It lies above all of the game and outlives scenes. It is no Popup: neither
// tutorials nor the game close it, only its own buttons.
//
//     PlatformWindow::Open<PurchaseSheet>("store/PurchaseSheet")->Ask(…);
//
// Its template is built on `shell/PlatformWindow` and has the class on its root.
#pragma once

#include "runtime/scene/Component.h"

class PlatformWindow : public Component {
public:
    template<class T> static Handle<T> Open(std::string_view templateKey) { return Make(templateKey).Get<T>(); }
    // It takes no more input, fades and is gone. False when it was closing already.
    bool Close();

private:
    static SceneObject& Make(std::string_view templateKey);

    DESCRIBE(PlatformWindow, Component)
};
