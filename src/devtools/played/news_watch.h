// A law: crystals, girls, recipes, items and furniture that he gets have been named on the screen, in words or by their
// pictures, before he has been home and idle for twenty seconds. Else the log warns, which fails the script.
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
    int idleFrames = 0;  // since then
  };
  static Goods goods();
  static Sights look();
  static void lookAt(const Node* node, Sights& seen);
  void noteTap(int request, const std::string& kind);
  void countGoods() { before_ = goods(); }
  void compareGoods(const Response& reply);

  std::map<int, Sights> seen_;  // as he tapped, by the request that the tap has set off
  std::set<int> ofScripts_;     // what no finger has asked, and nobody has to show
  Goods before_;
  std::map<Thing, News> unheard_;
};

}  // namespace game
