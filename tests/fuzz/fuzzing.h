// What all fuzz targets share. Whatever the bytes, a decoder must not crash, run endlessly or leak memory. It may
// refuse them by throwing.
#pragma once
#include <filesystem>
#include <map>
#include <string_view>

#include "engine/core/core.h"
#include "engine/host/files.h"

namespace game {

// Each target defines these two functions.
void decode(std::string_view bytes);
std::map<std::string, std::string> samples();  // valid inputs to start from, by any name

// For samples(): reads the files with this ending in a folder of the built content.
inline std::map<std::string, std::string> filesIn(const std::string& folder, const std::string& ending) {
  std::map<std::string, std::string> files;
  for (const auto& file : std::filesystem::directory_iterator(std::getenv("CONTENT") + ("/" + folder)))
    if (file.path().extension() == ending) files[file.path().stem()] = *Files::read(file.path());
  return files;
}

}  // namespace game

extern "C" int LLVMFuzzerInitialize(int*, char***) {
  if (const char* folder = std::getenv("SAMPLES"))
    for (const auto& [name, bytes] : game::samples()) game::Files::write(folder + ("/" + name), bytes);
  return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  try {
    game::decode({reinterpret_cast<const char*>(data), size});
  } catch (const std::exception&) {
  }
  game::freeUnusedRecords();
  return 0;
}
