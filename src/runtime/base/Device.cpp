#include "runtime/base/Device.h"

#include <sys/utsname.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "runtime/base/Digest.h"
#include "runtime/base/Run.h"
#include "runtime/base/Text.h"

namespace {

std::string FirstLine(const std::filesystem::path& file) {
    std::string line;
    std::getline(std::ifstream(file), line);
    return std::string(Trim(line));
}

// Returns the value after "name : value" or "name=value" in a system file such as /proc/cpuinfo.
std::string ValueIn(const std::filesystem::path& file, std::string_view name, char separator) {
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);)
        if (const auto end = line.find(separator); line.starts_with(name) && end != std::string::npos)
            return std::string(Trim(std::string_view(line).substr(end + 1)));
    return "";
}

PerRun<Device::Screen> screen;

}  // namespace

std::string Device::Id() {
    return Sha256Hex("mirel-island " + FirstLine("/etc/machine-id") + " " + std::to_string(getuid())).substr(0, 32);
}

std::string Device::Name() {
    std::array<char, 256> name{};
    return gethostname(name.data(), name.size() - 1) == 0 ? name.data() : "";
}

std::string Device::Model() { return FirstLine("/sys/class/dmi/id/product_name"); }

std::string Device::OperatingSystem() {
    utsname system{};
    uname(&system);
    return std::string(system.sysname) + " " + system.release + " " + system.machine;
}

std::string Device::Processor() { return ValueIn("/proc/cpuinfo", "model name", ':'); }
int Device::ProcessorCount() { return int(std::thread::hardware_concurrency()); }
int Device::MemoryMegabytes() { return int(sysconf(_SC_PHYS_PAGES) * (sysconf(_SC_PAGESIZE) / 1024) / 1024); }

std::optional<float> Device::BatteryLevel() {
    std::error_code missing;
    for (const auto& supply : std::filesystem::directory_iterator("/sys/class/power_supply", missing)) {
        if (FirstLine(supply.path() / "type") != "Battery") continue;
        if (const auto percent = ParseInt(FirstLine(supply.path() / "capacity"))) return float(*percent) / 100;
    }
    return {};
}

Device::Screen& Device::CurrentScreen() { return *screen; }
