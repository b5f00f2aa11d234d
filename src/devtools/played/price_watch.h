// Checks a rule in each played script: no tap costs more coins or crystals than the player could read on the button,
// around it or in the question. Otherwise a warning is logged, which makes the script fail.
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
    int64_t price;  // the highest number that was shown
  };
  struct Money {
    int player = 0;
    int64_t coins = 0, crystals = 0;
  };
  void readPrice(int request, const std::string& kind);
  void comparePayment(const Response& reply);
  static Money moneyNow();

  std::map<int, Offer> offers_;            // by the number of the request that a tap has caused
  std::set<std::string> withoutQuestion_;  // classes of requests for which the player has switched off the question
  Money money_;
};

}  // namespace game
