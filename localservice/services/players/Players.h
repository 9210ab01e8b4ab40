// The backend's data for each player: profile, mail, gift codes, storage, scores.
#pragma once

#include "localservice/Operator.h"
#include "localservice/Routes.h"

// Wraps a route that needs a login, and passes it the player's id, such as "player-1".
using PlayerAnswer = Reply (*)(RecordStore& store, const std::string& player, const Request& request);
Routes::Answer WithPlayerId(PlayerAnswer answer);

// The backend's answer for success or refusal.
inline Reply Confirmation(bool yes = true) { return {200, yes ? "1" : "0"}; }
// Returns the player's name, avatar and so on; empty for a new player.
Json ProfileOf(RecordStore& store, const std::string& player);
// Returns the number of friends whom the player has invited.
size_t FriendsOf(RecordStore& store, const std::string& player);
// Counts an invited friend, and mails the reward to the player. If `reward` is empty, mails the one that the
// game promises. Returns the mail's id.
std::string AddInvitedFriend(RecordStore& store, const std::string& player, const std::string& friendId, const std::string& reward = "");

// Check operators' arguments. Throw for a reward that the game cannot give, and for an unknown player.
Json RewardIn(const Json& list);
void ExpectPlayer(RecordStore& store, const std::string& id);

void AddProfiles(Routes& routes);
void AddMail(Routes& routes);
void AddNotices(Routes& routes);
void AddRankings(Routes& routes);

std::vector<Command> ProfileCommands();
std::vector<Command> MailCommands();
std::vector<Command> NoticeCommands();
std::vector<Command> RankingCommands();
