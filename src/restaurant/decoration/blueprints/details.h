// The dialog about one blueprint: its picture, the furniture that it needs, and what the player lacks. Here a blueprint
// is uploaded, rated, collected, bought and applied.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/touch/buttons.h"
#include "model/beans/belongings/blueprint.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/small_widgets.h"

namespace game {

struct FurnitureDefBean;

// All pieces of one design in a layout.
struct FurnitureKind : Record {
  FurnitureKind(int type, int id, int bluePrintType);
  bool isThisKind(const Ref<PomSimpleFurniture>& furn) const { return furn->type == type && furn->id == id; }
  void addNeedSum() { ++needSum; }

  int type = 0, id = 0, bluePrintType = 0;
  int needSum = 1;
  Ref<FurnitureDefBean> def;      // null for a design that this version of the game doesn't know
  bool isThemeFurniture = false;  // the player has to win the first one, so it shows no price
  int currencyType = 0, price = 0;
  bool isUnlocked = false;  // the player's level is high enough for the piece; always true for pieces of a theme
};

struct BlueDetailsItem_Data : GridItem_Data {
  Ref<FurnitureKind> furniture;
};

class BlueDetailsItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override { refreshInfo(); }
  void showWayTo();  // labels the button: to win the piece, to buy it, or the level that unlocks it
  void refreshInfo();

  const FurnitureKind& kind() const { return *temp->furniture; }
  // Counts anew how many of these pieces the player could use on the blueprint's floor.
  int countOwned() const;
  bool isReadyFix() const { return countOwned() >= kind().needSum; }
  int getNeedCount() const { return std::max(kind().needSum - haveSum, 0); }
  int remainTotleCoinsPrice() const;
  int remainTotleCrystalPrice() const;

  void onEvent_clickBuy(Node*);

  Ptr<UIDovPlayer> player;
  Ptr<Label> label_Count, label_Had;
  Ptr<PellixButton> but_Buy;
  Ref<BlueDetailsItem_Data> temp;
  int haveSum = 0;
};

class BluePrintDetailsDialog : public DialogBehaviour {
 public:
  // A layout of which the player has just taken a picture; one from the browser.
  static constexpr int TYPE_UPLOAD = 1, TYPE_SEE = 2;

  void setBluePrint(const Ref<PomBlueprint>& bluePrint, int showType, const Array<byte>& imagebytes);
  void uiUpdate() override;
  bool lacksThemePiece() const;  // a piece of a theme is missing, which can't be bought
  bool couldFix();               // whether the player has all pieces; also sets `isHaveLockFurn`
  void closeDialog(Node* obj) override;

  void onEvent_Finish(Node*);  // applies the blueprint, or else buys what is missing
  void onEvent_ClickUpload(Node*);
  void onEvent_ClickCenter(Node*);  // gives up the upload, after a question
  void onEvent_Like(Node*);
  void onEvent_Hate(Node*);
  void on_Switch_Collect(Node*, bool state);
  void onEvent_Delete(Node*);
  void onEvent_Author(Node*);

  void onCreate() override;

  int showType = TYPE_SEE;
  Ref<PomBlueprint> bluePrint;
  Array<byte> imagebytes;
  bool isHaveLockFurn = false;  // a piece is missing that the player can't buy yet

  // ---- the left side
  Ptr<Picture> tex_Thumb;
  Ptr<Label> label_Author, label_Time, label_Zone, label_Like;
  Ptr<Node> obj_Like, obj_Hate;
  Ptr<Node> obj_loft, obj_UpFloor, obj_DownFloor;
  Ptr<UISwitchButton> collectButton;
  Ptr<Toggle> toggle_ShareProtocol, toggle_AnonyProtocol;
  Ptr<PellixButton> but_Del;

  // ---- the furniture
  Ptr<Node> obj_Item;
  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> obj_Bottom;
  Ptr<Label> label_ThemeTip, label_Coins, label_Crystal, label_But;
  Ptr<PellixImgButton> but_Finish;

 private:
  bool fitsRoom() const;
  bool isOwn() const { return bluePrint->getFrom() == PomBlueprint::FROM_MYPRINT; }
  std::vector<BlueDetailsItem*> rows() const;
  void listFurniture();
  void showPicture();
  void showControls();
  void addUploadButtons();
  void setFlags(bool isPublic, bool isAnonymity);
  void buyMissing();
};

}  // namespace game
