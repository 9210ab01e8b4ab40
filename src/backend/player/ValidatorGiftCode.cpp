/*
 * Sends a gift code to the backend and sorts the outcome into a gift, a refusal or an error that
 * permits another try. Every failure goes through one helper, whose flag defaults to not refused.
 * Without a client, neither callback is called.
 */
#include "backend/player/ValidatorGiftCode.h"

#include "backend/DomainHelper.h"
#include "backend/player/PlayerRequest.h"

namespace {
struct GiftCodeData {
    std::string gift;
    int giftType = 1;
    std::string message = "This giftcode out of quota";
    FIELDS(GiftCodeData, gift, giftType, message)
};

struct GiftCodeResult {
    // The only code treated as a refusal. Any other, such as 0, passes the gift to onSuccess.
    static constexpr int refused = 1;
    int code = 0;
    GiftCodeData result;
    FIELDS(GiftCodeResult, code, result)
};
}

void ValidatorGiftCode::RedeemGiftCode(std::string_view giftCode, TextAction onSuccess, ErrorAction onError) {
    if (!VyrClient::GetInstance()) return;
    const auto fail = [onError = std::move(onError)](const std::string& why, bool isRefused = false) {
        if (onError) onError(why, isRefused);
    };
    if (Trim(giftCode).empty()) {
        LogError("giftCode is null or empty!!");
        return fail("giftCode is blank!!", true);
    }
    const auto onAnswer = [fail, onSuccess = std::move(onSuccess)](const std::string& answer) {
        // A JSON null has no value here, so value() throws; Guarded then reports "Server error!"
        // with isRefused false.
        const GiftCodeResult checked = FromJson<std::optional<GiftCodeResult>>(answer).value();
        if (checked.code == GiftCodeResult::refused) fail(checked.result.message, true);
        else if (onSuccess) onSuccess(checked.result.gift);
    };
    PlayerRequest::Send({.uri = DomainHelper::MainUrl("/api/giftcode/sdk/check/" + Http::Encode(giftCode)), .masksLastSegment = true},
                        PlayerRequest::Guarded(onAnswer, [fail](std::int64_t, const std::string&) { fail("Server error!"); }),
                        [fail](std::int64_t, const std::string& message) { fail(message); });
}
