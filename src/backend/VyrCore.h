// The one client of this game.
#pragma once

#include "backend/VyrClient.h"

class VyrCore : public VyrClient {
public:
    using VyrClient::VyrClient;

    // The client; before it was set up, a decoy without application, which never logs in.
    static VyrCore& Instance();
    // The same without making a decoy.
    static VyrCore* Existing();
    // Sets the client up. A decoy gives way to it; a real client stays what it is.
    static VyrCore& Create(const VyrSettings& settings);

    bool IsDecoy() const { return Settings().appId.empty(); }
};
