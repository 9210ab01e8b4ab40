// Keeps a mediated video and an interstitial loaded, and shows them. Which unit is loaded, and what follows a failure, is
// up to the two controllers that derive from it. The router tells it what the mediation says.
#pragma once

#include "game/ads/mediation/MaxFormat.h"
#include "game/ads/requests/IAdsInterface.h"

class MaxUnitsController : public RoutineOwner {
public:
    using Unit = const std::string&;

    void SetMaxConfig(MaxConfig config) { maxConfig = std::move(config); }
    virtual void SetAdUnitId(AdFormat format, Unit unit) = 0;
    virtual void SetAdUnitIds(AdFormat format, const std::vector<std::string>& units) = 0;
    virtual const std::string& GetAdUnitId(AdFormat format) const = 0;

    void Load(AdFormat format);
    // Where loading has come to a standstill, asking starts it again, at most every half minute.
    bool IsReady(AdFormat format);
    void Show(AdFormat format, AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail);

    void OnLoaded(AdFormat format, Unit unit);
    void OnLoadFailed(AdFormat format, Unit unit);
    void OnFailedToDisplay(AdFormat format, Unit unit);
    void OnHidden(AdFormat format, Unit unit);
    void OnRewardReceived(Unit unit);
    virtual void OnRevenuePaid(AdFormat format, Unit unit, double revenue) = 0;

protected:
    // Marks the unit that is to be loaded now as loading; empty for none.
    virtual std::string TakeUnitToLoad(AdFormat format) = 0;
    virtual bool IsLoading(AdFormat format) = 0;
    virtual void MarkLoaded(AdFormat format, Unit unit) = 0;
    // It is neither loading nor loaded any more.
    virtual void MarkIdle(AdFormat format, Unit unit) = 0;
    // After so many failures of the format in a row, this one included. False: the limit of retries is reached.
    virtual bool MayRetry(AdFormat format, Unit unit, int failures) = 0;
    // The unit that would be shown; empty for none.
    virtual std::string ReadyUnit(AdFormat format) = 0;
    virtual std::string UnitToShow(AdFormat format) = 0;
    // A fresh start for the units: after a closed advertisement, or a standstill.
    virtual void OnAdClosed(AdFormat) {}
    virtual void ForgetExpired(AdFormat) {}

    static bool Holds(AdFormat format, Unit unit);
    static void DisableAutoRetries(Unit unit);
    // Keeps the mediation from loading these units by itself, back to back.
    static void ApplyDisableB2BAdUnitIds(const std::vector<std::string>& units);
    static void LogNotReady(AdFormat format, const std::string& detail);

    MaxConfig maxConfig;

private:
    struct Lane {
        bool hasStarted = false;
        bool hasGivenUp = false;
        bool isShowing = false;
        int failures = 0;
        int plannedLoads = 0;
        double nextRevival = 0;
        std::map<std::string, RoutineHandle> timeouts;  // by unit
        AdAction onUserEarnedReward, onAdClosed, onShowFail;
    };

    Routine LoadAfter(AdFormat format, int seconds);
    Routine CheckLoadTimeout(AdFormat format, std::string unit, int seconds);
    void ReviveLoading(AdFormat format);
    void EndShow(AdFormat format, AdAction Lane::* how);

    PerFormat<Lane> lanes;
};
