// The local service answers only the game of the same user, and keeps working when its state is damaged or cannot be written.
#include <netinet/in.h>
#include <poll.h>
#include <sys/fsuid.h>
#include <sys/stat.h>

#include <csignal>
#include <numeric>
#include <thread>

#include "runtime/base/Http.h"
#include "runtime/base/Text.h"
#include "tests/backend/BackendTest.h"

class ServiceUnderAttackTest : public BackendTest {
protected:
    int StatusOf(HttpRequest request) {
        std::optional<int> status;
        Http::Send(std::move(request), [&](const HttpAnswer& answer) { status = answer.status; });
        PlayUntil([&] { return status.has_value(); });
        return status.value_or(0);
    }
    // Runs a shell command and returns its output.
    static std::string Says(const std::string& command) {
        std::string text;
        FILE* output = popen(command.c_str(), "r");
        for (int letter; (letter = fgetc(output)) != EOF;) text += char(letter);
        pclose(output);
        return text;
    }
    // Runs a command of the local service, as an operator does. Returns everything that it prints, including errors.
    std::string Order(const std::vector<std::string>& words, const std::string& preparation = "") const {
        std::string command = preparation + absolute(Paths::LocalService()).string() + " --state " + (folder / "service").string();
        for (const std::string& word : words) command += " '" + word + "'";
        return Says(command + " 2>&1");
    }
    bool Answers(const std::string& address) { return StatusOf({.url = address + "/internet/generate_204"}) == 204; }

    int Port() const { return int(ParseInt(Split(service.Address(), ':').back()).value()); }
    using Call = int (*)(int, const sockaddr*, socklen_t);  // bind or connect
    static int At(Call call, int caller, in_addr_t address, int port) {
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_port = htons(std::uint16_t(port));
        place.sin_addr.s_addr = htonl(address);
        return call(caller, reinterpret_cast<const sockaddr*>(&place), sizeof place);
    }
};

TEST_F(ServiceUnderAttackTest, ControlCommandsOverHttpRequireFlag) {
    const LocalServiceProcess plain(Paths::LocalService(), folder / "plain");
    const auto order = [&](const std::string& address) { return StatusOf({.url = address + "/_control/calm", .method = "POST"}); };
    EXPECT_EQ(order(plain.Address()), 404);
    EXPECT_EQ(order(service.Address()), 200);
}

TEST_F(ServiceUnderAttackTest, CommandWithoutStateFolderIsRefusedAndCreatesNoFiles) {
    const std::filesystem::path here = folder / "here";
    create_directory(here);
    const auto order = [&](const std::string& words) {
        return Says("cd " + here.string() + " && " + absolute(Paths::LocalService()).string() + " " + words + " 2>&1");
    };
    EXPECT_THAT(order("--help"), testing::HasSubstr("kill-tokens"));
    EXPECT_THAT(order("set name text"), testing::HasSubstr("--state FOLDER"));
    EXPECT_TRUE(is_empty(here));

    const LocalServiceProcess present(Paths::LocalService(), here / "localservice-state");
    EXPECT_EQ(order("set name text"), "");
    EXPECT_EQ(Files::Read(here / "localservice-state/remoteconfig/name.txt"), "text");
    EXPECT_EQ(order("--state later set name text"), "");
    EXPECT_TRUE(exists(here / "later/remoteconfig/panel_reward_ads_full.txt")) << "the first start writes the default values, too";
}

TEST_F(ServiceUnderAttackTest, InvalidCommandsAreRefusedWithReason) {
    LogIn();
    const std::string before = service.Operate("players");
    const std::pair<std::vector<std::string>, const char*> orders[] = {
        {{"forget", "player"}, "these: request event"},
        {{"fail", "1e12"}, "not a whole number"},
        {{"fail", "1", "backend"}, "must begin with"},
        {{"shift-clock", "1e12"}, "not a whole number"},
        {{"shift-clock", "-2000000000"}, "not a whole number"},
        {{"shift-clock", "soon"}, "not a whole number"},
        {{"answer", "config", R"({"enviroment":1})"}, "these: environment"},
        {{"answer", "cofnig", "{}"}, "config"},
        {{"answer", "config", "environment"}, "use: answer NAME MEMBERS"},
        {{"ad-unit", "rewarded-1", R"({"loads":[]})"}, "use: ad-unit"},
        {{"unset", "nobody_has_set_it"}, "no key"},
        {{"mail", "Hello", "", R"({"rewards":[]})"}, "these: reward"},
        {{"mail", "Hello", "", R"({"to":"player-99"})"}, "no player-99"},
        {{"mail", "Hello", "", R"({"link":"www.example.com"})"}, "complete address"},
        {{"friend", "player-99"}, "no player-99"},
        {{"push-save", "player-1", "/dev/null/none"}, "cannot read"},
        {{"push-save", "player-1", "/proc/self/cmdline"}, "use: push-save"},
        {{"giftcode", "", R"([{"id":"ss_001","count":5}])"}, "letters"},
        {{"backups", "google-nobody"}, "no google-nobody"}};
    for (const auto& [words, reason] : orders) EXPECT_THAT(Order(words), testing::HasSubstr(reason)) << testing::PrintToString(words);
    for (const char* reward : {R"([{"id":"gems","count":5}])", R"([{"id":"ss_001","count":-5}])", R"([{"id":"ss_001","count":2.5}])",
                               R"([{"id":"ss_001","cuont":5}])", "[]", "5"}) {
        EXPECT_NE(service.Refusal("giftcode", "SUN", reward), "") << reward;
        EXPECT_NE(service.Refusal("comeback", reward), "") << reward;
        EXPECT_NE(service.Refusal("mail", "Hello", "", "{\"reward\":" + std::string(reward) + "}"), "") << reward;
    }
    EXPECT_EQ(service.Operate("players"), before);
    EXPECT_EQ(service.Operate("mail", "Hello", ""), "mail-1\n") << "no refused mail was sent";
}

// The database stays locked for a moment, so that all commands have read it before the first one writes.
TEST_F(ServiceUnderAttackTest, ConcurrentCommandsAllTakeEffect) {
    const std::string state = (folder / "service").string();
    const std::string hold = "python3 -c 'import sqlite3, time; state = sqlite3.connect(\"" + state +
                             "/service.db\"); state.execute(\"BEGIN IMMEDIATE\"); print(\"held\", flush=True); time.sleep(2)'";
    const std::string order = absolute(Paths::LocalService()).string() + " --state " + state + " mail A B & ";
    EXPECT_EQ(Says(hold + " | { read held; " + order + order + order + order + "wait; } | sort"), "mail-1\nmail-2\nmail-3\nmail-4\n");
}

TEST_F(ServiceUnderAttackTest, OldValueIsKeptWhenDiskIsFull) {
    EXPECT_EQ(Order({"set", "note", "old"}), "");
    const std::string fullDisk = "trap '' XFSZ; ulimit -f 100; ";
    EXPECT_THAT(Order({"set", "note", std::string(120'000, 'x')}, fullDisk), testing::HasSubstr("cannot write"));
    EXPECT_EQ(Files::Read(folder / "service/remoteconfig/note.txt"), "old");
}

TEST_F(ServiceUnderAttackTest, InvalidUtf8ByteInValueIsReplaced) {
    Files::Write(folder / "service/remoteconfig/note.txt", "ma\xF1"
                                                           "ana");
    std::string values;
    Http::Send({.url = service.Address() + "/remoteconfig/values"}, [&](const HttpAnswer& answer) { values = answer.body; });
    PlayUntil([&] { return !values.empty(); });
    EXPECT_EQ(Json::Parse(values)["note"].AsText(), "ma\uFFFDana");
}

// The game runs as an ordinary user, who cannot read files that belong to root.
TEST_F(ServiceUnderAttackTest, FilesWrittenByRootBelongToOwnerOfStateFolder) {
    if (geteuid() != 0) GTEST_SKIP() << "needs root, to run a command as another user";
    constexpr uid_t player = 65534;
    const std::filesystem::path state = folder / "theirs";
    create_directory(state);
    ASSERT_EQ(chown(state.c_str(), player, player), 0);
    permissions(folder, std::filesystem::perms::others_exec, std::filesystem::perm_options::add);
    const auto order = [&](const std::string& words) {
        // LeakSanitizer needs privileges that the command has dropped.
        return Says("ASAN_OPTIONS=detect_leaks=0 " + absolute(Paths::LocalService()).string() + " --state " + state.string() + " " + words +
                    " 2>&1");
    };
    EXPECT_EQ(order("set name text"), "");
    EXPECT_EQ(order("network off"), "");
    for (const auto& file : std::filesystem::recursive_directory_iterator(state)) {
        struct stat owned{};
        stat(file.path().c_str(), &owned);
        EXPECT_EQ(owned.st_uid, player) << file.path();
    }

    // A service that was started by root still accepts commands from root, even if the folder belongs to another user.
    remove_all(state / "remoteconfig");
    std::filesystem::remove(state / "service.db");
    const LocalServiceProcess own(Paths::LocalService(), state);
    EXPECT_EQ(order("set name text"), "");
}

TEST_F(ServiceUnderAttackTest, ForeignOriginsAndOversizedRequestsAreRejected) {
    const std::string page = service.Address() + "/internet/generate_204", post = service.Address() + "/analytics/event";
    const std::pair<std::string, std::string> packed{"Content-Type", "application/x-msgpack"}, json{"Content-Type", "application/json"};
    EXPECT_NE(StatusOf({.url = page, .headers = {{"Origin", "https://elsewhere.example"}}}), 204);
    EXPECT_NE(StatusOf({.url = page, .headers = {{"Host", "elsewhere.example"}}}), 204);
    EXPECT_EQ(StatusOf({post, "POST", {json}, std::string(100'000, '[') + std::string(100'000, ']')}), 400);
    EXPECT_EQ(StatusOf({post, "POST", {packed}, std::string(200'000, '\x91') + '\x01'}), 400);
    EXPECT_EQ(StatusOf({post, "POST", {json}, std::string(17 << 20, ' ')}), 413);
    EXPECT_TRUE(service.Requests("").empty());
    EXPECT_TRUE(Answers(service.Address()));
}

TEST_F(ServiceUnderAttackTest, OtherLocalUsersAreRejected) {
    // Root can run commands as another user. Everybody else needs a sudo that asks for no password.
    const std::string asNobody = geteuid() == 0 ? "setpriv --reuid=nobody --clear-groups " : "sudo -n -u nobody ";
    if (!Says(asNobody + "id -un 2>&1").starts_with("nobody")) GTEST_SKIP() << "needs the user nobody";
    const std::string call = "bash -c 'exec 3<> /dev/tcp/127.0.0.1/" + Split(service.Address(), ':').back() +
                             "; printf \"GET /internet/generate_204 HTTP/1.0\\r\\nHost: 127.0.0.1\\r\\n\\r\\n\" >&3; cat <&3'";
    EXPECT_THAT(Says(call), testing::StartsWith("HTTP/1.1 204"));
    EXPECT_THAT(Says(asNobody + call), testing::StartsWith("HTTP/1.1 403"));
    EXPECT_EQ(service.Requests("").size(), 1u);
}

// The other user runs a server at 127.0.0.2 and has made one of our programs connect to it. Now they call our service from the same local
// port. Only the destination address distinguishes the two connections.
TEST_F(ServiceUnderAttackTest, OtherUserWithSamePortAsOurConnectionIsRejected) {
    if (geteuid() != 0) GTEST_SKIP() << "needs root, to open another user's socket";
    const auto socketOf = [](uid_t user) {
        setfsuid(user);
        const int opened = socket(AF_INET, SOCK_STREAM, 0), yes = 1;
        setfsuid(geteuid());
        setsockopt(opened, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
        return opened;
    };
    constexpr uid_t nobody = 65534;
    constexpr in_addr_t here = INADDR_LOOPBACK;
    for (in_addr_t elsewhere = here + 1; elsewhere <= here + 10; ++elsewhere) {  // the system lists the two connections in random order
        const int trap = socketOf(nobody), ours = socketOf(geteuid()), theirs = socketOf(nobody);
        ASSERT_EQ(At(bind, trap, elsewhere, Port()) + listen(trap, 1), 0);
        ASSERT_EQ(At(bind, ours, here, 0) + At(connect, ours, elsewhere, Port()), 0);
        sockaddr_in place{};
        socklen_t size = sizeof place;
        getsockname(ours, reinterpret_cast<sockaddr*>(&place), &size);
        ASSERT_EQ(At(bind, theirs, here, ntohs(place.sin_port)) + At(connect, theirs, here, Port()), 0);
        constexpr std::string_view question = "GET /internet/generate_204 HTTP/1.0\r\nHost: 127.0.0.1\r\n\r\n";
        std::string answer(12, ' ');
        send(theirs, question.data(), question.size(), 0);
        recv(theirs, answer.data(), answer.size(), MSG_WAITALL);
        EXPECT_EQ(answer, "HTTP/1.1 403");
        for (const int opened : {theirs, ours, trap}) close(opened);
    }
}

TEST_F(ServiceUnderAttackTest, SecondServiceOnSamePortFailsToStart) {
    const std::string second = "timeout 10 " + Paths::LocalService().string() + " --state " + (folder / "second").string();
    EXPECT_THAT(Says(second + " serve --port " + std::to_string(Port()) + " 2>&1"), testing::HasSubstr("cannot be opened"));
}

// When the listen backlog is full, new connections are not refused but ignored, and the caller retries after a second. That is too long for
// the request for the server's time.
TEST_F(ServiceUnderAttackTest, ListenBacklogHoldsBurstOfConnections) {
    std::vector<pollfd> callers(200);
    for (pollfd& caller : callers) caller = {socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0), POLLOUT, 0};
    for (const pollfd& caller : callers) At(connect, caller.fd, INADDR_LOOPBACK, Port());
    std::this_thread::sleep_for(200ms);
    EXPECT_EQ(poll(callers.data(), callers.size(), 0), 200);
    for (const pollfd& caller : callers) close(caller.fd);
}

TEST_F(ServiceUnderAttackTest, SlowServiceStartIsAwaited) {
    const auto program = folder / "slow";
    Files::Write(program, "#!/bin/sh\nsleep 6\necho http://127.0.0.1:1\nread untilInputCloses\n");
    permissions(program, std::filesystem::perms::owner_all);
    EXPECT_EQ(LocalServiceProcess(program, folder / "slow state").Address(), "http://127.0.0.1:1");
}

TEST_F(ServiceUnderAttackTest, UnresponsiveServiceDoesNotBlockShutdown) {
    const auto program = folder / "deaf";
    Files::Write(program, "#!/bin/sh\necho http://127.0.0.1:1\nexec sleep 30\n");
    permissions(program, std::filesystem::perms::owner_all);
    const auto start = std::chrono::steady_clock::now();
    { const LocalServiceProcess deaf(program, folder / "deaf state"); }
    EXPECT_LT(std::chrono::steady_clock::now() - start, 10s);
}

// Ctrl+C in a terminal reaches the game and its service at once.
TEST_F(ServiceUnderAttackTest, ServiceOutlivesSignalsToGame) {
    setpgid(0, 0);
    ASSERT_EQ(getpgrp(), getpid()) << "other programs would get the signals, too";
    const LocalServiceProcess present(Paths::LocalService(), folder / "present");
    for (const int signal : {SIGINT, SIGTERM, SIGHUP}) {
        const auto usual = std::signal(signal, [](int) {});
        kill(0, signal);
        std::signal(signal, usual);
    }
    EXPECT_TRUE(Answers(present.Address()));
}

TEST_F(ServiceUnderAttackTest, DamagedStateFileIsSetAside) {
    service.Stop();
    std::filesystem::remove_all(folder / "service");
    Files::Write(folder / "service/service.db", std::string(8192, 'x'));
    RestartService();
    LogIn();
    EXPECT_TRUE(std::filesystem::exists(folder / "service/service.db.damaged1"));
}

// SQLite would delete the file that the journal names.
TEST_F(ServiceUnderAttackTest, JournalInForeignStateDeletesNoFileOutside) {
    service.Stop();
    const std::filesystem::path database = folder / "service/service.db", letter = folder / "letter";
    Files::Write(letter, "dear");
    const auto number = [](std::size_t value) { return std::string{char(value >> 24), char(value >> 16), char(value >> 8), char(value)}; };
    constexpr std::size_t page = 4096, sector = 512;
    const std::string magic = "\xD9\xD5\x05\xF9\x20\xA1\x63\xD7", name = letter.string();
    std::string journal = magic + number(0) + number(0) + number(file_size(database) / page) + number(sector) + number(page);
    journal.resize(sector);
    journal += number((1u << 30) / page + 1) + name + number(name.size()) + number(std::accumulate(name.begin(), name.end(), 0u)) + magic;
    Files::Write(database.string() + "-journal", journal);
    RestartService();
    LogIn();
    EXPECT_TRUE(exists(letter));
}

// The service reads all stored reports when it starts, and the game waits for that.
TEST_F(ServiceUnderAttackTest, OldestReportsAreDroppedBeyondLimit) {
    Json::Array taps;
    for (int i = 0; i < 10'300; ++i) taps.push_back(Json::Object{{"name", "tap"}, {"parameters", Json::Object{{"number", i}}}});
    const HttpRequest report{
        service.Address() + "/analytics/events", "POST", {{"Content-Type", "application/json"}}, Json(taps).ToText(), 100};
    ASSERT_EQ(StatusOf(report), 200);
    for (const int oldest : {200, 300, 300}) {  // every request removes some
        EXPECT_TRUE(Answers(service.Address()));
        const std::string kept = service.Operate("events");
        EXPECT_EQ(std::ranges::count(kept, '\n'), 10'300 - oldest);
        EXPECT_THAT(kept.substr(0, kept.find('\n')), testing::HasSubstr("\"number\":" + std::to_string(oldest) + "}"));
    }
}

TEST_F(ServiceUnderAttackTest, ServiceAnswersWithoutWritableStateFolder) {
    Files::Write(folder / "file", "");
    const LocalServiceProcess homeless(Paths::LocalService(), folder / "file/service");
    EXPECT_TRUE(Answers(homeless.Address()));
}
