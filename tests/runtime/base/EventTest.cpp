#include "runtime/base/Event.h"

#include "tests/support/RunTest.h"

namespace {
using testing::ElementsAre;

struct EventTest : RunTest {
    struct Listener : Referable {
        Listener(std::string name, std::vector<std::string>& heard) : name(std::move(name)), heard(heard) {}
        void Hear(int number) { heard.push_back(name + std::to_string(number)); }
        std::string name;
        std::vector<std::string>& heard;
    };
    std::vector<std::string> heard;
    Event<int> event;
};

TEST_F(EventTest, AddingTwiceKeepsOneEntryAndDeadOwnersAreRemoved) {
    Listener a("a", heard);
    auto b = std::make_unique<Listener>("b", heard);
    event.Add(&a, &Listener::Hear);
    event.Add(b.get(), &Listener::Hear);
    event.Add(&a, &Listener::Hear);
    event(1);
    EXPECT_THAT(heard, ElementsAre("b1", "a1"));
    b.reset();
    event(2);
    EXPECT_THAT(heard, ElementsAre("b1", "a1", "a2"));
    event.Remove(&a, &Listener::Hear);
    EXPECT_EQ(event.Count(), 0u);
}

TEST_F(EventTest, InvokingUsesSnapshotOfListeners) {
    Listener late("late", heard), removed("removed", heard);
    Subscription token = event.Listen([&](int number) {
        if (number != 1) return;
        event.Remove(&removed, &Listener::Hear);
        event.Add(&late, &Listener::Hear);
        event(2);
    });
    event.Add(&removed, &Listener::Hear);
    event(1);
    EXPECT_THAT(heard, ElementsAre("late2", "removed1"));
}

TEST_F(EventTest, FailingListenerIsLoggedAndOthersAreCalled) {
    Listener a("a", heard);
    Subscription token = event.Listen([](int) { throw GameError("deaf"); });
    event.Add(&a, &Listener::Hear);
    event(1);
    EXPECT_THAT(heard, ElementsAre("a1"));
    EXPECT_THAT(errors, ElementsAre(testing::AllOf(testing::HasSubstr("EventTest_FailingListener"), testing::EndsWith("] deaf"))));
    token.End();
    event(2);
    EXPECT_EQ(errors.size(), 1u);
}
}
