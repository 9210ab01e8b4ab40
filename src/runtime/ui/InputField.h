// A line that the player writes.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/Text.h"

class InputField : public InterfacePart, public IPointerTarget {
public:
    const std::string& GetText() const { return content; }
    void SetText(std::string newText);
    void SetReadOnly(bool on) { readOnly = on; }
    bool IsFocused() const;
    void Focus();
    void Leave();  // tells who listens what was written

    Event<const std::string&> onEndEdit;
    static bool IsAnyFocused();

    void OnPointerClick() override;
    void OnFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnText(const std::string& typed);
    void OnKey(Keyboard::Key key);
    void Show();

    std::string content;
    int longest = 0;  // characters; 0 = any
    bool readOnly = false;
    Handle<Text> text;
    Handle<SceneObject> placeholder;
    std::size_t caret = 0;  // a place between characters, in bytes
    DESCRIBE(InputField, InterfacePart, content, longest, readOnly, text, placeholder, SetText)
};
