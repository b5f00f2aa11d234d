#include "account/settings/head_icon_dialog.h"

#include "api/friends.h"
#include "api/pop_ups.h"
#include "api/settings.h"
#include "common/codecs.h"
#include "common/installation.h"
#include "common/logger.h"
#include "common/tool.h"
#include "defs/numbers/statics.h"
#include "device/jni_handler.h"
#include "engine/draw/sent_pictures.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/web/web_request.h"
#include "model/beans/people/user.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

Setting_HeadIconDialog* UIHelp::showSetHeadDialog(int index) {
  auto* dialog = open<Setting_HeadIconDialog>("Set/Setting_HeadIconDialog");
  if (dialog) dialog->setHeadIcon(index);
  return dialog;
}

void UIHelp::selectAvatar() {
  const std::string path = PlatformTools::openFileDialog();
  if (path.empty()) return;
  Logger::Log("url----------- " + path);
  const auto file = Files::read(path);
  if (!file) return showToast("faild.");
  NetSender::sendUploadAvatar(asBytes(*file), 0, true,
                              [](int result) { showToast(result == Callback::SUCCESS ? "success" : "faild."); });
}

// ---- a frame

void HeadIconRectItem::initWidget() {
  player = node->child<UIDovPlayer>("player");
  obj_Lock = node->child("Lock");
}

void HeadIconRectItem::initItem(const Ref<GridItem_Data>& data) {
  constexpr int largest = 98, depth = 100;
  temp = data.as<HeadIconRectItem_Data>();
  callObj = temp->callObj;
  player->setShowRectLimit(largest);
  UIUntils::initPlayerNode(player, Statics::TYPE_HEADRECT, temp->def->ID)->setDepth(depth);
  obj_Lock->setActive(!temp->isGet);
  bean = make<RewardBean>(Statics::TYPE_HEADRECT, temp->def->ID, 0);
}

void HeadIconRectItem::onEvent_ClickItem(Node*) {
  if (temp->isGet) callObj(node.get());
}

void HeadIconRectItem::onEvent_Icon(Node*, bool state) {
  if (!state) return PlayerPushShow::closeDialog();
  UIHelp::showPlayerPushShow(bean, node.get(), false);
}

// ---- pictures from elsewhere

void Setting_HeadIconDialog::UploadAvatar(int location, const Array<byte>& data) {
  if (!NetSender::isOnlogin) return;
  if (!Avatar::IsGif(data) && decodeSentPicture(viewOf(data)).empty()) return Logger::Log("what came is no picture");
  NetSender::sendUploadAvatar(data, location, false, {});
}

Routine Setting_HeadIconDialog::takePictureFromTheWeb(std::string url) {
  const Ref<WebRequest> request = WebRequest::download(url);
  co_await done(request);
  UploadAvatar(FIRST_SLOT, asBytes(request->bytes()));
}

static const std::string kRandomPictures = "avatar-anime/";

// The address of the random pictures. If no server for them is set, those of the game's package are used.
std::string Setting_HeadIconDialog::getAvatarHost() {
  const std::string host = setting("avatar_host");
  return (host.empty() ? Files::packaged : "https://" + host + "/") + kRandomPictures + "{0}.jpg";
}

static int countRandomPictures() {
  constexpr int atTheHost = 6168;
  return setting("avatar_host").empty() ? int(Files::list(Files::packaged + kRandomPictures).size()) : atTheHost;
}

Routine Setting_HeadIconDialog::getRandomAvatar(int location) {
  if (isFetching_) co_return;
  isFetching_ = true;
  const std::string url = filled(getAvatarHost(), Tool::getRandom(countRandomPictures()));
  Logger::Log("随机图片url =  " + url);
  const Ref<WebRequest> request = WebRequest::start(url);
  co_await done(request);
  isFetching_ = false;
  const std::string folder = PellixStatic::mainArchivePath + "assets";
  if (!request->bytes().empty() && Files::makeFolders(folder) && Files::write(folder + "/tempAvatar", request->bytes()))
    UploadAvatar(location, asBytes(request->bytes()));
}

// ---- the dialog

void Setting_HeadIconDialog::onCreate() {
  setShowAnim(true);
  headIcon = node->child<HeadIcon>("HeadIcon");
  obj_Item = node->child("Item");
  obj_Item->setActive(false);
  gridAdapter = node->child<GridAdapter>("Scroll View/Grid");
  obj_Rect = node->child("Scroll View/Rect");
  PellixButtonClose::addButton(node.get(), 361, 286, [this](Node* clicked) { onEvent_Close(clicked); });
  addButtons();
}

void Setting_HeadIconDialog::addButtons() {
  const auto add = [this](SettingText words, BUTTON_COLOR colour, int y,
                          void (Setting_HeadIconDialog::*tapped)(Node*)) {
    PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, colour, textOf(words), -143, y,
                            std::bind_front(tapped, this));
  };
  const bool mayPick = Statics::ENABLE_CHANGENAME;
  add(SettingText::randomPicture, BUTTON_COLOR::NEW, mayPick ? -42 : -77, &Setting_HeadIconDialog::onEvent_Random);
  if (mayPick) add(SettingText::ownPicture, BUTTON_COLOR::NEW, -112, &Setting_HeadIconDialog::onEvent_ChangeImage);
  add(SettingText::usePicture, BUTTON_COLOR::YELLOR, mayPick ? -182 : -164, &Setting_HeadIconDialog::onEvent_SetMain);
}

void Setting_HeadIconDialog::setHeadIcon(int index) {
  avatarIndex = index;
  avatarFrameIndex = UserBean::own()->getUserData()->avatar_frame;
}

// Returns the frames to show. Those that the player owns come first, in the table's order.
static List<Ref<HeadIconRectItem_Data>> framesOnShow() {
  List<Ref<HeadIconRectItem_Data>> frames;
  int owned = 0;
  for (int place = 0; place < P_FrameDef::datas.size(); ++place) {
    const auto entry = make<HeadIconRectItem_Data>();
    entry->id = place;
    entry->def = P_FrameDef::datas[place];
    entry->isGet = UserBean::own()->getItemSum(Statics::TYPE_HEADRECT, entry->def->ID) > 0;
    if (!entry->isGet && !entry->def->display) continue;
    frames.add(entry);
    if (entry->isGet) std::swap(frames[owned++], frames[frames.size() - 1]);
  }
  return frames;
}

void Setting_HeadIconDialog::initList() {
  const auto frames = framesOnShow();
  GridAdapter::Entries entries;
  for (const auto& entry : frames) {
    entry->callObj = [this](Node* row) { setRectPosition(row); };
    entries.add(entry);
  }
  gridAdapter->setListData(entries, obj_Item.get(), GRID_TYPE_NONE, true);
  obj_Rect->setActive(false);
  const int worn = UserBean::own()->getUserData()->avatar_frame;
  for (const auto& entry : frames)
    if (entry->def->ID == worn) setRectPosition(entry->data_Object.get());
  gridAdapter->toStart();
}

void Setting_HeadIconDialog::setRectPosition(Node* row) {
  script = row->get<HeadIconRectItem>();
  obj_Rect->setPosition(row->position() + gridAdapter->node->position());
  obj_Rect->setActive(true);
  avatarFrameIndex = script->gridData.as<HeadIconRectItem_Data>()->def->ID;
}

void Setting_HeadIconDialog::onFrame() {
  DialogBehaviour::onFrame();
  if (!NetSender::isOnlogin) return;
  avatar = UserBean::own()->getAvatar(avatarIndex);
  headIcon->setImgNode(avatar->getImage(), avatarFrameIndex);
}

void Setting_HeadIconDialog::onEvent_Random(Node*) { start(this, getRandomAvatar(avatarIndex)); }

void Setting_HeadIconDialog::onEvent_ChangeImage(Node*) {
  Logger::Log("click poreHead index=" + std::to_string(avatarIndex));
  const bool mayMove = UserBean::own()->couldUseHeadPortrait();
  JniHandler::getInstance()->selectAvatarImage(mayMove, [mayMove, slot = avatarIndex](const Array<byte>& file) {
    NetSender::sendUploadAvatar(file, slot, mayMove && Avatar::IsGif(file),
                                [](int) { Logger::Log("上传头像over......"); });
  });
}

void Setting_HeadIconDialog::onEvent_SetMain(Node*) {
  if (avatar->isNoAvatar()) return UIHelp::showToast(textOf(SettingText::choosePictureFirst));
  NetSender::sendChangeAvatar(avatarIndex, closeAfterSuccess(this));
}

void Setting_HeadIconDialog::onEvent_Delect(Node*) { NetSender::sendDeleteAvatar(avatarIndex, {}); }
void Setting_HeadIconDialog::onEvent_Close(Node*) { UIHelp::removeNotification(this); }

void Setting_HeadIconDialog::saveChanges() {
  if (script && NetSender::isOnlogin) NetSender::send_Avatar_RectRevise(avatarFrameIndex, {});
}

}  // namespace game
