#include "text/ctu_tools.h"

#include "engine/values/texts.h"
#include "wire/java_reader.h"

namespace game {

void CTUTools::tofan(Node*) {}
std::string CTUTools::jiantofan(std::string temp) { return temp; }
std::string CTUTools::imgnametofan(std::string name) { return name; }
std::string CTUTools::tojianti(std::string str) { return str; }

bool CTUTools::ContainChinese(const std::string& input) {
  for (size_t at = 0; at < input.size();)
    if (const char32_t character = nextCharacter(input, at); character >= U'一' && character <= U'龻') return true;
  return false;
}

static bool convertTextsOfStreams() {
  JavaReader::convertText = CTUTools::jiantofan;
  return true;
}
static const bool streamsConvert = convertTextsOfStreams();

}  // namespace game
