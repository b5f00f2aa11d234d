/*
 * Runs the two dialogs on which the player sets a count and a price, one to list goods on the
 * market and one to place a buy order. openTerms hands the goods to setSelectGoods, which gets the
 * matching stack from takeGoods and passes the counts and the price range to offer. Choices of
 * price and count go through choosePrice and chooseCount, which store them and call the virtual
 * refreshSelect. The confirm button checks this state and sends it with a callback from
 * thenCloseWith. The selling dialog keeps its last input in static fields until logout.
 */
#include "market/terms_dialogs.h"

#include "defs/numbers/pellix_static.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "market/market_requests.h"
#include "requests/at_logout.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// A template because setSelectGoods isn't virtual: each dialog class has its own, and the call
// must reach that one. Returns null if the dialog doesn't open.
template <class Dialog>
static Dialog* openTerms(const char* path, int type, const Ref<StorageMaterial>& ingredient,
                         const Ref<StorageDish>& dish, const Ref<StorageItem>& item, int placeId, callbackInt callInt) {
  auto* dialog = UIHelp::open<Dialog>(path);
  if (!dialog) return nullptr;
  dialog->setSelectGoods(type, ingredient, dish, item);
  dialog->setPlaceId(placeId);
  dialog->setCallBackInt(std::move(callInt));
  return dialog;
}

// ---- what both dialogs share

void TermsDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(300, 349);
  // priceArrays still has its six default entries here, so this makes six toggles, for places 0 to
  // 5. offer later swaps the counts but adds no toggles, so six is the most it can show.
  for (int place = 0; place < priceArrays.size(); ++place) {
    Node* choice = node->child("SelectCount/ColorItem_Color" + std::to_string(place));
    toggles.add(choice->get<Toggle>());
    label_Counts.add(choice->child<Label>("Label"));
    touch(choice).click.add(this, [this, place](Node*) { chooseCount(place); });
    SoundEventer::add_But_ClickSound(choice);
  }
  priceStepper->changed.add(this, [this](int price) { choosePrice(price); });
}

// The type alone decides which of the three references counts. The result is null for any other
// type, and also if the reference for the type is empty.
const PomItem* TermsDialog::chosenStack() const {
  if (selectType == Statics::TYPE_STORAGE_DISH) return selectDishBean.get();
  if (selectType == Statics::TYPE_DISH_MATERIAL) return selectStorageMaterial.get();
  return selectType == Statics::TYPE_BUILDMATERIAL ? selectStorageBean.get() : nullptr;
}

const PomItem* TermsDialog::takeGoods(int type, const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                                      const Ref<StorageItem>& item) {
  selectType = type;
  selectStorageMaterial = ingredient;
  selectDishBean = dish;
  selectStorageBean = item;
  const PomItem* stack = chosenStack();
  if (stack) {
    Market::showGoods(qualityBg->node.get(), type, stack->id, Market::kIconInDialog);
    label_Title->setText(RewardBean::getItemName(type, stack->id));
  } else {
    paintNode->node->setActive(false);
    // Goes through refreshSelect, so the labels show a price of 0 instead of old values. The
    // callers stop on null and never reach offer.
    choosePrice(0);
  }
  return stack;
}

// Needs at least one count, since chooseCount(0) reads the first. With four counts, toggles 0 to 3
// show and 4 and 5 are hidden. Building material moves in price steps of 100, other goods in steps
// of 1.
void TermsDialog::offer(const List<int>& counts, int lowest, int highest, int suggested) {
  constexpr int stepForBuilding = 100;
  priceArrays = counts;
  for (int place = 0; place < toggles.size(); ++place) {
    toggles[place]->node->setActive(place < counts.size());
    if (place < counts.size()) label_Counts[place]->setText(std::to_string(counts[place]));
  }
  selectPriceGap = selectType == Statics::TYPE_BUILDMATERIAL ? stepForBuilding : 1;
  lowPrice = lowest;
  maxPrice = highest;
  priceStepper->step = selectPriceGap;
  // The range must be set before choosePrice puts a value into the stepper, or the stepper would
  // still have the limits of the goods before.
  priceStepper->setRange(lowPrice, maxPrice);
  choosePrice(suggested);
  chooseCount(0);
}

void TermsDialog::choosePrice(int price) {
  selectPrice = price;
  priceStepper->setValue(selectPrice);
  refreshSelect();
}

void TermsDialog::chooseCount(int place) {
  selectCount = priceArrays[place];
  for (int other = 0; other < toggles.size(); ++other) toggles[other]->setValue(other == place);
  refreshSelect();
}

// Turns the count back into its place: with counts 5, 10, 20 and 20 chosen, the result is 2. A
// count that isn't in the list gives place 0.
int TermsDialog::chosenCount() const { return std::max(priceArrays.indexOf(selectCount), 0); }

void TermsDialog::refreshSelect() { label_selectPrice->setText("x" + std::to_string(selectPrice)); }

callbackInt TermsDialog::thenCloseWith(const std::string& toast) {
  // The inner function holds copies of the callback and the text and doesn't capture the dialog,
  // so it can run without touching the dialog's fields. The callback may be empty, hence the test.
  return closeAfterSuccess(this, [opener = callInt, toast] {
    UIHelp::showToast(toast);
    if (opener) opener(Callback::SUCCESS);
  });
}

// ---- the dialog for selling goods

MarketSelectDialog* UIHelp::showMarketSelectDialog(int type, const Ref<StorageMaterial>& selectStorageMaterial,
                                                   const Ref<StorageDish>& selectDishBean,
                                                   const Ref<StorageItem>& selectItem, int placeId,
                                                   callbackInt callInt) {
  return openTerms<MarketSelectDialog>("market/MarketSelectDialog", type, selectStorageMaterial, selectDishBean,
                                       selectItem, placeId, std::move(callInt));
}

// The comparison is strict: at the very moment of the next advert time the answer is still no.
static bool mayAdvertise() { return Market::ownBlock().getNextAdTime() < ServerTime::now(); }

// Static fields outlive the dialog. Without this, the next player to log in during the same run
// would find the previous player's password filled in.
static const AtLogout forgetOffer([] {
  using Last = MarketSelectDialog;
  Last::lastselectType = 0;
  Last::mimagou = Last::shmmima = false;
  Last::mimastring.clear();
});

void MarketSelectDialog::onCreate() {
  TermsDialog::onCreate();
  instance = this;
  button_PullOn =
      PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(MarketText::listIt), 0, -324,
                              [this](Node* button) { onEvent_but_PullOn(button); });
  // The market level is an input of the top price, so the hint is shown only while the level can
  // still rise.
  priceStepper->overMost.add(this, [] {
    if (Market::ownBlock().getLevel() < PellixStatic::MAXLevel_Market) Market::toast(MarketText::priceAtCeiling);
  });
  // The label must follow pwd on each key, because remember and the confirm button read the
  // password from the label.
  pwdInput->setCallInt([this](int key) {
    pwdInput->typeInto(pwd, key);
    label_Pwd->setText(pwd);
  });
}

// An advert is preselected if one is allowed now, but not if the last offer had a password: the
// two exclude each other.
void MarketSelectDialog::onStart() { setAdvert(mayAdvertise() && !mimagou); }

void MarketSelectDialog::onFrame() {
  TermsDialog::onFrame();
  const bool isReady = mayAdvertise();
  obj_Ad->setActive(isReady);
  label_AdCd->node->setActive(!isReady);
  // Past this point the next advert time isn't over yet, so the countdown can't be negative.
  if (isReady) return;
  label_AdCd->setText(UIUntils::timeText(Market::ownBlock().getNextAdTime() - ServerTime::now()));
}

void MarketSelectDialog::setSelectGoods(int type, const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                                        const Ref<StorageItem>& item) {
  const PomItem* stack = takeGoods(type, ingredient, dish, item);
  if (!stack) return;
  const int base = Trade::basePrice(type, stack->id);
  offer(Trade::lotSizes(type, stack->id), FormulaHandle::getMarketSell_LowPrice(base),
        FormulaHandle::getMarketSell_TopPrice(base, Market::ownBlock().getLevel()),
        Trade::suggestedPrice(type, stack->id, UserBean::own()->getVipLevel()));
  setPassword(mimagou, mimastring);
  friendlock = shmmima;
  whichPwd->setValue(friendlock);
  // Price and count come back only for the very goods offered last, while the password above comes
  // back for any goods. This has to follow offer, which fills the list that chooseCount indexes
  // and resets both values.
  if (type != lastselectType || stack->id != lastselectId) return;
  choosePrice(lastselectPrice);
  chooseCount(lastselectCount);
}

void MarketSelectDialog::refreshSelect() {
  TermsDialog::refreshSelect();
  // Widened before multiplying: 50,000 pieces' worth at a price of 100,000 is 5,000,000,000, too
  // much for an int.
  label_Price->setText(std::to_string(int64_t(selectPrice) * selectCount));
  label_Count->setText("x" + std::to_string(chosenStack() ? chosenStack()->sum : 0));
  // Any choice of price or count passes through here and so closes the password keypad. Typing a
  // key doesn't, so the keypad stays open meanwhile.
  pwdInput->node->setActive(false);
}

void MarketSelectDialog::setAdvert(bool on) {
  isAd = on;
  Checkmark->setActive(on);
}

void MarketSelectDialog::setPassword(bool on, const std::string& text) {
  toggle_Pwd->setValue(on);
  whichPwd->node->setActive(on);
  pwd = text;
  label_Pwd->setText(pwd);
}

void MarketSelectDialog::onEvent_Ad(Node*) {
  if (toggle_Pwd->value()) return UIHelp::showToast("设置密码不可以再打广告了哦~");
  setAdvert(!isAd);
}

// Starts a new password: the old text is dropped and the advert is unticked, which keeps password
// and advert apart from this side as onEvent_Ad does from the other.
void MarketSelectDialog::onEvent_PwdField(Node*) {
  setPassword(true, "");
  setAdvert(false);
  pwdInput->node->setActive(true);
}

void MarketSelectDialog::onEvent_PwdToggle(Node* toggle) {
  if (toggle_Pwd->value()) return onEvent_PwdField(toggle);
  setPassword(false, "");
  pwdInput->node->setActive(false);
}

void MarketSelectDialog::onEvent_WhichPwd(Node*) {
  friendlock = !friendlock;
  whichPwd->setValue(friendlock);
}

void MarketSelectDialog::onEvent_Background(Node*) {
  pwdInput->node->setActive(false);
  // Leaving the keypad with nothing typed takes the password tick back.
  if (pwd.empty()) setPassword(false, "");
}

void MarketSelectDialog::remember(const PomItem& stack) {
  mimagou = toggle_Pwd->value();
  mimastring = label_Pwd->text();
  shmmima = friendlock;
  lastselectType = selectType;
  lastselectId = stack.id;
  lastselectPrice = selectPrice;
  lastselectCount = chosenCount();
}

void MarketSelectDialog::onEvent_but_PullOn(Node*) {
  pwdInput->node->setActive(false);
  const PomItem* stack = chosenStack();
  if (!stack) return Market::toast(MarketText::nothingChosen);
  // Saved before the checks below, so the input is kept even if the offer is refused.
  remember(*stack);
  if (placeId == -1) return Market::toast(MarketText::noPlaceLeft);
  // A stack of 8 can't fill a lot of 10. A count below 1 means that no lot has been chosen.
  if (stack->sum < selectCount || selectCount < 1) return Market::toast(MarketText::countTooHigh);
  // Without the tick an empty password is sent. friendlock counts only while whichPwd is shown,
  // which setPassword ties to that same tick.
  NetSender::sendMarket_PullOn(stack->id, selectType, selectCount, selectPrice,
                               toggle_Pwd->value() ? label_Pwd->text() : "", isAd, placeId,
                               friendlock && whichPwd->node->active(), thenCloseWith(textOf(MarketText::wasListed)));
}

// ---- the dialog for a buy order

WantSelectDialog* UIHelp::showWantSelectDialog(int type, const Ref<StorageMaterial>& selectStorageMaterial,
                                               const Ref<StorageDish>& selectDishBean,
                                               const Ref<StorageItem>& selectItem, int placeId, callbackInt callInt) {
  return openTerms<WantSelectDialog>("market/WantSelectDialog", type, selectStorageMaterial, selectDishBean, selectItem,
                                     placeId, std::move(callInt));
}

void WantSelectDialog::onCreate() {
  TermsDialog::onCreate();
  instance = this;
  button_PullOn =
      PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(MarketText::orderIt), 0, -302,
                              [this](Node* button) { onEvent_but_PullOn(button); });
}

void WantSelectDialog::setSelectGoods(int type, const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                                      const Ref<StorageItem>& item) {
  const PomItem* stack = takeGoods(type, ingredient, dish, item);
  if (!stack) return;
  const int base = Trade::basePrice(type, stack->id);
  const int recent = Market::ownData().getMyMarketWantPrice(type, stack->id);
  offer(Trade::orderSizes(type, stack->id), Trade::lowestBid(base), Trade::highestBid(base), base);
  timelabel->setText(UIUntils::timeText(Trade::orderLifetime()));
  // A recent price of 0 stands for none, and the base price is shown instead.
  zuijinlabel->setText("[541925]" + std::to_string(recent != 0 ? recent : base) + Market::trendText(type, stack->id));
  Checkmark->setActive(isAd);
}

void WantSelectDialog::refreshSelect() {
  TermsDialog::refreshSelect();
  label_Price->setText(std::to_string(total()));
}

void WantSelectDialog::onEvent_Ad(Node*) {
  isAd = !isAd;
  Checkmark->setActive(isAd);
}

// Doesn't compare the count with the stack, unlike selling: here the stack only tells which goods
// are wanted. The coins are checked against the same taxed total that label_Price shows.
void WantSelectDialog::onEvent_but_PullOn(Node*) {
  const PomItem* stack = chosenStack();
  if (!stack) return Market::toast(MarketText::nothingChosen);
  if (placeId == -1) return Market::toast(MarketText::noPlaceLeft);
  if (UserBean::own()->getCoins() < total()) return UIHelp::showToast(Lan::coinsLass);
  if (selectCount < 1) return Market::toast(MarketText::countTooHigh);
  NetSender::sendMarket_Want(stack->id, selectType, selectCount, selectPrice, isAd, placeId,
                             thenCloseWith("求购发布成功啦"));
}

}  // namespace game
