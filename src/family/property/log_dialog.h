// A dialog with a log of who gave or got what: the bank and the wish pool.
#pragma once
#include "family/family_parts.h"
#include "family/property/property_requests.h"

namespace game {

class FamilyLogDialog : public DialogBehaviour {
 public:
  Ptr<Label> jilulabel;  // jilu: record. It lies in a scroll view

 protected:
  FamilyNetSender::callbackLog logWriter();  // for the request; it leaves the log at its end
  virtual std::string deedIn(const PomFamilyLog& entry, int index) const = 0;
  static std::string amountOf(const std::string& reward);  // "金币*200"
};

}  // namespace game
