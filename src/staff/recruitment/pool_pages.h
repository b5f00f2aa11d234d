// The pages of the recruitment screen, one for each pool.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "model/rules/draw_kind.h"

namespace game {

// Base of all pages: a picture, a dialog with the odds, a checkbox that skips the show, and buttons for one draw and
// for ten.
class PoolPage : public Component {
 public:
  void onEvent_WenhaoEvent(Node*);  // wenhao: question mark

  void onCreate() override;
  void onDestroy() override;

  std::string bgPath;
  Ptr<Toggle> checkbox;
  Ptr<Node> but_1Time, but_10Times;
  Ptr<Label> label_1TimePrice, label_10TimesPrice, label_Desc;

 protected:
  PoolPage(int typeOfOne, const std::string& picture, bool* skipsShow);

  enum class Payment { free, coins, crystals, tickets };
  struct Offer {
    DrawKind kind;
    Payment payment;
    int price = 0;
    std::string event;              // analytics event that counts the draws ...
    std::string eventOfPrice = "";  // ... and the one for the crystals spent
  };
  // Checks whether the player can draw, asks for confirmation and sends the request.
  void draw(const Offer& offer);
  Node* bindButton(const char* path, std::function<void(Node*)> handler);
  void showListPrices();

  const DrawKind one_, ten_;

 private:
  void showPicture();
  void fitTablet(Node& picture);
  static bool canAffordOrExplain(const Offer& offer);
  static void send(const Offer& offer);

  bool* skipsShow_ = nullptr;
};

class StaffRecruit_Coins : public PoolPage {
 public:
  static inline bool checkboxcheck = false;

  StaffRecruit_Coins() : PoolPage(DrawKind::COINS_1, "bg_recuritCoins.jpg", &checkboxcheck) {}

  void onEvent_but_CoinsFree(Node*);
  void onEvent_but_Coins1Times(Node*);
  void onEvent_but_Coins10Times(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ptr<Node> obj_Free, but_Free, obj_1Time, obj_BarFree;
  Ptr<Label> freeDesc, label_FreeTime;
  int delay = 0;  // frames since the last refresh

 private:
  void drawForCoins(DrawKind kind);
  void refresh();
};

// A pool that costs crystals and guarantees a rare girl at every tenth draw.
class CrystalPoolPage : public PoolPage {
 public:
  void onEvent_but_Crystal1Times(Node*) { draw(offerForCrystals(one_)); }
  void onEvent_but_Crystal10Times(Node*) { draw(offerForCrystals(ten_)); }

  void onCreate() override;
  void onFrame() override { showGuarantee(); }

  Ptr<Node> obj_1Crystal, obj_10Times;
  Ptr<Label> label_oneProcent;  // says in how many draws the rare girl is guaranteed
  Ptr<Sprite> sprite_oneProcent;

 protected:
  using PoolPage::PoolPage;
  void showGuarantee();

 private:
  static Offer offerForCrystals(DrawKind kind);
};

class StaffRecruit_CrystalPanel : public CrystalPoolPage {
 public:
  static constexpr int need1PCount = 1, need10PCount = 10;  // tickets needed for one draw and for ten; P: ticket
  static inline bool checkboxcheck = false;

  StaffRecruit_CrystalPanel() : CrystalPoolPage(DrawKind::CRYSTALS_1, "bg_recuritCrystal.jpg", &checkboxcheck) {}

  void onEvent_but_Free(Node*);
  void onEvent_but_1PRecurit(Node*);
  void onEvent_but_10PRecurit(Node*);

  void onCreate() override;
  void onStart() override { showListPrices(); }
  void onFrame() override;

  Ptr<Node> obj_PRecurit, but_P1Time, obj_10PRecurit, but_P10Time, obj_Free, but_Free;
  Ptr<Label> label_FreeTime;

 private:
  void showWaysToPay();
};

// A pool that is open only for some time, perhaps at a discount.
class EventPoolPage : public CrystalPoolPage {
 public:
  void onFrame() override;

 protected:
  using CrystalPoolPage::CrystalPoolPage;
  static bool isPoolOpen(int typeOfOne);
};

class StaffRecruit_ActivePanel : public EventPoolPage {
 public:
  static inline bool checkboxcheck = false;
  static bool isOpening() { return isPoolOpen(DrawKind::EVENT_1); }
  static bool isInActivityTime(const std::string& startTime, const std::string& endTime);

  StaffRecruit_ActivePanel() : EventPoolPage(DrawKind::EVENT_1, pictureOfFortnight(), &checkboxcheck) {}

 private:
  // The picture with the girl whose turn it is in this fortnight.
  static std::string pictureOfFortnight();
};

class StaffRecruit_ActivePanel2 : public EventPoolPage {
 public:
  static inline bool checkboxcheck = false;
  static bool isOpening() { return isPoolOpen(DrawKind::EVENT2_1); }

  StaffRecruit_ActivePanel2() : EventPoolPage(DrawKind::EVENT2_1, "bg_recuritActivity2.jpg", &checkboxcheck) {}
};

}  // namespace game
