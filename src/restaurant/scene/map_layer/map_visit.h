// What a visitor can do in a restaurant: help its owner, feed the fish box, and send a girl to part-time work at a
// take-out counter. The bodies are in `community/visits/`.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

class JiaJu;
class MapLayer;
class People;
struct PomAdjustHelp;
struct PomWork;
struct StaffBean;

class MapVisit : public Part {
 public:
  explicit MapVisit(MapLayer& map) : map(map) {}

  // ---- map_visiting.cpp: after the player has helped once, the rest of the help is given without further taps
  void addshejiaoaction(Ptr<People> staff, Ptr<JiaJu> stove, int count);  // notes help for a girl or at a stove
  static bool canhelp(const List<Ref<PomAdjustHelp>>& adjustHelpList, int ownId, int ownerId, int64_t squid);
  void askForHeat();        // these two are called in every frame
  void autoshouinother();   // shou, "collecting"
  bool autoshouqu = false;  // the rest of the help is being given

  // ---- map_feeding.cpp
  void fishboxfish();
  void zhenfish();  // zhen, "truly": without questions

  // ---- map_part_time.cpp: dagong, "part-time work"; quxiao: cancels it
  static List<Ref<StaffBean>> getStaffListNoDaGong();
  void dagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff);
  void quxiaodagong(Ptr<JiaJu> counter);
  void setwaimaipao(bool show);
  void resetdagongpao();                                // shows at each counter who works there; at home, too
  void bierenjiadagongreset(const Ref<PomWork>& work);  // bierenjia, "another's home": at another player's

 private:
  bool onPressInOtherAuto();  // gives one more piece of help; returns false if there is none left
  void zhenfish0();
  void qudagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff);

  MapLayer& map;
  int autodiandelay = 0;
};

}  // namespace game
