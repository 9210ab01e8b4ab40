/*
 * Checks delivery of messages to subscribers, delayed sending and typed access to payloads.
 * Listeners write to a log owned by the fixture, so its text shows who was called and in which
 * order. One test counts memory allocations through the hooks of the sanitizer runtime and
 * therefore needs a build with a sanitizer that provides them.
 */
#include "game/core/MessageManager.h"

#include <sanitizer/allocator_interface.h>

#include "tests/support/RunTest.h"

namespace {
using enum QenMessageType;

// Logs its name and, if present, the first integer of the message, then runs an optional action.
// The action lets a test change subscriptions in the middle of delivery.
struct Listener : Referable, IMessageHandle {
    Listener(std::string name, std::string& log, std::function<void()> then = {})
        : name(std::move(name)), log(log), then(std::move(then)) {}
    void HandleMessage(const Message& message) override {
        log += name + (message.Has<int>(0) ? std::to_string(message.Get<int>(0)) : "") + " ";
        if (then) then();
    }
    std::string name;
    std::string& log;
    std::function<void()> then;
};

struct MessageManagerTest : RunTest {
    std::string log;
};

TEST_F(MessageManagerTest, HandlersMayFailSendAddAndRemoveDuringMessage) {
    Listener late("late", log);
    auto dying = std::make_unique<Listener>("dying", log);
    Listener first("first", log);
    Listener failing("failing", log, [] { throw GameError("broken"); });
    // Runs first and disturbs the delivery in progress: it removes one subscriber, adds another
    // and destroys a third that is still subscribed.
    Listener leaving("leaving", log, [&] {
        MessageManager::RemoveSubscriber(OnLevelUp, &first);
        MessageManager::AddSubscriber(OnLevelUp, &late);
        dying.reset();
    });
    Listener nested("nested", log, [&] { MessageManager::SendMessage({OnDataChange, 7}); });
    Listener inner("inner", log);
    // first is passed twice but is heard once, so a repeated subscription has no effect.
    for (Listener* listener : {&leaving, &failing, &first, dying.get(), &nested, &first})
        MessageManager::AddSubscriber(OnLevelUp, listener);
    MessageManager::AddSubscriber(OnDataChange, &inner);

    MessageManager::SendMessage({OnLevelUp});
    // Removal and addition apply from the next message on: first is still called and late is not
    // yet. The destroyed listener is skipped at once, and the nested message is delivered before
    // the outer one continues.
    EXPECT_EQ(log, "leaving failing first nested inner7 ");
    // The exception from failing is logged and does not stop the listeners after it.
    EXPECT_EQ(errors.size(), 1u);

    log.clear();
    MessageManager::SendMessage({OnLevelUp});
    EXPECT_EQ(log, "leaving failing nested inner7 late ");
}

TEST_F(MessageManagerTest, DelayedMessageCanWaitInRealTime) {
    Listener listener("heard", log);
    MessageManager::AddSubscriber(OnLevelUp, &listener);
    // Game time stands still, so the message can arrive only because the last argument, false,
    // makes the delay count real time.
    Clock::SetTimeScale(0);
    MessageManager::SendMessage({OnLevelUp}, 2, false);
    // 1.9 seconds lie just before the delay of 2, and the further 0.2 seconds pass it.
    Play(1.9s);
    EXPECT_EQ(log, "");
    Play(0.2s);
    EXPECT_EQ(log, "heard ");
}

TEST_F(MessageManagerTest, PayloadTypeIsCheckedOnAccess) {
    struct Craft {};
    struct Other {};
    const auto craft = std::make_shared<Craft>();
    Listener object("", log);
    const Message message(OnStartCrafting, "t_01", craft, Handle(&object));
    // The literal was passed as a character array but is stored and read as std::string.
    EXPECT_EQ(message.Get<std::string>(0), "t_01");
    EXPECT_EQ(message.Get<std::shared_ptr<Craft>>(1), craft);
    EXPECT_EQ(message.Get<Handle<Listener>>(2).Peek(), &object);
    EXPECT_THROW(message.Get<int>(0), WrongValueError);
    // Pointers to different types are told apart, even though both are shared pointers.
    EXPECT_THROW(message.Get<std::shared_ptr<Other>>(1), WrongValueError);
    // Reading a payload that was never supplied throws as well.
    EXPECT_THROW(Message(OnLevelUp).Get<int>(0), WrongValueError);
}

TEST_F(MessageManagerTest, SendingToFiftyHandlersAllocatesNothing) {
    struct Quiet : Referable, IMessageHandle {
        void HandleMessage(const Message& message) override { received += message.Get<int>(1); }
        int received = 0;
    };
    // Static because the hooks are plain function pointers, so their lambdas cannot capture a
    // local variable.
    static std::size_t allocations;
    std::vector<std::unique_ptr<Quiet>> handlers;
    for (int i = 0; i < 50; ++i) {
        handlers.push_back(std::make_unique<Quiet>());
        MessageManager::AddSubscriber(OnReceiveItem, handlers.back().get());
    }
    // The first message is sent before counting, so that allocations made only once do not affect
    // the result.
    MessageManager::SendMessage({OnReceiveItem, "m_21", 1});
    __sanitizer_install_malloc_and_free_hooks([](const volatile void*, std::size_t) { ++allocations; }, [](const volatile void*) {});
    allocations = 0;
    MessageManager::SendMessage({OnReceiveItem, "m_21", 2});
    // Copied before the checks, since the test macros may allocate memory themselves.
    const std::size_t during = allocations;
    EXPECT_EQ(during, 0u);
    // Both messages arrived: 1 + 2 = 3.
    EXPECT_EQ(handlers.back()->received, 3);
}
}
