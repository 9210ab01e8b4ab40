#include "tests/backend/BackendTest.h"

#include <thread>

class HttpTest : public BackendTest {
protected:
    HttpAnswer Ask(HttpRequest request) {
        std::optional<HttpAnswer> answer;
        Http::Send(std::move(request), [&](const HttpAnswer& arrived) { answer = arrived; });
        EXPECT_FALSE(answer) << "the callback must not run inside Send";
        PlayUntil([&] { return answer.has_value(); });
        return *answer;
    }
    std::string url = service.Address() + "/backend/api/time/utctime";
};

TEST_F(HttpTest, UnencryptedRequestsAreAllowedOnlyToLocalhost) {
    for (const char* address : {"http://elsewhere.example/", "http://127.0.0.1.elsewhere.example/", "http://127.0.0.1@elsewhere.example/",
                                "ftp://127.0.0.1/", "file:///etc/passwd", ""})
        EXPECT_FALSE(Http::IsAllowed(address)) << address;
    EXPECT_TRUE(Http::IsAllowed("https://elsewhere.example/"));
    EXPECT_FALSE(Ask({.url = "http://elsewhere.example/"}).error.empty());
    EXPECT_TRUE(Ask({.url = url}).IsSuccess());
}

TEST_F(HttpTest, LateOrOversizedAnswerFails) {
    EXPECT_EQ(Ask({.url = url, .sizeLimit = 5}).status, 0);
    service.Operate("delay", "5000", "1");
    const HttpAnswer late = Ask({.url = url, .timeoutSeconds = 0.2});
    EXPECT_EQ(late.status, 0);
    EXPECT_TRUE(late.timedOut);
}

TEST_F(HttpTest, LongFrameDoesNotCountTowardRequestTimeout) {
    service.Operate("delay", "300", "1");
    std::optional<HttpAnswer> received;
    Http::Send({.url = url, .timeoutSeconds = 1.5}, [&](const HttpAnswer& answer) { received = answer; });
    Http::Finish(50ms);
    std::this_thread::sleep_for(1600ms);
    Http::Finish(20s);
    ASSERT_TRUE(received);
    EXPECT_TRUE(received->IsSuccess()) << received->error;
}

// The service closes a connection that is idle for five seconds. On a busy machine, the next frame may come later than that.
TEST_F(HttpTest, RequestIsSentInFrameThatOpensConnection) {
    Http::Send({.url = url}, {});
    Step();
    for (int tries = 0; tries < 300 && service.Requests("/backend").empty(); ++tries) std::this_thread::sleep_for(10ms);
    EXPECT_EQ(service.Requests("/backend").size(), 1u);
}

TEST_F(HttpTest, ArrivedAnswerIsDeliveredWithoutWaiting) {
    service.Operate("delay", "100", "1");
    bool hasAnswer = false;
    Http::Send({.url = url}, [&](const HttpAnswer&) { hasAnswer = true; });
    Step();
    std::this_thread::sleep_for(1s);
    const auto start = std::chrono::steady_clock::now();
    Step(10);
    EXPECT_LT(std::chrono::steady_clock::now() - start, 5s);
    EXPECT_TRUE(hasAnswer);
}

TEST_F(HttpTest, SlowFramesDoNotShortenRequestTimeout) {
    service.Operate("delay", "600", "1");
    std::optional<HttpAnswer> received;
    Http::Send({.url = url, .timeoutSeconds = 0.3}, [&](const HttpAnswer& answer) { received = answer; });
    for (; !received; Step()) std::this_thread::sleep_for(60ms);
    EXPECT_TRUE(received->IsSuccess()) << received->error;
}

TEST_F(HttpTest, TimeInConnectionQueueDoesNotCountTowardTimeout) {
    service.Operate("delay", "400", "80");
    int answered = 0;
    for (int i = 0; i < 80; ++i)
        Http::Send({.url = url, .timeoutSeconds = 1.5}, [&](const HttpAnswer& answer) { answered += answer.IsSuccess(); });
    Http::Finish(20s);
    EXPECT_EQ(answered, 80);
}

TEST_F(HttpTest, CancelledRequestNeverCallsBack) {
    bool received = false;
    Http::Cancel(Http::Send({.url = url}, [&](const HttpAnswer&) { received = true; }));
    Play(1s);
    EXPECT_FALSE(received);
    EXPECT_FALSE(Http::IsBusy());
}

TEST_F(HttpTest, FinishWaitsForOpenRequestsUntilItsTimeLimit) {
    int answers = 0;
    Http::Send({.url = url}, [&](const HttpAnswer& answer) { answers += answer.IsSuccess(); });
    Http::Finish(20s);
    EXPECT_EQ(answers, 1);

    service.Operate("delay", "5000", "1");
    Http::Send({.url = url}, {});
    Http::Finish(100ms);
    EXPECT_TRUE(Http::IsBusy());
}

TEST_F(HttpTest, UrlValuesArePercentEncoded) {
    EXPECT_EQ(Http::Encode("a b&c=d/é"), "a%20b%26c%3Dd%2F%C3%A9");
    EXPECT_EQ(Http::Encode(std::string_view("abc").substr(0, 0)), "");
}
