/*
 * Game numbers come from a Mersenne Twister that starts with a random seed until Seed replaces it,
 * while bytes for secrets come from OpenSSL, which no seed influences.
 */
#include "runtime/base/Random.h"

#include <openssl/rand.h>

#include <random>

#include "runtime/base/Error.h"
#include "runtime/base/Run.h"
#include "runtime/base/Text.h"

namespace {
struct Source {
    std::mt19937_64 engine{std::random_device()()};
};
PerRun<Source> source;
}

void Random::Seed(std::uint64_t seed) { source->engine.seed(seed); }

std::int64_t Random::Below(std::int64_t from, std::int64_t to) {
    if (to <= from) return from;
    return std::uniform_int_distribution<std::int64_t>(from, to - 1)(source->engine);
}

float Random::Range(float from, float to) {
    // Below draws a whole step from 0 to 2^24, so both ends can come up: for Range(0.0f, 10.0f),
    // step 2^23 gives 5.
    constexpr double steps = double(1 << 24);
    return float(from + (double(to) - from) * (double(Below(0, (1 << 24) + 1)) / steps));
}

std::vector<std::uint8_t> Random::SecureBytes(std::size_t count) {
    std::vector<std::uint8_t> bytes(count);
    if (RAND_bytes(bytes.data(), int(count)) != 1) throw GameError("no secure random bytes");
    return bytes;
}

std::string Random::Secret(std::size_t bytes) { return ToHex(SecureBytes(bytes)); }
