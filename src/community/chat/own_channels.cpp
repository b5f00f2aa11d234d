#include "community/chat/own_channels.h"

#include "api/feedback.h"
#include "community/chat/chat_dialog.h"
#include "community/chat/chat_requests.h"
#include "defs/rows/sensitive_words.h"
#include "engine/values/texts.h"
#include "model/beans/extra_info.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

static constexpr const char* kDigitsOnly = "请输入纯数字的密码";

static Chat_Panel_World& publicTab() { return *ChatDialogInterface::instance->obj_Public; }

template <class Panel>
static void addBigButton(Node* parent, const char* name, BUTTON_COLOR colour, const std::string& caption, int y,
                         Panel* panel, void (Panel::*onClick)(Node*)) {
  const auto click = [=](Node* button) { (panel->*onClick)(button); };
  PellixButton::addButton(parent, BUTTON_SIZE::BIG, colour, caption, 0, y, click)->node->name = name;
}

// ---- the list of joined channels

void Channel_ListDialog::onCreate() {
  instance = this;
  initChannel();
}

void Channel_ListDialog::initChannel() {
  channel_Items.clear();
  PlatformTools::clearChildImmediate(grid->node.get(), true);
  for (const auto& joined : UserBean::own()->gameData->channelList) channel_Items.add(addChannelItem(joined));
  setChannel(Chat_Panel_World::selectSubChannelID);
  if (channel_Items.size() < ChatRules::mostChannels) addChannelItem(nullptr);
  grid->layout();
}

Channel_Item* Channel_ListDialog::addChannelItem(const Ref<PomPublicChannel>& channel) {
  auto* item = addChild(grid->node.get(), obj_Item.get())->get<Channel_Item>();
  item->node->name = channel ? std::to_string(channel->id) : "Create";
  item->node->setActive(true);
  if (channel)
    item->setItem(channel, [](int id) { publicTab().showChannel(id); });
  else
    item->setItem(ChatRecordBean::CHANNEL_PUBLIC, Channel_Item::NO_CHANNEL, Lan::create,
                  [](int) { publicTab().showCreate(); });
  return item;
}

Channel_Item* Channel_ListDialog::setChannel(int channel) {
  Channel_Item* chosen = nullptr;
  for (const Ptr<Channel_Item>& item : channel_Items) {
    item->setSelected(item->subChannel == channel);
    if (item->subChannel == channel) chosen = item.get();
  }
  return chosen;
}

void Channel_ListDialog::onEvent_ClickSearch(Node*) { publicTab().showSearch(); }

// ---- the details of one channel

void Channel_DetailsDialog::onCreate() {
  addBigButton(node.get(), "Leave", BUTTON_COLOR::RED, Lan::removeChannel, -125, this,
               &Channel_DetailsDialog::onEvent_Remove);
}

void Channel_DetailsDialog::setChannelDetails(const Ref<PomPublicChannel>& shown) {
  bean = shown;
  label_ID->setText(std::to_string(bean->id));
  label_Name->setText(bean->name);
  label_Pwd->setText(bean->pwd.empty() ? "" : "••••••");
  node->child("Eye")->setActive(!bean->pwd.empty());
}

void Channel_DetailsDialog::onEvent_ShowPwd(Node*) { label_Pwd->setText(bean->pwd); }

void Channel_DetailsDialog::onEvent_Remove(Node*) {
  NetSender::send_Channel_Remove(bean->id, [tab = Ptr(&publicTab()), left = bean->id](int) {
    // The player may have opened another channel before the reply.
    const bool isStillShown = Chat_Panel_World::selectSubChannelID == left;
    if (tab && isStillShown) tab->showChannel(ChatRecordBean::subChannels.first());
  });
}

// ---- finding and joining

void Channel_SeachDialog::onCreate() {
  closeButton = PellixButtonClose::addButton(node.get(), 142, 165, [this](Node* button) { backSearch(button); });
  addBigButton(obj_SearchBar.get(), "Search", BUTTON_COLOR::YELLOR, Lan::search, -183, this,
               &Channel_SeachDialog::onEvent_Search);
  addBigButton(obj_SearchResult.get(), "Join", BUTTON_COLOR::YELLOR, Lan::imInter, -105, this,
               &Channel_SeachDialog::onEvent_imInter);
  initSearch();
}

void Channel_SeachDialog::showPage(bool ofResult) {
  showResult = ofResult;
  obj_SearchBar->setActive(!ofResult);
  obj_SearchResult->setActive(ofResult);
  closeButton->node->setActive(ofResult);
}

void Channel_SeachDialog::initSearch() {
  input_Search->setText("");
  showPage(false);
}

void Channel_SeachDialog::initSearchResult(const Ref<PomPublicChannel>& found) {
  channel = found;
  input_Pwd->setText("");
  showPage(true);
  obj_Pwd->setActive(!channel->pwd.empty());
  obj_PwdFlag->setActive(!channel->pwd.empty());
  label_SearchItem->setText(channel->name);
}

void Channel_SeachDialog::onEvent_Search(Node*) {
  const std::string typed = trimmed(input_Search->text());
  if (typed.empty()) return UIHelp::showToast("请输入要搜索的频道ID");
  const std::optional<int> id = wholeNumberIn(typed);
  if (!id) return UIHelp::showToast("请输入纯数字的ID");
  NetSender::send_Channel_Search(*id, [panel = Ptr(this)](const Ref<PomPublicChannel>& found) {
    if (panel) panel->initSearchResult(found);
  });
}

void Channel_SeachDialog::onEvent_imInter(Node*) {
  const bool isLocked = !channel->pwd.empty();
  const std::string password = isLocked ? trimmed(input_Pwd->text()) : "";
  if (isLocked && password.empty()) return UIHelp::showToast("请输入密码");
  if (isLocked && !wholeNumberIn(password)) return UIHelp::showToast(kDigitsOnly);
  NetSender::send_Channel_Inter(channel->id, password, {});
}

// ---- creating a channel

void Channel_CreateDialog::onCreate() {
  addBigButton(node.get(), "Found", BUTTON_COLOR::YELLOR, Lan::create, -110, this,
               &Channel_CreateDialog::onEvent_Create);
}

void Channel_CreateDialog::onEvent_Create(Node*) {
  const std::string name = SensitiveWords::replaceIllegalWord2Level(trimmed(input_Name->text()));
  const std::string password = trimmed(input_Pwd->text());
  if (name.empty()) return UIHelp::showToast("请输入频道名称");
  if (length16(name) > ChatRules::longestChannelName) return UIHelp::showToast("频道名称过长");
  if (!password.empty() && length16(password) != ChatRules::passwordLength) return UIHelp::showToast("请输入6位密码");
  // The dialog for joining accepts only digits, so nobody could join with another password.
  if (!ChatRules::isAllDigits(password)) return UIHelp::showToast(kDigitsOnly);
  NetSender::send_Channel_Create(name, password, {});
}

}  // namespace game
