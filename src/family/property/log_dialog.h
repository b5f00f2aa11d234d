// A dialog with a log of who gave or got what. The bank and the wish pool are built on it.
#pragma once
#include "family/family_parts.h"
#include "family/property/property_requests.h"

namespace game {

class FamilyLogDialog : public DialogBehaviour {
 public:
  Ptr<Label> jilulabel;  // the text of the log ("jilu"), inside a scroll view

 protected:
  FamilyNetSender::callbackLog thenShowLog();  // the request's callback: shows the log and scrolls to its end
  virtual std::string actionText(const PomFamilyLog& entry, int index) const = 0;
  static std::string amountOf(const std::string& reward);  // "金币*200"
};

}  // namespace game
