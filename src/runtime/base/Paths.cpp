/*
 * Appends fixed subpaths to SOURCE_FOLDER and BUILD_FOLDER, which must be string literals.
 */
#include "runtime/base/Paths.h"

std::filesystem::path Paths::Content() { return SOURCE_FOLDER "/content"; }
std::filesystem::path Paths::GeneratedContent() { return BUILD_FOLDER "/content"; }
std::filesystem::path Paths::LocalService() { return BUILD_FOLDER "/localservice/localservice"; }
