// Runs the game with the real test store, but without the other services:
//
//     using PassTest = WithStore<GameTest>;
//     StartGameAt({.level = 6});
//     Buy("SideQuestPanel/Buy");      // taps, pays, and waits until the order is closed
#pragma once

#include "services/LocalStore.h"
#include "services/Service.h"
#include "tests/support/GameTest.h"
#include "tests/support/LocalServices.h"

template<class Base>
class WithStore : public Base {
protected:
    WithStore() { Connect(); }

    // Closes the game, and starts it again after this time.
    void Restart(std::chrono::duration<double> after = 0s) {
        RunTest::Restart();
        StartAgain(after);
    }
    void KillAndRestart() {
        RunTest::Kill();
        StartAgain(0s);
    }

    // Taps the button and then the store's pay button. Does not wait for the order. In the first frame in which `Orders` contains it, the
    // player has paid, but not received the pack yet.
    void Pay(std::string_view button) {
        this->Press(button);
        this->Press("PurchaseSheet/Sheet/Choice/Pay");
    }
    void Buy(std::string_view button) {
        const std::size_t before = Orders().size();
        Pay(button);
        AwaitClosedOrders(before + 1);
    }

    std::vector<Json> Orders() const { return store.List("orders"); }
    std::size_t ClosedOrders() const {
        return std::size_t(std::ranges::count_if(Orders(), [](const Json& order) { return !order["open"].AsBool(); }));
    }
    void AwaitClosedOrders(std::size_t count) {
        for (int tries = 0; tries < 100 && ClosedOrders() < count; ++tries) this->Play(100ms);
        ASSERT_EQ(ClosedOrders(), count);
    }

    LocalServices store{this->folder / "service"};

private:
    void Connect() { Service<Store>::Use(std::make_unique<LocalStore>(store.Address() + "/store")); }
    void StartAgain(std::chrono::duration<double> after) {
        Clock::StartStepped(Clock::UtcNow() + std::chrono::duration_cast<UtcTime::duration>(after));
        Strings::Select("en");
        Connect();
        this->StartGame();
        this->AwaitGone("Curtain");
    }
};
