// Controller for several ad units per format. An `AdUnitSelection` selects which one to load. Units that keep failing
// are dropped for this run, except the default unit.
#pragma once

#include "game/ads/mediation/AdUnitSelection.h"
#include "game/ads/mediation/MaxUnitsController.h"

class MultipleAdUnitIdMaxAdsController : public MaxUnitsController {
public:
    void SetAdUnitId(AdFormat format, Unit unit) override { selections[format].SetDefault(unit); }
    void SetAdUnitIds(AdFormat format, const std::vector<std::string>& units) override;
    const std::string& GetAdUnitId(AdFormat format) const override { return selections[format].Default(); }
    void OnRevenuePaid(AdFormat format, Unit unit, double revenue) override;

private:
    std::string TakeUnitToLoad(AdFormat format) override;
    bool IsLoading(AdFormat format) override;
    void MarkLoaded(AdFormat format, Unit unit) override;
    void MarkIdle(AdFormat format, Unit unit) override;
    bool MayRetry(AdFormat format, Unit unit, int failures) override;
    std::string ReadyUnit(AdFormat format) override;
    std::string UnitToShow(AdFormat format) override;
    void OnAdClosed(AdFormat format) override { selections[format].EnableAll(); }
    void ForgetExpired(AdFormat format) override;

    // Returns the listed units, or the default one if the backend lists none for this format.
    std::vector<std::string> UnitsOf(AdFormat format) const;
    bool ShouldDisableAutoRetries(Unit unit) const;
    void CheckLoadFail(AdFormat format, Unit unit);
    bool HasExpired(AdFormat format, Unit unit);

    PerFormat<AdUnitSelection> selections;
};
