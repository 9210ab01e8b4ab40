#include "runtime/ui/InputField.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(InputField)

namespace {
PerRun<Handle<InputField>> focused;

bool IsInsideCharacter(char byte) { return (std::uint8_t(byte) & 0xC0) == 0x80; }
std::size_t Before(const std::string& text, std::size_t at) {
    while (at > 0 && IsInsideCharacter(text[--at])) {}
    return at;
}
std::size_t After(const std::string& text, std::size_t at) {
    if (at < text.size()) ++at;
    while (at < text.size() && IsInsideCharacter(text[at])) ++at;
    return at;
}
}

bool InputField::IsAnyFocused() { return bool(*focused); }
bool InputField::IsFocused() const { return focused->Peek() == this; }

void InputField::SetText(std::string newText) {
    content = std::move(newText);
    caret = content.size();
    Show();
}

void InputField::Focus() {
    if (readOnly || IsFocused()) return;
    if (*focused) (*focused)->Leave();
    *focused = this;
    caret = content.size();
    Show();
}

void InputField::Leave() {
    if (!IsFocused()) return;
    *focused = {};
    Show();
    const std::string written = content;
    onEndEdit(written);
}

void InputField::OnPointerClick() { Focus(); }

void InputField::OnEnabled() {
    Keyboard::onText->SubscribeWhileEnabled(this, &InputField::OnText);
    Keyboard::onKey->SubscribeWhileEnabled(this, &InputField::OnKey);
    Show();
}

void InputField::OnDisabled() { Leave(); }

void InputField::OnFrame() {
    if (!IsFocused()) return;
    const bool outside = !Object().LocalRect().Contains(Object().World().ApplyInverse(Pointer::Position()).XY());
    if (Pointer::WasPressed() && outside) Leave();
    else Show();  // the caret blinks
}

void InputField::OnText(const std::string& typed) {
    if (!IsFocused()) return;
    std::string clean = RepairUtf8(typed);
    std::erase_if(clean, [](char c) { return std::uint8_t(c) < 0x20; });
    for (std::size_t at = 0; at < clean.size();) {
        const std::size_t end = After(clean, at);
        const auto characters = std::count_if(content.begin(), content.end(), [](char c) { return !IsInsideCharacter(c); });
        if (longest > 0 && characters >= longest) break;
        content.insert(caret, clean, at, end - at);
        caret += end - at;
        at = end;
    }
    Show();
}

void InputField::OnKey(Keyboard::Key key) {
    if (!IsFocused()) return;
    switch (key) {
        case Keyboard::Key::Backspace: {
            const std::size_t from = Before(content, caret);
            content.erase(from, caret - from);
            caret = from;
            break;
        }
        case Keyboard::Key::Delete: content.erase(caret, After(content, caret) - caret); break;
        case Keyboard::Key::Left: caret = Before(content, caret); break;
        case Keyboard::Key::Right: caret = After(content, caret); break;
        case Keyboard::Key::Home: caret = 0; break;
        case Keyboard::Key::End: caret = content.size(); break;
        case Keyboard::Key::Enter:
        case Keyboard::Key::Escape: return Leave();
    }
    Show();
}

void InputField::Show() {
    if (placeholder) placeholder->SetActive(content.empty() && !IsFocused());
    if (!text) return;
    if (!IsFocused()) return text->SetText(EscapeColorTags(content));
    // While hidden, the caret is transparent, so that the text does not move with each blink.
    const std::string_view caretSign = std::fmod(Clock::RealSeconds(), 1.0) < 0.5 ? "|" : "<color=#00000000>|</color>";
    text->SetText(EscapeColorTags(content.substr(0, caret)).append(caretSign) + EscapeColorTags(content.substr(caret)));
}
