#include "text/ctu_tools.h"

#include "wire/java_reader.h"

namespace game {

void CTUTools::tofan(Node*) {}
std::string CTUTools::jiantofan(std::string temp) { return temp; }
std::string CTUTools::imgnametofan(std::string name) { return name; }

static const bool streamsConvert = (JavaReader::convertText = CTUTools::jiantofan, true);

}  // namespace game
