#include "runtime/base/PrivateFiles.h"

#include <openssl/evp.h>
#include <openssl/sha.h>

#include <fstream>

#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"

namespace {
constexpr std::string_view mark = "AES-256-GCM\n";  // start of every encrypted file, followed by the nonce, the tag and the text
constexpr std::size_t nonceSize = 12, tagSize = 16;

auto* BytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

// Does not use Device::Id, which is sent to services and stored as plain text.
std::array<unsigned char, SHA256_DIGEST_LENGTH> KeyOfThisMachine() {
    std::string machine;  // stays empty where the file is missing or unreadable, as in some containers
    std::getline(std::ifstream("/etc/machine-id"), machine);
    machine = "PrivateFiles " + machine;
    std::array<unsigned char, SHA256_DIGEST_LENGTH> key;
    SHA256(BytesOf(machine), machine.size(), key.data());
    return key;
}

// Encrypts or decrypts. Encrypting sets the tag; decrypting returns an empty text unless the key and the tag are right.
std::string Crypt(bool encrypts, std::string nonce, std::string& tag, std::string text) {
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int size = 0;
    EVP_CipherInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, KeyOfThisMachine().data(), BytesOf(nonce), encrypts);
    EVP_CipherUpdate(cipher.get(), BytesOf(text), &size, BytesOf(text), int(text.size()));
    if (!encrypts) EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, tagSize, tag.data());
    if (EVP_CipherFinal_ex(cipher.get(), BytesOf(text), &size) != 1) return "";
    if (encrypts) EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_GET_TAG, tagSize, tag.data());
    return text;
}
}

std::filesystem::path PrivateFiles::PathOf(std::string_view name) { return Files::DataFolder() / "private" / name; }

std::string PrivateFiles::Read(std::string_view name) try { return Files::Read(PathOf(name)).value_or(""); } catch (const std::exception&) {
    LogException("PrivateFiles");
    return "";
}

// The folder's permissions are set first, so that no other user can read the file while it is written. File systems
// without permissions report an error, which is ignored.
void PrivateFiles::Write(std::string_view name, std::string_view text) try {
    using std::filesystem::perms;
    const std::filesystem::path file = PathOf(name);
    std::error_code unknownHere;
    create_directories(file.parent_path());
    permissions(file.parent_path(), perms::owner_all, unknownHere);
    Files::Write(file, text);
    permissions(file, perms::owner_read | perms::owner_write, unknownHere);
} catch (const std::exception&) {
    LogException("PrivateFiles");
}

void PrivateFiles::Remove(std::string_view name) try { std::filesystem::remove(PathOf(name)); } catch (const std::exception&) {
    LogException("PrivateFiles");
}

std::string PrivateFiles::ReadEncrypted(std::string_view name) {
    const std::string file = Read(name);
    if (!file.starts_with(mark)) {
        if (!file.empty()) WriteEncrypted(name, file);
        return file;
    }
    constexpr std::size_t tagStart = mark.size() + nonceSize, textStart = tagStart + tagSize;
    if (file.size() < textStart) return "";
    std::string tag = file.substr(tagStart, tagSize);
    return Crypt(false, file.substr(mark.size(), nonceSize), tag, file.substr(textStart));
}

void PrivateFiles::WriteEncrypted(std::string_view name, std::string text) {
    const auto random = Random::SecureBytes(nonceSize);
    const std::string nonce(random.begin(), random.end());
    std::string tag(tagSize, '\0');
    text = Crypt(true, nonce, tag, std::move(text));
    Write(name, std::string(mark) + nonce + tag + text);
}
