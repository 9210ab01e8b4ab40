// The player's mails on the backend. If it refuses a request, `onError` gets status 200 and no message.
#pragma once

#include "backend/player/MailBoxItem.h"
#include "backend/player/PlayerRequest.h"

class VyrMailBox {
public:
    using ErrorAction = PlayerRequest::ErrorAction;
    using Action = std::function<void()>;

    static void GetMailCount(std::function<void(std::int64_t)> onComplete, ErrorAction onError = {});
    static void GetMailNumber(std::function<void(std::optional<MailNumnberInfo>)> onComplete, ErrorAction onError = {});
    static void GetMails(std::function<void(std::vector<MailBoxItem>)> onComplete, std::string_view lang, ErrorAction onError = {});

    static void ReadMail(std::string_view mailId, Action onSuccess = {}, ErrorAction onError = {});
    // Succeeds only once for each mail.
    static void UseMail(std::string_view mailId, Action onSuccess = {}, ErrorAction onError = {});
    static void SubmitInput(std::string_view mailId, std::string_view inputValue, Action onSuccess = {}, ErrorAction onError = {});
    static void DeleteMails(const std::vector<std::string>& mailIds, Action onSuccess = {}, ErrorAction onError = {});
    // Reports a trigger point at which the backend may send a mail: "level5", "out_of_energy".
    static void ActivatedTriggerPoint(std::string_view triggerPoint, Action onSuccess = {}, ErrorAction onError = {});
};
