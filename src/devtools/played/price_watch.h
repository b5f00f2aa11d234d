// A law: no tap costs more coins or crystals than he has read, on its button, around it or in the question. Else the
// log warns, which fails the script.
#pragma once
#include <map>
#include <set>

#include "engine/scene/node.h"

namespace game {

struct Response;

class PriceWatch : public Component {
 public:
  void onCreate() override;
  void onFrame() override;

 private:
  struct Offer {
    std::string kind, button;
    int64_t price;  // the highest number that stood there
  };
  struct Purse {
    int player = 0;
    int64_t coins = 0, crystals = 0;
  };
  void readPrice(int request, const std::string& kind);
  void comparePayment(const Response& reply);
  static Purse purse();

  std::map<int, Offer> offers_;    // by the request that a tap has set off
  std::set<std::string> unasked_;  // kinds of which he wants to be asked no more
  Purse purse_;
};

}  // namespace game
