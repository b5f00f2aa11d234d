// The bars along the top of full screens: back button, title, and what the player has.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

struct UserBean;

// What they share. The counters follow the player by themselves.
class TitleBar : public Component {
 public:
  virtual void setBehaviour(Component* screen, const std::string& title, callbackInt close);
  void refresh();  // the counters, now

  // The back key does what the arrow of the bar on this screen does; false if there is none.
  static bool takeBackKey(const Node& screen);

  void onFrame() override;

  Ptr<Component> parentMono;  // the screen
  Ptr<Label> label_Title;
  Ptr<Label> label_Heart;  // the third counter, whatever it counts
  Ptr<Label> label_coins, label_crystal;
  Ptr<Node> clostObj;    // the back button
  callbackInt closeInt;  // gets 1 from it
  int delay = 0;

 protected:
  explicit TitleBar(int refreshBound) : refreshBound_(refreshBound) {}
  void bindParts();
  void explain(const char* icon, int type, int id = 0);  // below "TopItem": a bubble while it is held
  virtual void writeOwnCounters(UserBean& user) = 0;
  virtual void openShop();
  virtual void goBack();

 private:
  int refreshBound_ = 0;  // frames between two looks, less 2
};

// The common one. Its third counter is friendship.
class TopTitle : public TitleBar {
 public:
  // Each puts a bar on the screen's node. Without `closeInt` the back button closes the screen.
  static Node* addTopTitle(Component* screen, const std::string& title, callbackInt closeInt = {});
  static Node* addTopTitleNoBG(Component* screen, const std::string& title, callbackInt closeInt = {});
  static Node* addTopCurrency(Component* screen);
  static Node* addTopShop(Component* screen, const std::string& title, callbackInt closeInt = {});
  static Node* addTopRecurit(Component* screen, const std::string& title, callbackInt closeInt = {});
  static void close(Component* screen);

  TopTitle() : TitleBar(29) {}
  void onCreate() override;
  void onStart() override;

  Ptr<Node> titleBackObject;
  Ptr<Node> shopTitle;  // instead of the title, in the shop
  Ptr<Sprite> obj_barBG;
  Ptr<Node> obj_Heart, obj_Card;
  Ptr<Label> label_Card;  // recruiting tickets

 private:
  void findParts();
  void writeOwnCounters(UserBean& user) override;
  void goBack() override;
};

// The two that a screen's own template includes. Without `closeInt` their back button does nothing.
class IncludedTitleBar : public TitleBar {
 public:
  void onStart() override { refresh(); }

  Ptr<Node> titlenode, heartnode;
  Ptr<Widget> tiaodi;  // "the bar's ground", behind the counters

 protected:
  IncludedTitleBar() : TitleBar(9) {}
  void bindAndAdapt(int thirdCounter);
  void openShop() override;
};

// "Unit/TopTitle1", in a girl's room. It counts guides to dates, and leads to the rooms of her namesakes.
class TopTitle1 : public IncludedTitleBar {
 public:
  void setBehaviour(Component* screen, const std::string& title, callbackInt close) override;
  void onEvent_qie(Node*);
  void onCreate() override;
  void onFrame() override;

  Ptr<Node> qiehuanbut;  // "switch"

 private:
  bool leadsToNamesakes_ = false;  // if she has any
  void writeOwnCounters(UserBean& user) override;
};

// "Unit/TopTitle2", over the stages of fights. It counts their two kinds of tickets.
class TopTitle2 : public IncludedTitleBar {
 public:
  void setBehaviour(Component* screen, const std::string& title, callbackInt close) override;
  void onCreate() override;
  void onStart() override;

  Ptr<Label> label_saodang;  // "sweeping"

 private:
  void writeOwnCounters(UserBean& user) override;
};

}  // namespace game
