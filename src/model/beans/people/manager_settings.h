// How the restaurant's manager looks.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct DressDefBean;
struct GameData;
struct StorageCostume;

// What the manager looks like and wears. -1 means that nothing is worn there.
struct ManagerSettings : PomBaseBean {
  bool inited = false;
  int hair = 0;
  int color = 0;  // colour of the hair
  int face = 0;
  int dress = -1;
  int facewear = -1;
  int headwear = -1;

  // Reads the looks from a text such as "ha=1;c=0;f=2;d=-1;fw=-1;hw=-1". Skips whatever can't be read.
  void parse(const std::string& managerStr);
  std::string getSettingStr() const;

  int getClothesAnim() const;  // id of the skin that shows the clothes; -1 if nothing is worn
  int getHeadwearAnim() const;
  int getFacewearAnim() const;
  int getHairColor() const { return 0; }             // for scripts
  bool isUsing(const Ref<DressDefBean>& row) const;  // for scripts
  void changeAvatar(int type, int id);               // for scripts

  // The manager has no wardrobe. So nothing is owned, and `addAvatar` returns a new piece that isn't stored.
  bool isOwned(const Ref<GameData>& gameData, int type, int id) const { return false; }
  Ref<StorageCostume> addAvatar(const Ref<GameData>& gameData, int type, int id, int64_t uid) const;
};

}  // namespace game
