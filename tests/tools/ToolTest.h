// Fixture that runs a build tool on content written by the test.
#pragma once

#include <gmock/gmock.h>
#include <unistd.h>
#include <fstream>

#include "runtime/base/Standard.h"

class ToolTest : public testing::Test {
protected:
    ToolTest() : folder(std::filesystem::temp_directory_path() / ("tool-test-" + std::to_string(getpid()))) {
        std::filesystem::create_directories(folder);
    }
    ~ToolTest() override { std::filesystem::remove_all(folder); }

    void Write(const std::string& name, const std::string& text) {
        std::filesystem::create_directories((folder / name).parent_path());
        std::ofstream(folder / name) << text;
    }

    // Runs the tool in the test's folder. Returns its error output, which is empty if it succeeded.
    std::string Run(const std::string& tool, const std::string& arguments) {
        const std::string command = "cd " + folder.string() + " && " + tool + " " + arguments + " 2> complaints";
        const int result = std::system(command.c_str());
        std::ifstream file(folder / "complaints");
        const std::string complaints((std::istreambuf_iterator<char>(file)), {});
        EXPECT_EQ(result == 0, complaints.empty()) << complaints;
        return complaints;
    }

    std::filesystem::path folder;
};
