/*
 * Fetches paintings and their rewards from the server and shows them in a gallery and on a card.
 * send_GetCollect() adds a new painting to the player's stored collection, from which initlist()
 * builds the gallery. Selecting a cell sets `pombean`, the player's record, and `bean`, the row
 * with name and pictures; claiming, the magnifier and the card work on these two. A painting just
 * found goes through showFound() into the dialog pool, which opens the card later, and closing
 * that card has to go through the pool again.
 */
#include "staff/collection/art.h"

#include "api/pop_ups.h"
#include "api/staff.h"
#include "api/story.h"
#include "engine/values/texts.h"
#include "model/player/blocks/storage.h"
#include "protocol/storage.h"
#include "requests/net_sender.h"
#include "resources/res_manager.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

static List<Ref<PomCollect>> foundPaintings() { return UserBean::own()->gameData->storageBlock->collect; }

// ---- requests

void NetSender::send_GetCollect(int collectId, callbackInt callInt,
                                std::function<void(const Ref<X11405Response>&)> callObj) {
  auto request = make<X11405Request>();
  request->collectId = collectId;
  ask(request, [=](X11405Response& reply) {
    // On a refusal `callInt` gets FAILED first and `callObj` then gets null, so a receiver of
    // `callObj` must check for null. On success the order is reversed: `callObj` first, then
    // `callInt`.
    if (reply.code != Response::SUCCESS) callBack(callInt, Callback::FAILED);
    if (!accepted(reply, {{X11405Response::ERROR_100, "今天没有次数了"}})) return callBack(callObj, nullptr);
    addReward(reply.rewards);
    // A painting found before gets no second record. Its rewards, added above, are all that the
    // player gains.
    if (reply.isNewCollect) {
      const auto painting = make<PomCollect>();
      painting->collectId = collectId;
      foundPaintings().add(painting);
    }
    callBack(callObj, Ref<X11405Response>(&reply));
    callBack(callInt, Callback::SUCCESS);
  });
}

void NetSender::send_GetCollectReward(int id, callbackInt callInt) {
  using Reply = X11406Response;
  auto request = make<X11406Request>();
  request->collectId = id;
  ask(request, [=](Reply& reply) {
    if (reply.code != Response::SUCCESS) callBack(callInt, Callback::FAILED);
    // The two codes with their own texts mean that the painting isn't in the collection yet and
    // that its reward was claimed before. In neither case are rewards added.
    if (!accepted(reply, {{Reply::ERROR_100, "收藏图鉴没有获得"}, {Reply::ERROR_101, "奖励已经领取"}})) return;
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- showing one painting

void ArtDialog::prepareViewer(int depthAbove) {
  touch(fdjbut.get()).click.set(this, &ArtDialog::showcg);
  // The viewer has a panel of its own, so its depth is set relative to the dialog's to draw it on
  // top. With a dialog at depth 20, the gallery puts it at 30 and the card at 21.
  cgnode->node->get<Panel>()->setDepth(node->get<Panel>()->depth() + depthAbove);
}

void ArtDialog::showPainting(int collectId) {
  // `collectId` must exist in the table, because the row is used without a check. `bean` also
  // stays behind for showcg() and for the callers, which read more fields from it.
  bean = P_Collection::getCollection(collectId);
  namelabel->setText(bean->Name);
  icontex->setTexture(ResManager::getTex11("sprite/" + bean->PicName));
  // Has to follow setTexture(), because the size is taken from the picture that is set.
  icontex->pixelPerfect();
  // A `CG` of "-1" marks a painting without a large picture, so there is nothing to magnify.
  fdjbut->setActive(bean->CG != "-1");
}

void ArtDialog::showcg(Node*) {
  if (!bean) return;
  cgnode->setcg2(bean);
  cgnode->node->setActive(true);
}

// ---- the gallery

ArtInterface* UIHelp::showArt() {
  auto* dialog = open<ArtInterface>("Art/Art");
  if (!dialog) return nullptr;
  TutoriaInteface::object_Store = dialog->node;
  return dialog;
}

void ArtInterface::onStart() {
  addCloseButton(594, 358);
  touch(but.get()).click.set(this, &ArtInterface::showartshow);
  // The button is created inside `lingbut`, so showClaim() hides it by switching that node off.
  auto* claim = PellixButton::addButton(lingbut.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, Lan::but_getReward, 0,
                                        0, [this](Node* obj) { onEvent_button(obj); });
  ButtonState::of(claim->node.get()).claim();
  prepareViewer(10);
  initlist();
}

void ArtInterface::initlist() {
  const auto cells = entriesFor<RewardItem_Count_Data>(foundPaintings(), [&](auto& cell, const auto& painting) {
    cell.bean = make<RewardBean>(Statics::TYPE_ART, painting->collectId, 1);
    cell.isShowCount = false;
    cell.callIntObj = [this](int index, const Ref<Record>& item) { setSelectIndex(index, item.as<RewardBean>()); };
  });
  refill(*grid, cells, itemObject);
  // Comes after refill(), because the frame is placed by the cells of the grid. If no painting has
  // been found, nothing is selected, and claiming or opening the card does nothing while `pombean`
  // is null.
  if (!cells.empty()) setSelectIndex(0, cells[0].as<RewardItem_Count_Data>()->bean);
  totalnumlabel->setText("已收集物品：" + std::to_string(cells.size()) + "/" +
                         std::to_string(P_Collection::datas.size()));
}

void ArtInterface::setSelectIndex(int index, const Ref<RewardBean>& rewardBean) {
  constexpr int kFieldsOfAReward = 3;
  // The cell carries just an id, so the player's record is looked up again. `index` serves only to
  // place the frame; the id decides what is shown.
  pombean = firstRow(foundPaintings(), [&](auto& painting) { return painting.collectId == rewardBean->id; });
  if (const Ptr<GridItem> cell = grid->getTransList()[index]) {
    selectkuang->setActive(true);
    // The frame isn't a child of the grid, so both positions are added: a grid at (-200, 50) and a
    // cell at (120, 0) put it at (-80, 50).
    selectkuang->setPosition(grid->node->position() + cell->node->position());
  }
  showPainting(rewardBean->id);
  const auto entries = split(bean->Reward, "|");
  // The template has a fixed number of reward cells. With four cells and the two entries of "a|b",
  // cells 0 and 1 are filled and 2 and 3 hidden; entries beyond the last cell aren't shown.
  for (int i = 0; i < reward.size(); ++i) {
    reward[i]->node->setActive(i < std::ssize(entries));
    if (i < std::ssize(entries)) reward[i]->setReward(make<RewardBean>(entries[i], kFieldsOfAReward), {});
  }
  but->setActive(true);
  showClaim();
}

void ArtInterface::showClaim() {
  lingbut->setActive(!pombean->rewarded);
  linglenode->setActive(pombean->rewarded);
}

// The player may have selected another painting before the reply arrives.
void ArtInterface::onEvent_button(Node*) {
  if (!pombean) return;
  // `claimed` keeps the record the request was made for, so the right painting is marked even if
  // the gallery is closed by then. showClaim() afterwards refreshes the buttons for whatever is
  // selected now.
  NetSender::send_GetCollectReward(pombean->collectId, [gallery = Ptr(this), claimed = pombean](int code) {
    if (code != Callback::SUCCESS) return;
    claimed->rewarded = true;
    if (gallery) gallery->showClaim();
  });
}

void ArtInterface::showartshow(Node*) {
  if (pombean) UIHelp::showArtShow(pombean->collectId, /*isnew=*/false, /*islook=*/true);
}

// ---- the card of one painting

ArtShowInterface* UIHelp::showArtShow(int id, bool isnew, bool islook) {
  auto* card = open<ArtShowInterface>("Art/ArtShow");
  if (!card) return nullptr;
  TutoriaInteface::object_Store = card->node;
  card->setcid(id, isnew, islook);
  return card;
}

// The card of a painting that the player has just found. It waits for its turn like a reward.
struct FoundPainting : BasePoolDat {
  int collectId = -1;
  Ref<X11405Response> find;

  void open() override {
    ArtShowInterface* card = UIHelp::showArtShow(collectId, find->isNewCollect, false);
    card->rewards = find->rewards;
    // With `popUp` set, closeDialog1() removes the card through the pool, which would otherwise
    // still hold this entry.
    card->popUp = Ref<BasePoolDat>(this);
    setDialogBehaviour(card);
  }
};

void Collection::showFound(int collectId, const Ref<X11405Response>& find) {
  const auto painting = make<FoundPainting>();
  painting->collectId = collectId;
  painting->find = find;
  DialogPool::addDialog(painting);
}

// Returns a text about the coins that the player gets instead of a painting that is in the collection already; empty if
// there are none.
static std::string exchangeText(const List<Ref<RewardBean>>& rewards) {
  // Only the first reward in coins is mentioned, even if there are several.
  const Ref<RewardBean> coins = firstRow(rewards, [](auto& reward) { return reward.type == Statics::TYPE_COINS; });
  return coins ? "该物品已拥有，重复物品已自动兑换" + std::to_string(coins->finalSum) + "金币" : "";
}

void Collection::announce(int collectId, const X11405Response& find) {
  const Ref<P_CollectionBean> painting = P_Collection::getCollection(collectId);
  if (!painting) return;
  NotifyMessage::showNotify("Icon_Collection", painting->Icon, 0,
                            find.isNewCollect ? "获得" + painting->Name : exchangeText(find.rewards));
}

void ArtShowInterface::onStart() {
  touch(but.get()).click.set(this, &ArtShowInterface::closeDialog1);
  prepareViewer(1);
}

void ArtShowInterface::setcid(int id, bool isFirst, bool islook) {
  isnew = isFirst;
  showPainting(id);
  // `bean` is set by showPainting(), so this can't come earlier.
  shuominglabel->setText(bean->Desc);
  newnode->setActive(isnew);
  titlenode->setActive(!islook);
}

void ArtShowInterface::closeDialog1(Node*) {
  if (popUp)
    DialogPool::removeDialog(popUp);
  else
    UIHelp::removeNotification(this);
  // A card opened from the gallery has `isnew` false too, but its `rewards` are empty, so no toast
  // appears.
  if (const std::string words = exchangeText(rewards); !isnew && !words.empty()) UIHelp::showToast(words);
}

}  // namespace game
