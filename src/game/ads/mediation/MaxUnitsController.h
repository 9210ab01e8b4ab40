// Keeps one mediated video and one interstitial loaded, and shows them. The two derived controllers decide which ad
// unit is loaded, and what happens after a failure. MaxAdsRouter forwards the mediation's events.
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
    // If nothing is loaded or being loaded, this also starts loading again, at most every 30 seconds.
    bool IsReady(AdFormat format);
    void Show(AdFormat format, AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail);

    void OnLoaded(AdFormat format, Unit unit);
    void OnLoadFailed(AdFormat format, Unit unit);
    void OnFailedToDisplay(AdFormat format, Unit unit);
    void OnHidden(AdFormat format, Unit unit);
    void OnRewardReceived(Unit unit);
    virtual void OnRevenuePaid(AdFormat format, Unit unit, double revenue) = 0;

protected:
    // Returns the unit to load now and marks it as loading; empty if there is none.
    virtual std::string TakeUnitToLoad(AdFormat format) = 0;
    virtual bool IsLoading(AdFormat format) = 0;
    virtual void MarkLoaded(AdFormat format, Unit unit) = 0;
    // Marks the unit as neither loading nor loaded.
    virtual void MarkIdle(AdFormat format, Unit unit) = 0;
    // Returns false if the limit of retries is reached. `failures` counts the format's failures in a row, including this one.
    virtual bool MayRetry(AdFormat format, Unit unit, int failures) = 0;
    // Both return a unit whose ad is loaded; empty if there is none, which UnitToShow also reports to the backend.
    virtual std::string ReadyUnit(AdFormat format) = 0;
    virtual std::string UnitToShow(AdFormat format) = 0;
    // Called when an ad was closed, before the next one is loaded. Units that were excluded after failures can be tried again.
    virtual void OnAdClosed(AdFormat) {}
    // Called before IsReady starts loading again. Marks units as idle if their loaded ad has expired.
    virtual void ForgetExpired(AdFormat) {}

    static bool Holds(AdFormat format, Unit unit);
    static void DisableAutoRetries(Unit unit);
    // Prevents the mediation from loading these units again by itself after an ad was shown.
    static void ApplyDisableB2BAdUnitIds(const std::vector<std::string>& units);
    static void LogNotReady(AdFormat format, const std::string& detail);

    MaxConfig maxConfig;

private:
    // State of one ad format.
    struct FormatState {
        bool hasStarted = false;
        bool hasGivenUp = false;
        bool isShowing = false;
        int failures = 0;
        int plannedLoads = 0;
        double nextRestart = 0;
        std::map<std::string, RoutineHandle> timeouts;  // by unit
        AdAction onUserEarnedReward, onAdClosed, onShowFail;
    };

    Routine LoadAfter(AdFormat format, int seconds);
    Routine CheckLoadTimeout(AdFormat format, std::string unit, int seconds);
    void RestartLoading(AdFormat format);
    void EndShow(AdFormat format, AdAction FormatState::* how);

    PerFormat<FormatState> formatStates;
};
