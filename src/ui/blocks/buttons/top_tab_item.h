// The cells of the strips: tabs with a title, and icons with a name.
#pragma once
#include <optional>

#include "engine/text/label.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/core/item_icons.h"

namespace game {

class TipPoint;

struct TopTabItem_Data : IconBaseItem_Data {
  Ptr<Sprite> icon;             // moved into the tab
  Ptr<UIDovPlayer> iconPlayer;  // used if there is no `icon`
  bool isNoIcon = false;        // whether to show no picture, not even the flower
  int offsetX = 0;              // moves the picture sideways
  float scale = 1;
  int width = -1;  // -1: that of the template
};

class TopTabItem : public IconBaseItem {
 public:
  static constexpr int icon_InitX = 38;  // x of the picture

  static Node* getTopTabPrefab(IconTable* table);  // returns the template; also sets the strip's padding
  static Node* setTopTabWidth(Node* obj, int width);

  void setTitle(const std::string& str) { label->setText(str); }
  void setNoIcon();
  void setOffsetX(int offx) { offsetX = offx; }
  void setIcon(Sprite* picture);
  void setPlayerIcon(UIDovPlayer* picture);
  void setWidth(int width);
  void showTip(int num);
  void setUpgradeTip(bool iscouldUpgrade) { obj_upgradeTip->setActive(iscouldUpgrade); }
  void setIconName(const std::string& str);  // for scripts
  Node* getIcon() const;                     // for scripts

  void initWidget() override;
  void initItem(const Ref<IconBaseItem_Data>& data) override;
  void setItemChange(bool isSelected) override;
  void onEvent_Press(Node* pressed, bool down);

  Ptr<Sprite> obj_TabSelect;
  Ptr<Sprite> obj_UnTabSelect;
  Ptr<Label> label;
  Ptr<Sprite> flowerSprite;  // shown if there is no other picture
  Ptr<TipPoint> tipPoint;
  Ptr<Node> obj_upgradeTip;
  Colour chosenColour, otherColour;  // of the title, if the tab is selected or not
  Ref<TopTabItem_Data> temp;
  Ptr<Sprite> icon;
  Ptr<UIDovPlayer> iconPlayer;
  int offsetX = 0;

 private:
  void moveIn(Node* picture);
  void fitWidth(int width);
  std::optional<Vec2> firstPlaces_;  // x of the flower and of the title in the template
};

struct TopIconItem_Data : IconBaseItem_Data {
  Ptr<Sprite> icon;
  std::optional<UIUntils::PlayerInfo> playerInfo;  // a frame of an animation file
};

class TopIconItem : public IconBaseItem {
 public:
  void setTipFlag(int count);
  void setItemName(const std::string& str) { label_Name->setText(str); }
  void setSpriteIcon(Sprite* icon);
  void setUIDovPlayer(const std::string& aniName, int actionId, int frameId);

  void initWidget() override;
  void initItem(const Ref<IconBaseItem_Data>& data) override;
  void setItemChange(bool isSelected) override;
  void onEvent_Press(Node* pressed, bool down);

  Ptr<TipPoint> tipPoint;
  Ptr<Label> label_Name;
  Ptr<Node> obj_Selected;
  Ptr<Node> obj_UnSelected;
  Ptr<UIDovPlayer> player;
};

}  // namespace game
