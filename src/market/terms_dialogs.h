// Naming count and price: for a lot that he lists, or for a buy order.
#pragma once
#include "engine/touch/buttons.h"
#include "market/market_parts.h"
#include "ui/blocks/buttons/count_stepper.h"

namespace game {

class TermsDialog : public DialogBehaviour {
 public:
  void setPlaceId(int place) { placeId = place; }
  void setCallBackInt(callbackInt call) { callInt = std::move(call); }
  virtual void refreshSelect();  // the labels, after every change
  void onCreate() override;

  List<int> priceArrays = {1, 2, 3, 4, 5, 6};  // the counts to choose from
  int selectCount = 0;
  int selectPrice = 0;  // of a piece
  int selectPriceGap = 1;
  int lowPrice = 0, maxPrice = 0;
  int selectType = 0;
  Ref<StorageMaterial> selectStorageMaterial;
  Ref<StorageDish> selectDishBean;
  Ref<StorageItem> selectStorageBean;
  int placeId = -1;
  callbackInt callInt;  // hears of success
  List<Ptr<Toggle>> toggles;
  List<Ptr<Label>> label_Counts;
  Ptr<PellixButton> button_PullOn;

  // The template names these.
  Ptr<Node> obj_Ad, Checkmark;  // the box to tick, and its tick
  Ptr<Label> label_Ad, label_Title, label_Price, label_selectPrice;
  Ptr<Sprite> qualityBg;
  Ptr<UIDovPlayer> paintNode;
  Ptr<CountStepper> priceStepper;

 protected:
  // Gives the stack that fits the kind; without one there is nothing to offer.
  const PomItem* takeGoods(int type, const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                           const Ref<StorageItem>& item);
  const PomItem* chosenStack() const;
  void offer(const List<int>& counts, int lowest, int highest);  // beginning with the first count and the base price
  void choosePrice(int price);
  void chooseCount(int place);
  int chosenCount() const;  // its place
  callbackInt whenDone(const std::string& toast);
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
  bool friendlock = false;  // the password serves only those who follow each other

  // The last listing that he tried. mima: password; mimagou: its tick; shmmima: which kind of password.
  static inline bool mimagou = false, shmmima = false;
  static inline std::string mimastring;
  static inline int lastselectType = 0, lastselectId = -1, lastselectPrice = 0;
  static inline int lastselectCount = 0;  // its place among the counts

  // The template names these.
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
  static inline bool isAd = false;  // here the tick means that he orders anonymously

  // The template names these.
  Ptr<Label> timelabel;
  Ptr<Label> zuijinlabel;  // zuijin: the recent price

 private:
  int total() const { return Trade::withTax(Trade::taxRate(), selectPrice, selectCount); }
};

}  // namespace game
