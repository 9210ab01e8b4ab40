// The player's mails, as the backend keeps them. What it refuses is an error of status 200 without a message.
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
    // Agreed to once.
    static void UseMail(std::string_view mailId, Action onSuccess = {}, ErrorAction onError = {});
    static void SubmitInput(std::string_view mailId, std::string_view inputValue, Action onSuccess = {}, ErrorAction onError = {});
    static void DeleteMails(const std::vector<std::string>& mailIds, Action onSuccess = {}, ErrorAction onError = {});
    // Something has happened that may bring a mail: "level5", "out_of_energy".
    static void ActivatedTriggerPoint(std::string_view triggerPoint, Action onSuccess = {}, ErrorAction onError = {});
};
