// Mediation over one network that has only test advertisements. It keeps what was loaded and tells the story of each
// showing; where the advertisements come from is up to the class that derives from it.
#pragma once

#include "runtime/base/Describe.h"
#include "runtime/base/Routine.h"
#include "services/Mediation.h"

struct TestAd {
    std::string network = "Test Network";
    double revenue = 0.01;
    double loadSeconds = 0;
    double keepsSeconds = 3600;  // unseen for longer, it expires without a word
    int watchSeconds = 5;
    bool failsToDisplay = false;
    std::string link;
    FIELDS(TestAd, network, revenue, loadSeconds, keepsSeconds, watchSeconds, failsToDisplay, link)
};

// Where a test advertisement is seen.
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
    // Answers once, with nothing where the unit is not filled.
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
