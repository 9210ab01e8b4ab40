// The game's backend client, as a singleton.
#pragma once

#include "backend/VyrClient.h"

class VyrCore : public VyrClient {
public:
    using VyrClient::VyrClient;

    // Returns the client. Before Create, makes and returns a decoy: a placeholder without an app id, which never logs in.
    static VyrCore& Instance();
    // Returns the client or the decoy; null if there is neither.
    static VyrCore* Existing();
    // Creates the client, in place of a decoy. An existing client stays.
    static VyrCore& Create(const VyrSettings& settings);

    bool IsDecoy() const { return Settings().appId.empty(); }
};
