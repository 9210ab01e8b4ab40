// Ad mediation with a single network, which has only test advertisements. Keeps the loaded advertisements and
// sends the events of each display; the derived class fetches them.
#pragma once

#include "runtime/base/Describe.h"
#include "runtime/base/Routine.h"
#include "services/Mediation.h"

struct TestAd {
    std::string network = "Test Network";
    double revenue = 0.01;
    double loadSeconds = 0;
    double keepsSeconds = 3600;  // expires this long after loading, without an event
    int watchSeconds = 5;
    bool failsToDisplay = false;
    std::string link;
    FIELDS(TestAd, network, revenue, loadSeconds, keepsSeconds, watchSeconds, failsToDisplay, link)
};

// Interface to the view that shows test advertisements.
class TestAdDisplay {
public:
    struct Viewer {
        std::function<void()> clicked, watched, closed;
    };
    virtual ~TestAdDisplay() = default;
    virtual void Present(AdFormat format, const TestAd& ad, Viewer viewer) = 0;
};

class TestNetwork : public Mediation, public RoutineOwner {
public:
    std::string Version() const override { return "1.0.0"; }
    void Load(AdFormat format, const std::string& unit) override;
    bool IsReady(AdFormat format, const std::string& unit) const override;
    void Show(AdFormat format, const std::string& unit) override;

protected:
    // Calls `then` once; with nothing if there is no advertisement for the unit.
    virtual void Fetch(AdFormat format, const std::string& unit, std::function<void(std::optional<TestAd>)> then) = 0;
    virtual void CountImpression(const AdInfo& info) = 0;

private:
    struct Loaded {
        TestAd ad;
        double until = 0;
    };
    void Take(AdFormat format, const std::string& unit, const std::optional<TestAd>& ad);
    void Display(AdFormat format, const std::string& unit, const std::optional<TestAd>& ad);

    std::map<std::pair<AdFormat, std::string>, Loaded> loaded;
};
