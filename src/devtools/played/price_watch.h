// Checks a rule in each played script: no tap costs more coins or crystals than the player could read on the button,
// around it or in the question, and no more items than the question names, as in "Vouchersx3". If the question names no
// price, the player must have read it before the tap that opened the question. Otherwise a warning is logged, which
// makes the script fail.
#pragma once
#include <map>
#include <set>

#include "engine/scene/node.h"

namespace game {

struct Response;

class PriceWatch : public Component {
 public:
  void onCreate() override;

 private:
  struct Offer {
    std::string kind, button;
    std::string question;           // empty if the player wasn't asked
    int64_t price;                  // the highest number that was shown
    std::set<int64_t> otherPrices;  // that the player could read elsewhere on the screen before the question
  };
  struct Possessions {
    int player = 0;
    int64_t coins = 0, crystals = 0;
    std::map<std::string, int64_t> items;  // by name
  };
  void noteTap(const Node& button);
  void readPrice(int request, const std::string& kind);
  void comparePayment(const Response& reply);
  void countPossessions() { before_ = possessionsNow(); }
  static Possessions possessionsNow();

  int64_t priceAtTap_ = 0;                 // around the last button that wasn't an answer to a question
  std::set<int64_t> numbersAtTap_;         // on the whole screen at that tap
  std::map<int, Offer> offers_;            // by the number of the request that a tap has caused
  std::set<std::string> withoutQuestion_;  // classes of requests for which the player has switched off the question
  Possessions before_;                     // just before the current reply changes them
};

}  // namespace game
