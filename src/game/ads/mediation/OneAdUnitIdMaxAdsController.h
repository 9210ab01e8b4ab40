// Controller for one ad unit per format. After too many failures in a row, it stops loading for this run.
#pragma once

#include "game/ads/mediation/MaxUnitsController.h"

class OneAdUnitIdMaxAdsController : public MaxUnitsController {
public:
    void SetAdUnitId(AdFormat format, Unit unit) override;
    void SetAdUnitIds(AdFormat, const std::vector<std::string>&) override {}
    const std::string& GetAdUnitId(AdFormat format) const override { return adUnitIds[format]; }
    void OnRevenuePaid(AdFormat, Unit, double) override {}

private:
    std::string TakeUnitToLoad(AdFormat format) override;
    bool IsLoading(AdFormat format) override { return isLoading[format]; }
    void MarkLoaded(AdFormat format, Unit) override { isLoading[format] = false; }
    void MarkIdle(AdFormat format, Unit) override { isLoading[format] = false; }
    bool MayRetry(AdFormat format, Unit unit, int failures) override;
    std::string ReadyUnit(AdFormat format) override;
    std::string UnitToShow(AdFormat format) override;

    PerFormat<std::string> adUnitIds;
    PerFormat<bool> isLoading;
};
