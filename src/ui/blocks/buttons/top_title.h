// The bar along the top of full screens: back button, title, and what the player has.
#pragma once
#include "api/callback.h"
#include "engine/text/label.h"

namespace game {

class TopTitle : public Component {
 public:
  // Each puts a bar on the screen's node. Without `closeInt` the back button closes the screen.
  static Node* addTopTitle(Component* screen, const std::string& title, callbackInt closeInt = {});
  static Node* addTopTitleNoBG(Component* screen, const std::string& title, callbackInt closeInt = {});
  static Node* addTopCurrency(Component* screen);
  static Node* addTopShop(Component* screen, const std::string& title, callbackInt closeInt = {});
  static Node* addTopRecurit(Component* screen, const std::string& title, callbackInt closeInt = {});

  void setBehaviour(Component* parentMono, const std::string& title, callbackInt closeInt);
  static void close(Component* parentMono);

  void onCreate() override;
  void onFrame() override;

  Ptr<Component> parentMono;
  Ptr<Node> titleBackObject;
  Ptr<Label> label_Title;
  Ptr<Node> shopTitle;  // instead of the title, in the shop
  Ptr<Widget> obj_barBG;
  Ptr<Node> obj_Heart, obj_Card;
  Ptr<Label> label_Heart, label_coins, label_crystal, label_Card;
  Ptr<Node> clostObj;
  callbackInt closeInt;
  int delay = 0;

 private:
  static TopTitle* addBar(Component* screen);
  void writeCounters();
  void onEvent_Back(Node* clicked);
};

}  // namespace game
