#include "community/mail/mail_item.h"

#include "api/feedback.h"
#include "api/friends.h"
#include "api/visits.h"
#include "common/logger.h"
#include "community/mail/mail_requests.h"
#include "community/mail/mailbox.h"
#include "defs/date.h"
#include "engine/touch/collider.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"
#include "model/beans/tasks/jobs.h"
#include "staff/cards/staff_thumb.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace {

constexpr int kInnerButton = 232, kOuterButton = 382;
constexpr float kRowButtonScale = 0.8f;  // smaller, because a row can have two buttons

using enum LetterText;
constexpr LetterText take{-1}, noButton{-2};  // the caption of `take` is `Lan::but_getReward`

struct RowButton {
  LetterText caption = noButton;
  BUTTON_COLOR colour = BUTTON_COLOR::YELLOR;
  int x = kOuterButton;
};
struct RowLayout {
  const char* group;
  RowButton first, second;
};
constexpr RowLayout kRowLayouts[] = {
    {"Iem_Contrim", {}, {confirm, BUTTON_COLOR::PAPER}},
    {"Item_Revice", {}, {receive}},
    {"Item_Revice", {look, BUTTON_COLOR::NEW, kInnerButton}, {ignore, BUTTON_COLOR::PAPER}},
    {"Item_Revice", {}, {take}},
    {"Item_Revice", {}, {confirm, BUTTON_COLOR::PAPER}},
    {"Item_Revice", {giveBack, BUTTON_COLOR::NEW, kInnerButton}, {take}},
    {"Item_Agree_Ignore", {agree}, {decline, BUTTON_COLOR::PAPER, kInnerButton}},
};

int rowKindOf(int mailType) {
  switch (mailType) {
    case Mail::TYPE_SYSTEM_REWARD:
    case Mail::TYPE_REWARD_OVERFLOW: return MailItem::PARCEL;
    case Mail::TYPE_USER_WISH_HELP: return MailItem::WISH;
    case Mail::TYPE_USER_WISH_REWARD:
    case Mail::TYPE_USER_PK: return MailItem::PRIZE;
    case Mail::TYPE_USER_HELP_RESEARCH: return MailItem::THANKS;
    case Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND: return MailItem::GIFT;
    case Mail::TYPE_SYSTEM_BORROW_STAFF:
    case Mail::TYPE_SYSTEM_REQUEST_WORK: return MailItem::REQUEST;
    default: return mailType >= 0 && mailType <= Mail::TYPE_SYSTEM_USE_STAFF_REPLY ? MailItem::NOTE : -1;
  }
}

PellixButton* addRowButton(Node* group, const RowButton& plan, const char* name, ClickCallback onClick) {
  if (plan.caption == noButton) return nullptr;
  const std::string& caption = plan.caption == take ? Lan::but_getReward : textOf(plan.caption);
  auto* button = PellixButton::addButton(group, BUTTON_SIZE::NORMAL, plan.colour, caption, plan.x, 0, onClick);
  button->node->name = name;
  button->node->setScale(kRowButtonScale);
  touch(button->node.get()).series = caption;
  if (plan.caption == receive || plan.caption == take) ButtonState::of(button->node).claim();
  return button;
}

}  // namespace

// ---- showing

void MailItem::initWidget() {
  obj_New = node->child("New");
  imgNode = node->child<HeadIcon>("rankIcon");
  touch(imgNode->node.get()).click.set(this, &MailItem::onEvent_clickHead);
}

void MailItem::initItem(const Ref<GridItem_Data>& data) {
  const Ref<MailItemBean> entry = data.as<MailItemBean>();
  setMailBean(entry->bean, entry->use_type, false);
}

void MailItem::setMailBean(const Ref<MailBean>& shown, int useType, bool isRefresh) {
  bean = shown;
  mail = shown->mail;
  refreshButton();
  if (!bean->avatar) bean->avatar = UserBean::own()->friends.takePictureOf(mail->from_user_id);
  uiUpdate();
  label_Title = obj_Item->child<Label>("Bg/Title");
  label_Time = obj_Item->child<Label>("Bg/time");
  if (!isRefresh) label_Content = obj_Item->child<Label>("Bg/content");
  label_Content2 = obj_Item->child<Label>("Bg/content2");
  label_Content2->node->setActive(false);
  label_Title->setText(mail->title);
  label_Time->setText(Date(mail->time, true).toString());
  label_Content->setText(UIUntils::withoutColours(mail->content));
  if (!isRefresh) addAttachReward(useType);
  if (!isRefresh) letLongLetterScroll();
  obj_New->setActive(mail->status == Mail::STATUS_UNREAD);
}

// If a long text would be printed too small to read, puts it into a scrollable area of the label's size instead.
void MailItem::letLongLetterScroll() {
  constexpr int smallestLetters = 19;
  if (label_Content->printedFontSize() >= smallestLetters) return;
  const Rect place = label_Content->area();
  const Vec2 middle = Vec2(label_Content->node->position()) + place.centre();
  auto* window =
      PrefabLoader::add<Panel>(label_Content->node->parent(), "Mail/LongLetter", int(middle.x), int(middle.y));
  window->setBaseRegion({0, 0, place.width, place.height});
  window->setDepth(label_Content->panel()->depth() + 1);
  label_Content->node->setParent(window->node.get());
  label_Content->node->setPosition({-place.width / 2, place.height / 2});
  label_Content->setPivot(Pivot::topLeft);
  label_Content->setFit(LabelFit::growHeight);
  label_Content->setFontSize(smallestLetters);
  const Rect letter = label_Content->area();
  auto* grip = label_Content->node->ensure<Collider>();
  grip->centre = letter.centre();
  grip->size = {letter.width, letter.height};
  window->node->get<ScrollView>()->reset();
}

void MailItem::refreshButton() {
  for (const Ptr<PellixButton>& button : {button1, button2})
    if (button) destroy(button->node.get());
  const int kind = rowKindOf(mail->type);
  if (kind < 0) return;
  RowLayout layout = kRowLayouts[itemType = kind];
  if (kind == GIFT && mail->status == Mail::STATUS_REWARD_OBTAINED) layout.second = {discard, BUTTON_COLOR::RED};
  obj_Item = node->child(layout.group);
  obj_Item->setActive(true);
  button1 = addRowButton(obj_Item.get(), layout.first, "button1", [this](Node* by) { onEvent_but_Button1(by); });
  button2 = addRowButton(obj_Item.get(), layout.second, "button2", [this](Node* by) { onEvent_but_Button2(by); });
  if (kind == REQUEST) addStaffCard();
}

void MailItem::addStaffCard() {
  if (!mail->attachment->staff || obj_Item->find("Card")) return;
  const auto girl = make<StaffBean>();
  girl->setUserStaff(mail->attachment->staff);
  auto* card = PrefabLoader::add<StaffThumb>(obj_Item.get(), "Staff/StaffHeadCard", -456, 0);
  card->node->name = "Card";
  card->shrinkTo(0.6f);
  card->setStaffBean(girl, nullptr, SHOW_TYPE_JOB, GIVEN_SOLO, {});
}

void MailItem::addAttachReward(int useType) {
  const bool showsItems = useType == MailInteface::USE_TYPE_SYS || useType == MailInteface::USE_TYPE_STORAGE;
  if (!showsItems || mail->attachment->reward.empty()) return;
  const int aside = button1 ? kOuterButton - kInnerButton : 0;  // moves left if a second button takes its usual place
  auto* cell = PrefabLoader::add<RewardItem_Count>(node.get(), "Tip/RewardItem_Count", 320 - aside, 0);
  cell->node->setScale(0.86f);
  cell->setReward(mail->attachment->reward.first(), {});
  label_Content->setWidth(label_Content->width() - aside);
}

void MailItem::uiUpdate() {
  if (bean && bean->avatar) imgNode->setImgNode(bean->avatar->getImage(), mail->from_avatar_frame);
}

// ---- answering

void MailItem::onEvent_clickHead(Node*) { UIHelp::showPlayerInfo(mail->from_user_id); }

void MailItem::onEvent_but_Button1(Node*) {
  mail->setRead();
  switch (mail->type) {
    case Mail::TYPE_SYSTEM_BORROW_STAFF: return setStatus(Mail::STATUS_BORROW_ACCEPTED);
    case Mail::TYPE_SYSTEM_REQUEST_WORK: return answerApplication();
    case Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND: return returnGift();
    case Mail::TYPE_USER_WISH_HELP:
      if (mail->attachment->reward.empty()) UIHelp::showToast(textOf(LetterText::wishWithdrawn));
  }
}

void MailItem::onEvent_but_Button2(Node*) {
  mail->setRead();
  if (mail->type == Mail::TYPE_SYSTEM_BORROW_STAFF) return setStatus(Mail::STATUS_BORROW_REFUSED);
  if (mail->type == Mail::TYPE_SYSTEM_REQUEST_WORK) return setStatus(Mail::STATUS_REQUEST_REFUSED);
  if (mail->hasClaimableItems() && mail->status != Mail::STATUS_REWARD_OBTAINED) return claim();
  if (!mail->hasClaimableItems() || itemType == GIFT) return setStatus(Mail::STATUS_DELETED);
  NetSender::sendUpdateMailStatus(mail, Mail::STATUS_DELETED, [](int) { MailInteface::refulshMail(); });
}

void MailItem::answerApplication() {
  Logger::Log("furniture_y " + std::to_string(mail->counterRow()));
  const Ref<PomWork> work = UserBean::own()->help.getPomWorkbyPlaceY(mail->counterRow());
  if (!work || !work->isAgree()) return acceptWorkRequest(mail);
  if (isWorkDone(*work)) return MailInteface::offerToCollect({work});
  UIHelp::showToast(textOf(MailText::counterIsBusy));
}

void MailItem::acceptWorkRequest(const Ref<Mail>& request) {
  NetSender::sendUpdateMailStatus(request, Mail::STATUS_REQUEST_ACCEPTED, thenUpdate());
}

void MailItem::returnGift() {
  if (mail->getExtraInfo("sendBack", "false") == "true") return UIHelp::showToast(textOf(LetterText::giftReturned));
  Visits::addFreeGift(UIHelp::showGiveGift(mail->from_user_id), mail);
}

void MailItem::claim() { NetSender::sendGetMailReward(mail, thenUpdate()); }
void MailItem::setStatus(int status) { NetSender::sendUpdateMailStatus(mail, status, thenUpdate()); }

// Returns the callback that updates the row after a reply. If new mail has arrived meanwhile, the row may be gone; then
// the list is filled again.
callbackInt MailItem::thenUpdate() {
  return [row = Ptr(this)](int) {
    if (row)
      row->updateClick();
    else
      MailInteface::refulshMail();
  };
}

void MailItem::updateClick() {
  if (!mail->isVisible()) return MailInteface::removeMailItem(this);
  setMailBean(bean, gridData.as<MailItemBean>()->use_type, true);
}

}  // namespace game
