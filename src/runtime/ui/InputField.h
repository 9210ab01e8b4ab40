// A text field with one line.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/Text.h"

class InputField : public UIComponent, public IPointerTarget {
public:
    const std::string& GetText() const { return content; }
    void SetText(std::string newText);
    void SetReadOnly(bool on) { readOnly = on; }
    bool IsFocused() const;
    void Focus();
    void Leave();  // ends the input and invokes onEndEdit

    Event<const std::string&> onEndEdit;  // also after Escape, a tap outside, or when the field is hidden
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
    int longest = 0;  // in characters; 0 = no limit
    bool readOnly = false;
    Handle<Text> text;
    Handle<SceneObject> placeholder;
    std::size_t caret = 0;  // in bytes, always between two characters
    DESCRIBE(InputField, UIComponent, content, longest, readOnly, text, placeholder, SetText)
};
