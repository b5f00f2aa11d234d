#include "app/jni_revicer.h"

#include <map>

#include "api/shop.h"
#include "engine/host/host_app.h"

namespace game {

void JniRevicer::listen() {
  HostApp::receiver = [](const std::string& message, const std::string& text) {
    static const std::map<std::string, void (*)(const std::string&)> hearers = {
        {"revice_lookadbegin", revice_lookadbegin},
        {"revice_lookadend", revice_lookadend},
    };
    if (const auto hearer = hearers.find(message); hearer != hearers.end()) hearer->second(text);
  };
}

void JniRevicer::revice_lookadbegin(const std::string&) { NetSender::sendLookAD({}); }
void JniRevicer::revice_lookadend(const std::string&) { NetSender::sendLookADReward({}); }

}  // namespace game
