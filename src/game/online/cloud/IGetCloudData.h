// A component that keeps a cloud copy of its own data, as the hosts of minigames do.
#pragma once

class IGetCloudData {
public:
    virtual ~IGetCloudData() = default;
    // The player's data is about to be replaced by the cloud's.
    virtual void GetDataFromCloud() = 0;
    virtual void OnLogOut() = 0;
};
