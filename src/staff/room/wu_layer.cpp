#include "staff/room/wu_layer.h"

#include "api/main_screen.h"
#include "api/staff.h"
#include "defs/server_time.h"
#include "device/music_player.h"
#include "device/sound_player.h"
#include "engine/core/log.h"
#include "engine/draw/camera.h"
#include "engine/motion/tween.h"
#include "engine/scene/clock.h"
#include "engine/touch/collider.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "model/girls/room_favour.h"
#include "player/user_bean.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/simple_game.h"
#include "staff/room/facts/fact_cards.h"
#include "staff/room/facts/wu_xin_xi_node.h"
#include "staff/room/wu_menu_node.h"
#include "text/ctu_tools.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_toast.h"

namespace game {

struct PageSlot {
  Ptr<WuPage> WuLayer::* page;
  const char* templateName;
};
static constexpr PageSlot kPageSlots[WuLayer::pageCount] = {
    {&WuLayer::wumenunode, "uis/wumenunode"},         {&WuLayer::wuxinxinode, "uis/wuxinxinode"},
    {&WuLayer::wuyangnode, "uis/wuyangnode"},         {&WuLayer::wuyinode, "uis/wuyinode"},
    {&WuLayer::wushopnode, "uis/wushopnode"},         {&WuLayer::wujuqingnode, "uis/wujuqingnode"},
    {&WuLayer::wuroomshopnode, "uis/wuroomshopnode"}, {&WuLayer::wuroomnode, "uis/wuroomnode"}};

// Shows or hides the restaurant's picture. The restaurant goes on while the room covers it.
static void showRestaurant(bool shown) {
  const MapLayer* restaurant = MapLayer::shown();
  if (!restaurant) return;
  if (shown)
    restaurant->pmap->setbg();
  else
    restaurant->pmap->delbg();
  restaurant->pmap->node->setActive(shown);
  if (shown) MusicEventer::play_Game();
}

// ---- entering and leaving

void WuLayer::startwu(Node* parent, int page, const Ref<StaffBean>& girl) {
  if (instance) return instance->switchRoom(page, girl);
  RequestOrigin::makeAllStale();
  Node* room = PlatformTools::setPresent(parent, ResManager::getGameObject("allpre", "uis/wulayer"));
  room->get<WuLayer>()->init(page, girl);
  showRestaurant(false);
}

void WuLayer::onCreate() {
  instance = this;
  diankongdiflag = false;
  touch(node.get()).press.add(this, &WuLayer::OnPress);
}

void WuLayer::init(int page, const Ref<StaffBean>& girl) {
  CTUTools::tofan(node.get());
  furnishStage();
  if (AdaptiveScreen::isFixWidth())
    for (Node* figure : {npcfacelayer->node.get(), npclihuilayer.get()}) growOnCarpet(figure);
  MusicPlayer::getInstance()->Play("bgm_room", true);

  if (page == StaffRoom::CHOOSE_ALBUM) {
    selectrennode2->node->setActive(true);
    WuXinXiNode::backtowhere = WuChooser::kEntrance;
  } else {
    WuXinXiNode::backtowhere = menu;  // `backtowhere` is static and may still be set from the album
    if (girl)
      enter(girl, page);
    else
      openChooser(page);
  }
  const int64_t now = Clock::now();
  Log::write(Log::normal, "www2" + std::string(40, '&') + std::to_string(now - SimpleGame::btime));
  SimpleGame::btime = now;
}

// Called if another room is requested while this one is open: from a window over it, e.g. the help or the list of
// girls. Without such a window the player has only tapped twice on the way in, and nothing happens.
void WuLayer::switchRoom(int page, Ref<StaffBean> girl) {
  if (!hasWindowOpen()) return;
  UIHelp::removeAllNotification(false);
  if (page == StaffRoom::CHOOSE_ALBUM) return selectrennode2->open(menu);
  const int shownPage = std::max<int>(page, menu);
  if (girl)
    enter(girl, shownPage);
  else
    showChooser(shownPage);
}

void WuLayer::enter(const Ref<StaffBean>& girl, int page) {
  selectrennode->nowindex = selectrennode->getindex(girl);
  jinwu(girl, page);
}

void WuLayer::openChooser(int page) {
  selectrennode->firstPage = std::max<int>(page, menu);
  selectrennode->node->setActive(true);
}

void WuLayer::furnishStage() {
  constexpr int kStageDepth = 2, kChooserDepth = 40, kAlbumDepth = 42, kViewerDepth = 51, kDoorDepth = 150;
  otherroot = LayerNodeNew::addotherroot();
  otherroot->all<Camera>(true).at(0)->depth = kStageDepth;
  otherroot->all<Panel>(true).at(0)->setDepth(kStageDepth);
  otherroot->setActive(true);
  putOnStage(dhnode.get(), kChooserDepth);
  putOnStage(selectrennode->node.get(), kChooserDepth);
  putOnStage(selectrennode2->node.get(), kAlbumDepth);
  putOnStage(cgnode->node.get(), kViewerDepth);
  putOnStage(lhnode->node.get(), kViewerDepth);
  putOnStage(loadnode.get(), kDoorDepth);
  selectrennode->refreshdata();
  addDoors();
}

void WuLayer::putOnStage(Node* part, int depth) {
  PlatformTools::setPresent(otherroot.get(), part);
  part->get<Panel>()->setDepth(depth);
  part->setActive(false);
}

void WuLayer::clear() {
  if (instance.get() != this) return;
  RequestOrigin::makeAllStale();
  SoundPlayer::getInstance()->Stop();
  stopDoors();
  npcfacelayer->delallren(false);
  destroy(otherroot.get());
  destroy(node.get());
  instance = nullptr;
  StaffScreen::refreshShowStaff();
  showRestaurant(true);
  MainScreen::doShowNormal();
}

// Cleans up also when the room is destroyed together with its scene.
void WuLayer::onDestroy() {
  destroy(otherroot.get());
  StoryItem::cleartexbuffer();
  WuRoomTuLayer::cleartexbuffer();
  SelectRenNode::clear();
  SActionGroup::delAGFromBuffer("Door", "Door");
}

// ---- each frame

void WuLayer::onFrame() {
  if (Input::devKey('c') && !ppbeanlist.empty()) {
    Log::write(Log::normal, "c");
    jinwu(ppbeanlist[(ppbeanindex + 1) % ppbeanlist.size()], sta);
  }
  for (const auto& door : loadag) door->logic();
  if (loadnode->active()) return;
  if (dhnode->active()) watchBubble();
  if (selectrennode->node->active() || !layer2dinitover) return;
  nowvoicelenght -= Clock::frameTime();
  if (sta == dating) return;
  chatter();
  answerTouches();
}

void WuLayer::OnPress(Node*, bool pressed) {
  diankongdiflag = pressed;
  if (pressed) pressedInFrame_ = Clock::frame();
  Log::write(Log::normal, "OnPress===" + std::to_string(Input::fingers().size()) + (pressed ? "  True" : "  False"));
}

bool WuLayer::isBackdropTouched() const { return diankongdiflag || pressedInFrame_ == Clock::frame(); }

// ---- pages

void WuLayer::setSta(int state) {
  npcfacelayer->node->setActive(true);
  npclihuilayer->setActive(false);
  rennode->setActive(true);
  sta = state;
  for (const PageSlot& slot : kPageSlots)
    if (const auto& page = this->*slot.page) page->node->setActive(false);
  if (state != menu) dhnode->setActive(false);
  placeBubble();
  sethudong(true);
  if (state < 0 || state >= pageCount) return;

  Ptr<WuPage>& page = this->*kPageSlots[state].page;
  if (!page) {
    Node* made = ResManager::getGameObject("allpre", kPageSlots[state].templateName);
    page = PlatformTools::setPresent(otherroot.get(), made)->get<WuPage>();
  }
  page->node->setActive(true);
  if (state == menu) page->node->get<WuMenuNode>()->labelHideButton();
  page->refresh(nowppbean);
}

bool WuLayer::hasWindowOpen() const {
  for (const Ptr<DialogBehaviour>& window : UIHelp::getNotifyArray()) {
    if (!window || window->stage != DialogBehaviour::Stage::open) continue;
    const Node* ground = UIHelp::getParentBlockShadow(window->node.get());
    if (ground && ground->parent() == otherroot.get()) return true;
  }
  return false;
}

// Only the menu has room for the speech bubble beside the girl, and only while no window covers it. On other pages the
// bubble is below her.
void WuLayer::placeBubble() {
  const bool beside = sta == menu && !hasWindowOpen();
  Node* bubble = dhlabel->node->parent();
  const float lowest = 52 - float(CTGlobal::realHeight) / 2;
  bubble->setPosition(beside ? Vec3(446 + npcfacelayer->node->position().x / 2, 40)
                             : Vec3(LayerNodeNew::kPlaceInRoom.x, lowest));
  bubble->setScale(beside ? 0.9f : 0.84f);
  bubble->child("Tail")->setActive(beside);
  bubble->child("UpperTail")->setActive(!beside);
}

void WuLayer::setButtonsHidden(bool hidden) {
  canguiflag = hidden;
  if (hidden) dhnode->setActive(false);
}

void WuLayer::jumpto(int state) {
  selectrennode->node->setActive(false);
  initlayer2d2();
  wuroomtunode->refresh(nowppbean);
  setSta(state);
}

void WuLayer::showChooser(int backtowhere) {
  selectrennode->refreshlist();
  selectrennode->node->setActive(true);
  selectrennode->backtowhere = backtowhere;
}

// Returns the button that closes the window over this page (the template "popup"), or null if none is open. A trader's
// window has "Leave" instead of "Close".
static Node* wayOutOfWindow(const Node& page) {
  for (const Node* window : page.children())
    for (const char* name : {"Close", "Leave"})
      if (const Ptr<Node> button = window->find(name); button && button->activeInScene()) return button.get();
  return nullptr;
}

// The back key does the same as a tap on the topmost thing: it closes a picture or a window, or uses the arrow of a
// chooser or page.
void WuLayer::handleBackKey() {
  if (loadnode->active()) return;
  if (cgnode->node->active()) return cgnode->onEvent_but(nullptr);
  if (lhnode->node->active()) return lhnode->onEvent_but(nullptr);
  for (Node* chooser : {selectrennode2->node.get(), selectrennode->node.get()})
    if (chooser->active() && TitleBar::handleBackKey(*chooser)) return;
  if (sta < 0) return;
  const auto& page = this->*kPageSlots[sta].page;
  if (!page) return;
  Node* wayOut = wayOutOfWindow(*page->node);
  if (!wayOut)
    TitleBar::handleBackKey(*page->node);
  else if (wayOut->get<Collider>()->enabled())
    touch(wayOut).click(wayOut);
}

void WuChooser::goBack() {
  if (backtowhere == kEntrance) return WuLayer::getInstance()->clear();
  node->setActive(false);
}

// ---- pictures

void WuLayer::showcg(const Ref<Staff_CGBean>& picture) {
  cgnode->setcg(picture);
  cgnode->node->setActive(true);
}

void WuLayer::showlihui(const Ref<StaffBean>& staff, bool wakeupflag) {
  lhnode->setcg(staff, wakeupflag);
  lhnode->node->setActive(true);
}

void WuLayer::initlihui(const std::string& path) {
  if (lihuipath == path) return;
  lihuipath = path;
  Picture* still = npclihuilayer->all<Picture>(true).at(0);
  still->setTexture(ResManager::getTex11(ResManager::sizedName(path)));
  if (ResManager::halftexflag)
    ResManager::MakePixelPerfectHalf(still);
  else
    still->pixelPerfect();
}

void WuLayer::dropStillPicture() {
  npclihuilayer->all<Picture>(true).at(0)->setTexture(nullptr);
  lihuipath.clear();
}

// ---- helpers for pages

Node* WuLayer::addTopTitle(Component* page, const std::string& title, callbackInt closeInt) {
  constexpr int kPlace = 395;
  auto* bar = PrefabLoader::add<TopTitle1>(page->node.get(), "Unit/TopTitle1", 0, kPlace);
  bar->node->get<Panel>()->setDepth(page->node->get<Panel>()->depth() + 1);
  bar->setBehaviour(page, title, std::move(closeInt));
  if (AdaptiveScreen::isFixWidth()) AdaptiveUI::adjustAdapter(bar->node.get(), AdaptiveType::TYPE_TOP);
  return bar->node.get();
}

void WuLayer::addtan(Node* obj, bool open) {
  constexpr float kSeconds = 0.3f;
  auto* size = obj->ensure<ScaleTween>();
  size->finished.clear();
  if (!open) {
    size->finished.add(obj, [obj] { obj->setActive(false); });
    size->playBack();
    if (auto* fade = obj->get<AlphaTween>()) fade->playBack();
    return;
  }
  size->curve = Curve::dialog();
  size->setValue({0.7f, 0.7f, 1});
  tween<ScaleTween>(obj, kSeconds, Vec3(1, 1, 1));
  obj->ensure<AlphaTween>()->setValue(0.01f);
  tween<AlphaTween>(obj, kSeconds, 1.f)->finished.clear();
}

void WuLayer::showToast(const std::string& text) {
  Node* toast = UIHelp::showToast(make<ToastPoolDat>(text))->node.get();
  toast->setParent(otherroot.get());
  toast->setPosition({0, 200});
}

void WuLayer::scaleandto(Node* obj, int toLeft) {
  const float scale = float(CTGlobal::realHeight) / CTGlobal::scrHeight;
  const float shift = (scale - 1) * float(CTGlobal::realWidth) / 2;
  obj->setScale(scale);
  obj->setPosition(obj->position() + Vec3(toLeft ? -shift : shift, 0));
}

// Enlarges `part` without moving the girl's place. With scaleandto() alone she would stand beside her carpet, behind
// the panels of her pages.
void WuLayer::growOnCarpet(Node* part) {
  const Vec3 before = part->position();
  scaleandto(part, 0);
  part->setPosition({std::lerp(LayerNodeNew::kPlaceInRoom.x, before.x, part->scale().x), before.y});
}

int WuLayer::getxinnum(const Ref<StaffBean>& staff) const {
  const UserBean& player = *UserBean::own();
  return favourWaiting(player.gameData->getStaffByTemplateId(staff->getId()),
                       player.wardrobe.getStorageStaffRoomItemList(), ServerTime::now());
}

Array<float> WuLayer::ConvertByteToFloat(const Array<byte>& bytes) {
  Array<float> floats(bytes.size() / 4);
  for (int i = 0; i < floats.size(); ++i) {
    uint32_t bits = 0;
    for (int k = 0; k < 4; ++k) bits = bits << 8 | uint8_t(bytes[4 * i + k]);
    floats[i] = std::bit_cast<float>(bits) * 0x1p-31f;
  }
  return floats;
}

}  // namespace game
