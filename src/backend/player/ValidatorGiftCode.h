// Redeems gift codes at the backend.
#pragma once

#include "runtime/base/Standard.h"

class ValidatorGiftCode {
public:
    using TextAction = std::function<void(const std::string&)>;
    // Called if there is no gift. If `isRefused` is false, the code may still be valid, and can be sent again.
    using ErrorAction = std::function<void(const std::string& why, bool isRefused)>;
    // Passes the gift to `onSuccess` in the backend's own format.
    static void RedeemGiftCode(std::string_view giftCode, TextAction onSuccess, ErrorAction onError);
};
