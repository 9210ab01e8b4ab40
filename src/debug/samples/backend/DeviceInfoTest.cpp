/*
 * Writes one log line for each property of the device on the first frame, as its name and value,
 * and does nothing afterwards.
 */
#include "debug/samples/backend/DeviceInfoTest.h"

#include "runtime/base/Device.h"

REGISTER(DeviceInfoTest)

void DeviceInfoTest::OnFirstFrame() {
    LogInfo("deviceName: " + Device::Name());
    LogInfo("deviceModel: " + Device::Model());
    LogInfo("deviceType: " + Device::Type());
    LogInfo("deviceUniqueIdentifier: " + Device::Id());
    LogInfo("operatingSystem: " + Device::OperatingSystem());
    LogInfo("operatingSystemFamily: " + Device::OperatingSystemFamily());
    LogInfo("processorType: " + Device::Processor());
    LogInfo("processorCount: " + std::to_string(Device::ProcessorCount()));
    // The value is in megabytes and is logged without its unit.
    LogInfo("systemMemorySize: " + std::to_string(Device::MemoryMegabytes()));
}
