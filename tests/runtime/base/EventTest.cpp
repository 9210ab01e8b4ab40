#include "runtime/base/Event.h"

#include "tests/support/RunTest.h"

namespace {
using testing::ElementsAre;

struct EventTest : RunTest {
    struct Listener : Referable {
        Listener(std::string name, std::vector<std::string>& received) : name(std::move(name)), received(received) {}
        void Receive(int number) { received.push_back(name + std::to_string(number)); }
        std::string name;
        std::vector<std::string>& received;
    };
    std::vector<std::string> received;
    Event<int> event;
};

TEST_F(EventTest, AddingTwiceKeepsOneEntryAndDeadOwnersAreRemoved) {
    Listener a("a", received);
    auto b = std::make_unique<Listener>("b", received);
    event.Add(&a, &Listener::Receive);
    event.Add(b.get(), &Listener::Receive);
    event.Add(&a, &Listener::Receive);
    event(1);
    EXPECT_THAT(received, ElementsAre("b1", "a1"));
    b.reset();
    event(2);
    EXPECT_THAT(received, ElementsAre("b1", "a1", "a2"));
    event.Remove(&a, &Listener::Receive);
    EXPECT_EQ(event.Count(), 0u);
}

TEST_F(EventTest, InvokingUsesSnapshotOfListeners) {
    Listener late("late", received), removed("removed", received);
    Subscription token = event.Listen([&](int number) {
        if (number != 1) return;
        event.Remove(&removed, &Listener::Receive);
        event.Add(&late, &Listener::Receive);
        event(2);
    });
    event.Add(&removed, &Listener::Receive);
    event(1);
    EXPECT_THAT(received, ElementsAre("late2", "removed1"));
}

TEST_F(EventTest, FailingListenerIsLoggedAndOthersAreCalled) {
    Listener a("a", received);
    Subscription token = event.Listen([](int) { throw GameError("deaf"); });
    event.Add(&a, &Listener::Receive);
    event(1);
    EXPECT_THAT(received, ElementsAre("a1"));
    EXPECT_THAT(errors, ElementsAre(testing::AllOf(testing::HasSubstr("EventTest_FailingListener"), testing::EndsWith("] deaf"))));
    token.End();
    event(2);
    EXPECT_EQ(errors.size(), 1u);
}
}
