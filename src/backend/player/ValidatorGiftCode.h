// Asks the backend what a gift code is worth.
#pragma once

#include "runtime/base/Standard.h"

class ValidatorGiftCode {
public:
    using TextAction = std::function<void(const std::string&)>;
    // `onSuccess` gets the gift as the backend words it, `onError` why there is none.
    static void RedeemGiftCode(std::string_view giftCode, TextAction onSuccess, TextAction onError);
};
