// Grants and session tokens are stored only as digests, so they cannot be read from the state.
#include <openssl/crypto.h>
#include <openssl/hmac.h>
#include <openssl/sha.h>

#include <algorithm>
#include <array>
#include <stdexcept>

#include "localservice/Ticks.h"
#include "localservice/services/accounts/Accounts.h"
#include "localservice/services/accounts/Portrait.h"
#include "runtime/base/Digest.h"
#include "runtime/base/Random.h"
#include "runtime/base/Text.h"

namespace {
constexpr const char* ourClientId = "mirel-island";
constexpr int64_t tokenSeconds = 3600;

struct TestAccount {
    std::string id, name;
    uint32_t colour;
    Json As(const std::string& shownId) const { return {{"id", shownId}, {"displayName", name}, {"email", id + "@example.com"}}; }
};
const std::array<TestAccount, 3> testAccounts{
    {{"ana", "Ana Marlow", 0xF27A30}, {"ben", "Ben Okoro", 0x46B2D6}, {"cleo", "Cleo Varga", 0x78CA46}}};

const TestAccount& AccountOf(const std::string& id) {
    const auto found = std::ranges::find(testAccounts, id, &TestAccount::id);
    return found == testAccounts.end() ? throw std::invalid_argument("There is no such account.") : *found;
}

using Block = std::array<unsigned char, SHA256_DIGEST_LENGTH>;

std::string SignatureOf(RecordStore& store, const std::string& claims) {
    if (!store.Get("setting", "provider key")) store.Put("setting", "provider key", Random::Secret());
    const std::string key = *store.Get("setting", "provider key");
    Block block;
    HMAC(EVP_sha256(), key.data(), int(key.size()), reinterpret_cast<const unsigned char*>(claims.data()), claims.size(), block.data(),
         nullptr);
    return ToHex(block);
}

// A token consists of its signature and its claims. Returns nothing if it is forged, issued for another game, or expired.
std::optional<Json> ClaimsOf(RecordStore& store, const std::string& token, int64_t now) {
    constexpr size_t signatureLength = 2 * SHA256_DIGEST_LENGTH;
    if (token.size() <= signatureLength) return {};
    const std::string text = token.substr(signatureLength);
    if (CRYPTO_memcmp(SignatureOf(store, text).data(), token.data(), signatureLength) != 0) return {};
    Json claims = Json::parse(text);
    if (claims["audience"] != ourClientId || claims["expires"].get<int64_t>() < now) return {};
    return claims;
}

Reply ListAccounts(RecordStore&, const Request&) {
    Json accounts = Json::array();
    for (const TestAccount& account : testAccounts) accounts.push_back(account.As(account.id));
    return Reply::Of({{"accounts", accounts}});
}

// Issues a token for an account that the player has just chosen, or for the grant of an earlier choice.
Reply IssueToken(RecordStore& store, const Request& request) {
    const Json asked = request.Body();
    const std::string provider = asked.at("provider");
    const std::string grant = asked.contains("account") ? Random::Secret() : asked.value("grant", "");
    const std::string key = provider + " " + Sha256Hex(grant);
    if (asked.contains("account")) store.Put("grant", key, AccountOf(asked["account"]).id);
    const auto account = store.Get("grant", key);
    if (!account) return Refusal(401, "Nobody is signed in on this device.");
    const std::string claims = Json{{"provider", provider},
                                    {"account", *account},
                                    {"audience", asked.at("clientId")},
                                    {"nonce", asked.value("nonce", "")},
                                    {"expires", request.now + tokenSeconds * ticksPerSecond}}
                                   .dump();
    return Reply::Of({{"grant", grant}, {"token", SignatureOf(store, claims) + claims}, {"userId", *account}});
}

Reply SendPicture(RecordStore& store, const Request& request) {
    const auto claims = ClaimsOf(store, request.token, request.now);
    return claims ? Reply{200, Portrait(AccountOf(claims->at("account")).colour), "image/png"} : Refusal(401, "The token is not valid.");
}

std::optional<Reply> TakeOrderedOutcome(RecordStore& store) {
    const auto ordered = store.Get("setting", "next sign-in");
    if (!ordered) return {};
    store.Remove("setting", "next sign-in");
    if (*ordered == "cancel") return Reply::Of({{"cancelled", true}});
    return Refusal(400, *ordered == "linked" ? "This credential is already linked to a user." : "The sign-in was ordered to fail.");
}

Reply SignUserIn(RecordStore& store, const Request& request) {
    if (const auto ordered = TakeOrderedOutcome(store)) return *ordered;
    const Json credential = request.Body();
    const std::string provider = credential.at("provider");
    const auto claims = ClaimsOf(store, credential.at("token"), request.now);
    if (!claims || claims->at("provider") != provider) return Refusal(401, "The token is not valid.");
    if (provider == "apple" && claims->at("nonce") != Sha256Hex(credential.value("rawNonce", "")))
        return Refusal(401, "The nonce does not match the token.");

    const TestAccount& account = AccountOf(claims->at("account"));
    const std::string id = provider + "-" + account.id, session = Random::Secret();
    store.Put("user", id, account.As(id));
    store.Put("cloud session", Sha256Hex(session), id);
    return Reply::Of({{"user", account.As(id)}, {"token", session}});
}
}  // namespace

std::string UserOf(RecordStore& store, const Request& request) { return store.Get("cloud session", Sha256Hex(request.token)).value_or(""); }

void AddProviders(Routes& routes) {
    routes.Post("/accounts", ListAccounts);
    routes.Post("/token", IssueToken);
    routes.Post("/activation",
                [](RecordStore&, const Request&) { return Reply::Of(Json::object()); });  // only appears in the list of requests
    routes.Get("/me/picture", SendPicture);
}

void AddAuth(Routes& routes) { routes.Post("/signin", SignUserIn); }

std::vector<Command> SignInCommands() {
    return {
        {"users", "", 0, 0, "lists the users who have signed in to the cloud",
         [](RecordStore& store, const Words&) { return Lines(store.All("user"), ""); }},
        {"revoke", "", 0, 0, "ends the silent sign-ins of all providers",
         [](RecordStore& store, const Words&) {
             store.RemoveAll("grant");
             return std::string();
         }},
        {"next-sign-in", "cancel|fault|linked", 1, 1, "sets the result of the next sign-in to the cloud",
         [](RecordStore& store, const Words& words) {
             ExpectOneOf(words[0], {"cancel", "fault", "linked"});
             store.Put("setting", "next sign-in", words[0]);
             return std::string();
         }},
    };
}
