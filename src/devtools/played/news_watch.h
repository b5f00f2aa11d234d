// Checks a rule in each played script: the screen shows all crystals, girls, recipes, items and furniture that the
// player gets, by name or by picture. This must happen before the player has been at home and idle for twenty seconds.
// Otherwise a warning is logged, which makes the script fail.
#pragma once
#include <map>
#include <set>

#include "engine/scene/node.h"

namespace game {

struct Response;

class NewsWatch : public Component {
 public:
  void onCreate() override;
  void onFrame() override;

 private:
  using Thing = std::pair<int, int>;  // type and id
  using Goods = std::map<Thing, int64_t>;
  using Icon = std::tuple<const void*, int, int>;  // file, action, frame
  struct Sights {
    std::string words;
    std::set<Icon> icons;
    bool name(const Thing& thing) const;
  };
  struct News {
    std::string reply;
    int64_t count;
    int idleFrames = 0;  // with the player at home and idle, since then
  };
  static Goods goods();
  static Sights look();
  static void lookAt(const Node* node, Sights& seen);
  void noteTap(int request, const std::string& kind);
  void countGoods() { before_ = goods(); }
  void compareGoods(const Response& reply);

  std::map<int, Sights> seen_;      // what the screen showed at a tap, by the number of the request that the tap caused
  std::set<int> requestsOfScript_;  // requests of the script itself, which no tap caused; their gains needn't be shown
  Goods before_;
  std::map<Thing, News> unannounced_;
};

}  // namespace game
