/*
 * Builds the mailbox URLs and sends the requests through PlayerRequest. Queries convert the answer
 * for their callback, while calls that change a mail or report a trigger point use Confirm and
 * succeed only on "1".
 */
#include "backend/player/VyrMailBox.h"

#include "backend/DomainHelper.h"
#include "backend/VyrJsonHelper.h"

// Only `value` is encoded, so `call` may contain slashes or the start of a query: "read/" and "m1"
// give a path ending in "/api/mail/read/m1".
static std::string MailUrl(const std::string& call, std::string_view value = "") {
    return DomainHelper::GameUrl("/api/mail/" + call + Http::Encode(value));
}

void VyrMailBox::GetMailCount(std::function<void(std::int64_t)> onComplete, ErrorAction onError) {
    // An answer that is not a number counts as 0 mails and does not call onError.
    const auto read = [](const std::string& answer) { return ParseInt(Trim(answer)).value_or(0); };
    PlayerRequest::Ask({MailUrl("count/all")}, read, std::move(onComplete), std::move(onError));
}

void VyrMailBox::GetMailNumber(std::function<void(std::optional<MailNumnberInfo>)> onComplete, ErrorAction onError) {
    const auto onAnswer = [onComplete = std::move(onComplete)](const std::string& answer) {
        const auto numbers = VyrSerializer::Deserialize<std::optional<MailNumnberInfo>>(answer, RequestContentType::Json);
        // Only the caller's callback runs inside TryOrLog. An exception while decoding leaves this
        // lambda, so it is not treated as a fault of the callback.
        if (onComplete) TryOrLog("VyrMailBox", [&] { onComplete(numbers); });
    };
    PlayerRequest::Send({MailUrl("mailnumber")}, onAnswer, std::move(onError));
}

void VyrMailBox::GetMails(std::function<void(std::vector<MailBoxItem>)> onComplete, std::string_view lang, ErrorAction onError) {
    // An empty answer is read as an empty list, so onComplete still runs.
    const auto read = [](const std::string& answer) { return VyrJsonHelper::ArrayFromJson<MailBoxItem>(answer.empty() ? "[]" : answer); };
    PlayerRequest::Ask({MailUrl("all?lang=", lang)}, read, std::move(onComplete), std::move(onError));
}

void VyrMailBox::ReadMail(std::string_view mailId, Action onSuccess, ErrorAction onError) {
    PlayerRequest::Confirm({MailUrl("read/", mailId)}, std::move(onSuccess), std::move(onError));
}

void VyrMailBox::UseMail(std::string_view mailId, Action onSuccess, ErrorAction onError) {
    PlayerRequest::Confirm({MailUrl("use/", mailId)}, std::move(onSuccess), std::move(onError));
}

void VyrMailBox::SubmitInput(std::string_view mailId, std::string_view inputValue, Action onSuccess, ErrorAction onError) {
    // The player's text is encoded so that characters such as "&" cannot split it into further
    // parameters.
    PlayerRequest::Confirm({MailUrl("processInput/", mailId) + "?inputValue=" + Http::Encode(inputValue)}, std::move(onSuccess),
                           std::move(onError));
}

void VyrMailBox::DeleteMails(const std::vector<std::string>& mailIds, Action onSuccess, ErrorAction onError) {
    // The ids travel in the body as a JSON array, such as ["m1","m2"], and one answer confirms the
    // whole list.
    PlayerRequest::Confirm(PlayerRequest::Post(MailUrl("delete"), ToJson(mailIds)), std::move(onSuccess), std::move(onError));
}

void VyrMailBox::ActivatedTriggerPoint(std::string_view triggerPoint, Action onSuccess, ErrorAction onError) {
    // Success means only that the report was accepted. The answer contains no mail, so a new one
    // has to be fetched with GetMails.
    PlayerRequest::Confirm({MailUrl("activated/", triggerPoint)}, std::move(onSuccess), std::move(onError));
}
