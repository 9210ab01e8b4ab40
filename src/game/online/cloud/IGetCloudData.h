// Interface of components that have their own data in the cloud, such as the minigames' host.
#pragma once

class IGetCloudData {
public:
    virtual ~IGetCloudData() = default;
    // Called just before a save from the cloud or from support replaces the player's data.
    virtual void GetDataFromCloud() = 0;
    virtual void OnLogOut() = 0;
};
