/*
 * Two subscriptions put special keys and typed letters into one list, which TakeFirstOf searches
 * and then empties.
 */
#include "debug/samples/backend/SampleKeys.h"

#include "runtime/base/Text.h"

SampleKeys::SampleKeys()
    : keyPresses(Keyboard::onKey->Listen([this](Keyboard::Key key) { pressed.emplace_back(key); })),
      letters(
          Keyboard::onText->Listen([this](const std::string& text) { std::ranges::copy(ToLower(text), std::back_inserter(pressed)); })) {}

std::optional<SampleKeys::Key> SampleKeys::TakeFirstOf(std::initializer_list<Key> keys) {
    // The order of the argument decides, not the order of pressing: for {'s', 'c'}, pressing c and
    // then s returns s.
    const auto first = std::ranges::find_first_of(keys, pressed);
    pressed.clear();
    return first == keys.end() ? std::nullopt : std::optional(*first);
}
