// Asks the backend what a gift code is worth.
#pragma once

#include "runtime/base/Standard.h"

class ValidatorGiftCode {
public:
    using TextAction = std::function<void(const std::string&)>;
    // Why there is no gift. Only a refused code is worth nothing; any other may be sent again.
    using ErrorAction = std::function<void(const std::string& why, bool isRefused)>;
    // `onSuccess` gets the gift as the backend words it.
    static void RedeemGiftCode(std::string_view giftCode, TextAction onSuccess, ErrorAction onError);
};
