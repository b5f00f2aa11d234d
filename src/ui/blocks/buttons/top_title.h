// The bars along the top of full screens: back button, title, and counters of what the player has.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

struct UserBean;

// Base of all bars. The counters update themselves.
class TitleBar : public Component {
 public:
  virtual void setBehaviour(Component* screen, const std::string& title, callbackInt close);
  void refresh();  // updates the counters now

  // Does the same as a tap on the back button of this screen's bar. Returns false if there is none.
  static bool handleBackKey(const Node& screen);

  void onFrame() override;

  Ptr<Component> parentMono;  // the screen to which the bar belongs
  Ptr<Label> label_Title;
  Ptr<Label> label_Heart;  // the third counter; what it counts depends on the bar
  Ptr<Label> label_coins, label_crystal;
  Ptr<Node> clostObj;    // the back button
  callbackInt closeInt;  // called with 1 by the back button
  int delay = 0;

 protected:
  explicit TitleBar(int refreshBound) : refreshBound_(refreshBound) {}
  void bindParts();
  void explain(const char* icon, int type, int id = 0);  // shows a bubble while this child of "TopItem" is held down
  virtual void writeOwnCounters(UserBean& user) = 0;
  virtual void openShop();
  virtual void goBack();

 private:
  int refreshBound_ = 0;  // frames between two updates, minus 2
};

// The common bar. Its third counter shows friendship.
class TopTitle : public TitleBar {
 public:
  // These add a bar to the screen's node. Without `closeInt` the back button closes the screen.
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
  Ptr<Node> shopTitle;  // shown instead of the title in the shop
  Ptr<Sprite> obj_barBG;
  Ptr<Node> obj_Heart, obj_Card;
  Ptr<Label> label_Card;  // recruiting tickets

 private:
  void findParts();
  void writeOwnCounters(UserBean& user) override;
  void goBack() override;
};

// Base of the two bars that templates of screens include. Without `closeInt` their back button does nothing.
class IncludedTitleBar : public TitleBar {
 public:
  void onStart() override { refresh(); }

  Ptr<Node> titlenode, heartnode;
  Ptr<Widget> tiaodi;  // "background of the bar", behind the counters

 protected:
  IncludedTitleBar() : TitleBar(9) {}
  void bindAndAdapt(int thirdCounter);
  void openShop() override;
};

// "Unit/TopTitle1", in a girl's room. It counts guides to dates, and leads to the rooms of the girl's namesakes.
class TopTitle1 : public IncludedTitleBar {
 public:
  void setBehaviour(Component* screen, const std::string& title, callbackInt close) override;
  void onEvent_qie(Node*);
  void onCreate() override;
  void onFrame() override;

  Ptr<Node> qiehuanbut;  // "switch"

 private:
  bool leadsToNamesakes_ = false;  // whether this page offers the rooms of namesakes, if there are any
  void writeOwnCounters(UserBean& user) override;
};

// "Unit/TopTitle2", on the screens for the stages of fights. It counts the two kinds of tickets for fights.
class TopTitle2 : public IncludedTitleBar {
 public:
  void setBehaviour(Component* screen, const std::string& title, callbackInt close) override;
  void onCreate() override;
  void onStart() override;

  Ptr<Label> label_saodang;  // "sweeping": counts one of the two kinds of tickets

 private:
  void writeOwnCounters(UserBean& user) override;
};

}  // namespace game
