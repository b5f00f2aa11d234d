// Dialogs on which the player chooses count and price, for goods to sell or for a buy order.
#pragma once
#include "engine/touch/buttons.h"
#include "market/market_parts.h"
#include "ui/blocks/buttons/count_stepper.h"

namespace game {

class TermsDialog : public DialogBehaviour {
 public:
  void setPlaceId(int place) { placeId = place; }
  void setCallBackInt(callbackInt call) { callInt = std::move(call); }
  virtual void refreshSelect();  // refreshes the labels; called after every change
  void onCreate() override;

  List<int> priceArrays = {1, 2, 3, 4, 5, 6};  // the counts to choose from
  int selectCount = 0;
  int selectPrice = 0;  // price of one piece
  int selectPriceGap = 1;
  int lowPrice = 0, maxPrice = 0;
  int selectType = 0;
  Ref<StorageMaterial> selectStorageMaterial;
  Ref<StorageDish> selectDishBean;
  Ref<StorageItem> selectStorageBean;
  int placeId = -1;
  callbackInt callInt;  // called on success
  List<Ptr<Toggle>> toggles;
  List<Ptr<Label>> label_Counts;
  Ptr<PellixButton> button_PullOn;

  // The template sets these.
  Ptr<Node> obj_Ad, Checkmark;  // the box to tick, and its tick
  Ptr<Label> label_Ad, label_Title, label_Price, label_selectPrice;
  Ptr<Sprite> qualityBg;
  Ptr<UIDovPlayer> paintNode;
  Ptr<CountStepper> priceStepper;

 protected:
  // Sets the goods and returns the stack of this type. Returns null if there is none; then there is nothing to offer.
  const PomItem* takeGoods(int type, const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                           const Ref<StorageItem>& item);
  const PomItem* chosenStack() const;
  // Preselects the first count and the suggested price.
  void offer(const List<int>& counts, int lowest, int highest, int suggested);
  void choosePrice(int price);
  void chooseCount(int place);
  int chosenCount() const;  // index of the chosen count
  callbackInt thenCloseWith(const std::string& toast);
};

class MarketSelectDialog : public TermsDialog {
 public:
  static MarketSelectDialog* getInstance() { return ifOpen(instance); }

  void setSelectGoods(int type, const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                      const Ref<StorageItem>& item);
  void refreshSelect() override;

  void onEvent_but_PullOn(Node*);
  void onEvent_Ad(Node*);
  void onEvent_PwdField(Node*);
  void onEvent_PwdToggle(Node* toggle);
  void onEvent_WhichPwd(Node*);
  void onEvent_Background(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  static inline Ptr<MarketSelectDialog> instance;
  std::string pwd;
  bool isAd = false;
  bool friendlock = false;  // only players who follow each other can use the password

  // What the player chose last, as the default for the next time. "mima" is the password, "mimagou" its tick, and
  // "shmmima" the kind of password.
  static inline bool mimagou = false, shmmima = false;
  static inline std::string mimastring;
  static inline int lastselectType = 0, lastselectId = -1, lastselectPrice = 0;
  static inline int lastselectCount = 0;  // index of the count that was chosen last

  // The template sets these.
  Ptr<Toggle> toggle_Pwd, whichPwd;
  Ptr<PwdInteface> pwdInput;
  Ptr<Label> label_Pwd, label_AdCd, label_Count;

 private:
  void setAdvert(bool on);
  void setPassword(bool on, const std::string& text);
  void remember(const PomItem& stack);
};

class WantSelectDialog : public TermsDialog {
 public:
  static WantSelectDialog* getInstance() { return ifOpen(instance); }

  void setSelectGoods(int type, const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                      const Ref<StorageItem>& item);
  void refreshSelect() override;
  void onEvent_but_PullOn(Node*);
  void onEvent_Ad(Node*);
  void onCreate() override;

  static inline Ptr<WantSelectDialog> instance;
  static inline bool isAd = false;  // here the tick stands for an anonymous order

  // The template sets these.
  Ptr<Label> timelabel;
  Ptr<Label> zuijinlabel;  // "zuijin" means recent: the recent price

 private:
  int total() const { return Trade::withTax(Trade::taxRate(), selectPrice, selectCount); }
};

}  // namespace game
