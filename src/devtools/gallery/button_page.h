// Pages of the gallery: buttons and strips, the states of buttons, and title bars.
#pragma once
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/top_title.h"

namespace game {

class ButtonPage : public Component {
 public:
  Ptr<Node> captions, prices;
  Ptr<IconTable> tabs, icons;
  Ptr<IconGroup> pictures;
  Ptr<Label> chosen;  // names the tab or icon that was chosen last

  void tell(Node* clicked);

  void onStart() override;

 private:
  void addCaptions();
  void addPrices();
  void addTabs();
  void addIcons();
  callbackInt thenShowChoiceOf(const Ptr<IconTable>& strip);
};

// A yellow button in each state.
class StatePage : public Component {
 public:
  Ptr<Node> states;

  void onStart() override;
};

class TitlePage : public Component {
 public:
  Ptr<Node> screens;
  Ptr<TopTitle1> room;
  Ptr<TopTitle2> stages;

  void onStart() override;
};

// A placeholder for the screen that a title bar belongs to.
class GalleryScreen : public Component {};

}  // namespace game
