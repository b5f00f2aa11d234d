#include "family/hall/hall_mail.h"

#include "api/friends.h"
#include "defs/date.h"
#include "family/family_requests.h"
#include "text/lan.h"
#include "ui/blocks/lists/entries.h"

namespace game {

// ---- one mail

void FamilyHoleMailItem::setMailBean(const Ref<PomFamilyMail>& shown) {
  mail = shown;
  obj_Item->setActive(true);
  PlayerHead::in(*imgNode).showPlayer(mail->fromUserId, mail->fromAvatarFrame, Avatar::SIZE_MEDIUM);
  label_Title->setText(UIUntils::withoutColours(mail->title));
  label_Content->setText(UIUntils::withoutColours(mail->content));
  label_Time->setText(Date(mail->createTime, true).toString());
  obj_New->setActive(mail->status == PomFamilyMail::FAMILY_MAIL_STATUS_OK);
  if (!button1) addButtons();
}

void FamilyHoleMailItem::addButtons() {
  const auto add = [this](BUTTON_COLOR colour, const std::string& word, int x, auto tapped) {
    auto* button =
        PellixButton::addButton(obj_Item.get(), BUTTON_SIZE::NORMAL, colour, word, x, 0, std::bind_front(tapped, this));
    button->node->setScale(0.8f);  // smaller, so that two buttons don't overlap
    touch(button->node.get()).series = word;
    return button;
  };
  if (mail->type == PomFamilyMail::FAMILY_MAIL_TYPE_NOTICE)
    button1 = add(BUTTON_COLOR::YELLOR, Lan::but_confirm, 382, &FamilyHoleMailItem::onEvent_but_Button1);
  if (mail->type != PomFamilyMail::FAMILY_MAIL_TYPE_REQUEST) return;
  button1 = add(BUTTON_COLOR::YELLOR, "同意", 232, &FamilyHoleMailItem::onEvent_but_Button1);
  button2 = add(BUTTON_COLOR::PAPER, "拒绝", 382, &FamilyHoleMailItem::onEvent_but_Button2);
}

void FamilyHoleMailItem::answer(int status) {
  const Ptr<FamilyHoleMailItem> row = this;
  FamilyNetSender::send_Family_MailTake(ownFamily().family->id, mail->id, status, [row](int code) {
    const auto box = FamilyHoleMailIntefac::getInstance();
    if (code == Callback::SUCCESS && row && box) box->delMail(row.get());
  });
}

void FamilyHoleMailItem::onEvent_clickHead(Node*) { UIHelp::showPlayerInfo(mail->fromUserId); }

// ---- the mailbox

FamilyHoleMailIntefac* UIHelp::showFamilyMail() { return open<FamilyHoleMailIntefac>("TavrFamily/FamilyHoleMail"); }

void FamilyHoleMailIntefac::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(593, 355);
  init();
  grid->refillOnChange([this] { renew(); }, ownFamily().mails);
}

void FamilyHoleMailIntefac::orderMailbyTime(List<Ref<PomFamilyMail>>& mails) {
  exchangeSort(mails, [](auto& one, auto& other) { return one->createTime < other->createTime; });
}

static List<Ref<PomFamilyMail>> waitingMails() {
  auto waiting = rowsWith(ownFamily().mails, [](auto& mail) {
    return mail.status != mail.FAMILY_MAIL_STATUS_AGREED && mail.status != mail.FAMILY_MAIL_STATUS_REFUSED;
  });
  FamilyHoleMailIntefac::orderMailbyTime(waiting);
  return waiting;
}

void FamilyHoleMailIntefac::init() {
  constexpr auto mailOf = &FamilyHoleMailItem_Data::mail;
  refillKeepingRows(*grid, entriesHolding(waitingMails(), mailOf), mailOf, obj_Item);
}

// Builds the rows again only if there are other mails, because the player's next tap could hit the wrong row.
void FamilyHoleMailIntefac::renew() {
  if (showsExactly(*grid, waitingMails(), &FamilyHoleMailItem_Data::mail)) return;
  init();
  readAll();
  if (grid->getDataList().empty()) UIHelp::removeNotification(this);
}

void FamilyHoleMailIntefac::readAll() {
  List<int> unread;
  for (const auto& mail : ownFamily().mails)
    if (!UserBean::own()->gameData->familyBlock->Contains(mail->id)) unread.add(mail->id);
  if (!unread.empty()) FamilyNetSender::send_Family_ReadMails(unread, {});
}

void FamilyHoleMailIntefac::delMail(FamilyHoleMailItem* item) {
  grid->removeItem(item);
  if (grid->getDataList().empty()) UIHelp::removeNotification(this);
}

}  // namespace game
