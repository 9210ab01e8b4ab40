// Mails and gift codes. A mailing is for everybody, for one player, or for all who reach its trigger point. Each player gets a copy.
#include <algorithm>
#include <fstream>
#include <stdexcept>

#include "localservice/Ticks.h"
#include "localservice/services/players/Players.h"

namespace {

enum MailType { normal = 1, reward = 2, openLink = 3, input = 4 };
constexpr int64_t mailLifetime = 30 * 86400 * ticksPerSecond;

// Titles and bodies are texts, or objects with one text for each language.
const Json& StandingMailings() {
    static const Json mailings = Json::parse(R"json([
        {"id": "welcome", "type": 2, "reward": [{"id": "ss_001", "count": 10}, {"id": "ss_000", "count": 20}], "metaData": "bonusX2",
         "title": {"en": "Welcome to Mirel Island!", "es": "¡Te damos la bienvenida a Isla Mirel!"},
         "body": {"en": "The clouds have hidden this place for too long. Here is a little something for your first days. Happy harvesting!",
                  "es": "Las nubes han ocultado este lugar demasiado tiempo. Aquí tienes un detalle para tus primeros días. ¡Feliz cosecha!"}},
        {"id": "level5", "trigger": "level5", "type": 2, "reward": [{"id": "ss_001", "count": 5}, {"id": "ss_005", "count": 1}],
         "title": {"en": "Level 5 already!", "es": "¡Ya estás en el nivel 5!"},
         "body": {"en": "The island looks better every day. Keep it up!", "es": "La isla está más bonita cada día. ¡Sigue así!"}},
        {"id": "tired", "trigger": "out_of_energy", "type": 2, "reward": [{"id": "ss_000", "count": 25}], "metaData": "bonusX2",
         "title": {"en": "A snack for hard workers", "es": "Un tentempié para quien trabaja duro"},
         "body": {"en": "You look worn out. Have a bite on us.", "es": "Se te nota el cansancio. Toma algo, invitamos nosotros."}}
    ])json");
    return mailings;
}

std::string BoxOf(const std::string& player) { return "mail/" + player; }

// Delivers each mailing only once. For this, deleted mails are kept and marked.
void Deliver(RecordStore& store, const std::string& player, const std::string& trigger, int64_t now) {
    Json mailings = StandingMailings();
    for (const auto& mailing : store.All("mailing")) mailings.push_back(mailing.value);
    for (Json& mail : mailings) {
        if (mail.value("trigger", "") != trigger || mail.value("to", player) != player || store.Get(BoxOf(player), mail["id"])) continue;
        mail.update({{"createdAt", now}, {"expiredAt", now + mailLifetime}, {"read", false}, {"used", false}});
        store.Put(BoxOf(player), mail["id"], mail);
    }
}

bool IsInBox(const Json& mail, int64_t now) { return !mail.value("deleted", false) && mail["expiredAt"] > now; }

std::vector<Json> MailsOf(RecordStore& store, const std::string& player, int64_t now) {
    Deliver(store, player, "", now);
    std::vector<Json> newestFirst;
    for (const auto& mail : store.All(BoxOf(player)))
        if (IsInBox(mail.value, now)) newestFirst.insert(newestFirst.begin(), mail.value);
    return newestFirst;
}

Reply ListMails(RecordStore& store, const std::string& player, const Request& request) {
    const auto said = [&](const Json& text) {
        return text.is_object() ? text.value(request.Query("lang"), text.value("en", "")) : text.get<std::string>();
    };
    Json list = Json::array();
    for (const Json& mail : MailsOf(store, player, request.now))
        list.push_back({{"id", mail["id"]},
                        {"title", said(mail["title"])},
                        {"body", said(mail["body"])},
                        {"type", mail["type"]},
                        {"reward", mail.contains("reward") ? mail["reward"].dump() : ""},
                        {"rewardType", "mail_" + mail["id"].get<std::string>()},
                        {"link", mail.value("link", "")},
                        {"createdAt", mail["createdAt"]},
                        {"expiredAt", mail["expiredAt"]},
                        {"read", mail["read"]},
                        {"used", mail["used"]},
                        {"metaData", mail.value("metaData", "")}});
    return Reply::Of(list);
}

// Counts the open mails: unread ones of type Normal, and unused ones of the other types.
Json OpenMails(RecordStore& store, const std::string& player, int64_t now) {
    std::map<int, int> open;
    for (const Json& mail : MailsOf(store, player, now))
        if (!mail[mail["type"] == normal ? "read" : "used"].get<bool>()) ++open[mail["type"]];
    return {{"Normal", open[normal]},
            {"Reward", open[reward]},
            {"OpenLink", open[openLink]},
            {"Input", open[input]},
            {"Total", open[normal] + open[reward] + open[openLink] + open[input]}};
}

bool Mark(RecordStore& store, const std::string& player, const std::string& id, int64_t now, const Json& marks) {
    auto mail = store.Get(BoxOf(player), id);
    if (!mail || !IsInBox(*mail, now) || (marks.contains("used") && (*mail)["used"] == true)) return false;
    mail->update(marks);
    store.Put(BoxOf(player), id, *mail);
    return true;
}

Reply TakeInput(RecordStore& store, const std::string& player, const Request& request) {
    const std::string text = request.Query("inputValue");
    if (store.Get(BoxOf(player), request.rest).value_or(Json::object()).value("type", 0) != input) return Confirmation(false);
    if (!Mark(store, player, request.rest, request.now, {{"read", true}, {"used", true}})) return Confirmation(false);
    store.Append("reply", request.rest, {{"mail", request.rest}, {"player", player}, {"text", text}});
    return Confirmation();
}

// --- Gift codes ---

constexpr int64_t repeatTime = 3600 * ticksPerSecond;

std::string InCapitals(std::string code) {
    for (char& letter : code) letter = char(std::toupper(static_cast<unsigned char>(letter)));
    return code;
}

Reply CheckGiftCode(RecordStore& store, const std::string& player, const Request& request) {
    const auto refused = [](const char* why) {
        return Reply::Of({{"code", 1}, {"result", {{"gift", ""}, {"giftType", 1}, {"message", why}}}});
    };
    const std::string code = InCapitals(request.rest);
    auto gift = store.Get("giftcode", code);
    if (!gift && code == "AHOY") gift = Json::parse(R"([{"id": "ss_001", "count": 20}, {"id": "ss_000", "count": 30}])");
    if (!gift) return refused("There is no such gift code");
    const auto redeemed = store.Get("redeemed/" + player, code);
    if (redeemed && request.now >= redeemed->get<int64_t>() + repeatTime) return refused("You have used this gift code already");
    // The answer may have been lost, so the player can get the gift again for an hour. The game knows what it has already given.
    if (!redeemed) store.Put("redeemed/" + player, code, request.now);
    return Reply::Of({{"code", 0}, {"result", {{"gift", gift->dump()}, {"giftType", 1}, {"message", ""}}}});
}

// --- Operator commands ---

std::string Send(RecordStore& store, Json mail) {
    const int type = mail.value("input", false)        ? input
                     : !mail.value("link", "").empty() ? openLink
                     : mail.contains("reward")         ? reward
                                                       : normal;
    const std::string id = "mail-" + std::to_string(store.All("mailing").size() + 1);
    mail.update({{"id", id}, {"type", type}});
    for (const char* text : {"to", "trigger", "metaData"}) (void)mail.value(text, "");  // throws if it is not a text
    store.Append("mailing", id, mail);
    return id + "\n";
}

// Throws if a player could not type the code.
void ExpectCode(const std::string& code) {
    constexpr int longest = 32;
    const auto letters = std::ranges::count_if(code, [](char byte) { return (byte & 0xC0) != 0x80; });
    if (letters == 0 || letters > longest || code.front() == ' ' || code.back() == ' ')
        throw std::invalid_argument("a code must have 1 to 32 letters, and no space at its start or end");
}

// Checks everything first: a mail cannot be taken back.
std::string SendMail(RecordStore& store, const Words& words) {
    Json mail = words.size() > 2 ? Json::parse(words[2]) : Json::object();
    ExpectMembers(mail, {"reward", "link", "input", "metaData", "to", "trigger"});
    if (mail.contains("reward")) RewardIn(mail["reward"]);
    if (mail.contains("to")) ExpectPlayer(store, mail["to"]);
    if (mail.value("link", ":").find(':') == std::string::npos)
        throw std::invalid_argument("a link must be a complete address, such as https://example.com");
    mail.update({{"title", words[0]}, {"body", words[1]}});
    return Send(store, mail);
}

// Returns what the game promises for the latest friend: the reward for each friend, and the box for this number of friends.
Json InviteReward(size_t friends) {
    const Json gifts = Json::parse(std::ifstream(GAME_TEXTS "/friend_gift_data.json"));
    std::map<std::string, int> amounts;
    const auto add = [&](const Json& items) {
        for (const Json& item : items) amounts[item.at("id")] += std::stoi(item.at("count").get<std::string>());
    };
    add(gifts.at("friendReward"));
    const Json& boxes = gifts.at("milestoneRewards");
    if (friends <= boxes.size()) add(boxes[friends - 1].at("array"));
    Json promised = Json::array();
    for (const auto& [id, count] : amounts) promised.push_back({{"id", id}, {"count", count}});
    return promised;
}

// The game marks such a mail as used when it opens the page. `paid` is true once the reward was sent.
std::string SendLinkReward(RecordStore& store, const Words& words) {
    auto mail = store.Get(BoxOf(words[0]), words[1]);
    if (!mail || mail->value("type", 0) != openLink || !mail->contains("reward") || mail->value("paid", false))
        throw std::invalid_argument("the player has no such mail with an unpaid reward for opening its link");
    mail->update({{"read", true}, {"used", true}, {"paid", true}});
    store.Put(BoxOf(words[0]), words[1], *mail);
    return Send(store, {{"to", words[0]},
                        {"reward", (*mail)["reward"]},
                        {"title", (*mail)["title"]},
                        {"body", {{"en", "Thank you for your visit!"}, {"es", "¡Gracias por tu visita!"}}}});
}

}  // namespace

std::string AddInvitedFriend(RecordStore& store, const std::string& player, const std::string& friendId, const std::string& reward) {
    const Json thanks = {
        {"to", player},
        {"reward", reward.empty() ? InviteReward(FriendsOf(store, player) + 1) : RewardIn(Json::parse(reward))},
        {"title", {{"en", "Your friend is here!"}, {"es", "¡Ya tienes compañía!"}}},
        {"body", {{"en", "Somebody you invited has begun to play."}, {"es", "Alguien a quien invitaste ha empezado a jugar."}}}};
    store.Put("invited", friendId, player);
    return Send(store, thanks);
}

void AddMail(Routes& routes) {
    routes.Get("/api/mail/all", WithPlayerId(ListMails));
    routes.Get("/api/mail/mailnumber", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Reply::Of(OpenMails(store, player, request.now));
               }));
    routes.Get("/api/mail/count/all", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Reply::Of(OpenMails(store, player, request.now)["Total"]);
               }));
    routes.Get("/api/mail/read/", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Confirmation(Mark(store, player, request.rest, request.now, {{"read", true}}));
               }));
    routes.Get("/api/mail/use/", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Confirmation(Mark(store, player, request.rest, request.now, {{"read", true}, {"used", true}}));
               }));
    routes.Get("/api/mail/processInput/", WithPlayerId(TakeInput));
    routes.Get("/api/mail/activated/", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   Deliver(store, player, request.rest, request.now);
                   return Confirmation();
               }));
    routes.Post("/api/mail/delete", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                    for (const Json& id : request.Body()) Mark(store, player, id, request.now, {{"deleted", true}});
                    return Confirmation();
                }));
    routes.Get("/api/giftcode/sdk/check/", WithPlayerId(CheckGiftCode));
}

std::vector<Command> MailCommands() {
    return {
        {"mail", "TITLE BODY [MEMBERS]", 2, 3,
         R"(sends everybody a mail; members: "reward", "link", "input":true, "metaData":"bonusX2", "to":"player-1", "trigger":"level7")",
         SendMail},
        {"friend", "PLAYER [REWARD]", 1, 2,
         R"(adds an invited friend, and mails the player the game's reward for it, or one such as [{"id":"ss_001","count":20}])",
         [](RecordStore& store, const Words& words) {
             ExpectPlayer(store, words[0]);
             const std::string friendId = "friend-" + std::to_string(store.All("invited").size() + 1);
             return AddInvitedFriend(store, words[0], friendId, WordAt(words, 1));
         }},
        {"visited", "PLAYER MAIL", 2, 2, "reports that the player opened a mail's link, and mails the reward for it", SendLinkReward},
        {"replies", "[MAIL]", 0, 1, "lists the players' answers to mails with an input field",
         [](RecordStore& store, const Words& words) { return Lines(store.All("reply"), WordAt(words, 0)); }},
        {"giftcode", "CODE REWARD", 2, 2,
         R"(creates a code that each player can use once, for a reward such as [{"id":"ss_001","count":20}])",
         [](RecordStore& store, const Words& words) {
             ExpectCode(words[0]);
             store.Put("giftcode", InCapitals(words[0]), RewardIn(Json::parse(words[1])));
             return std::string();
         }},
    };
}
