// One card of the browser: a blueprint, a free slot or a locked one.
#include "api/blueprints.h"
#include "defs/rows/restaurant.h"
#include "model/player/blocks/blueprints.h"
#include "player/user_bean.h"
#include "restaurant/decoration/blueprints/blueprint_manager.h"
#include "restaurant/decoration/blueprints/blueprint_texts.h"
#include "restaurant/decoration/blueprints/browser.h"
#include "restaurant/decoration/blueprints/details.h"
#include "restaurant/decoration/blueprints/thumbnails.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"

namespace game {

void BluePrintItem::initWidget() {
  label_Name = node->child<Label>("Name");
  label_Zan = node->child<Label>("Label_Zan");
  label_Time = node->child<Label>("Time");
  obj_Lock = node->child("lock");
  obj_close = node->child("close");
  tex = node->child<Picture>("Texture");
}

void BluePrintItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<BluePrintItem_Data>();
  setBluePrint(entry->bluePrint);
  if (!entry->isNeedRequest) return;
  const auto show = [row = Ptr(this), entry](const Ref<Record>& record) {
    if (!row) return;
    const auto fetched = record.as<PomBlueprint>();
    fetched->setState(entry->request_state);
    fetched->setFrom(entry->request_from);
    row->setBluePrint(fetched);
  };
  if (entry->request_from == PomBlueprint::FROM_MYPRINT)
    PomBluePrintManager::getInstance()->getMineBluePrint(entry->request_BluePrintId, show);
  else
    PomBluePrintManager::getInstance()->getCollectBluePrint(entry->request_BluePrintId, show);
}

static std::string captionOfCard(const Ref<PomBlueprint>& blueprint) {
  using namespace BlueprintTexts;
  if (!blueprint) return textOf(BlueprintText::loading);
  if (blueprint->getState() == PomBlueprint::state_Normal) return designerOf(*blueprint);
  return blueprint->getState() == PomBlueprint::state_Null ? textOf(BlueprintText::freeSlot) : Lan::locked;
}

void BluePrintItem::setBluePrint(const Ref<PomBlueprint>& bluePrint) {
  this->bluePrint = bluePrint;
  const bool isReal = bluePrint && bluePrint->getState() == PomBlueprint::state_Normal;
  const bool isOwn = isReal && bluePrint->getFrom() == PomBlueprint::FROM_MYPRINT;
  label_Name->setText(captionOfCard(bluePrint));
  obj_Lock->setActive(bluePrint && bluePrint->getState() == PomBlueprint::state_Lock);
  obj_close->setActive(isOwn || (isReal && bluePrint->getFrom() == PomBlueprint::FROM_MYCOLLECT));
  label_Time->node->setActive(isReal && !isOwn);
  label_Zan->node->setActive(isReal);
  if (!isReal) return;
  label_Time->setText(filled("{0}x{1}  ", bluePrint->area_x, bluePrint->area_y) + BlueprintTexts::dateOf(*bluePrint));
  label_Zan->setText(std::to_string(bluePrint->like_sum));
  bluePrint->getThumbTexture([picture = tex](const Ref<Record>& texture) {
    if (picture) picture->setTexture(texture.as<Texture>());
  });
}

// ---- taps

static void offerNextBlueprintSlot() {
  const int level = ownBlueprints().level;
  const Ref<BlueprintLimitDefBean> next = BlueprintLimitDef::getLimitBean(level + 1);
  if (!next) return UIHelp::showToast("error");
  UIHelp::showBlueUnlockDialog(next, [level](int currency) {
    NetSender::send_BluePrint_Expand(currency, [](int) { BluePrintDialog::refreshMineBluePrint(); }, level);
  });
}

void BluePrintItem::onEvent_Click(Node*) {
  if (!bluePrint) return;
  if (bluePrint->getState() == PomBlueprint::state_Normal)
    UIHelp::showBluePrintDetailsDialog(bluePrint, BluePrintDetailsDialog::TYPE_SEE, nullptr);
  if (bluePrint->getState() == PomBlueprint::state_Lock) offerNextBlueprintSlot();
}

void BluePrintItem::onEvent_Delete(Node*) {
  if (bluePrint) askToRemoveBlueprint(bluePrint);
}

void askToRemoveBlueprint(const Ref<PomBlueprint>& blueprint, std::function<void()> removed) {
  const int from = blueprint->getFrom();
  const auto forget = [=](int) {
    if (removed) removed();
    if (from == PomBlueprint::FROM_MYPRINT) {
      PomBluePrintManager::getInstance()->delMineBluePrint(blueprint);
      BluePrintDialog::refreshMineBluePrint();
    } else {
      PomBluePrintManager::getInstance()->delCollectBluePrint(blueprint);
      BluePrintDialog::refreshCollectBluePrint();
    }
  };
  UIHelp::showTip(textOf(BlueprintText::removeIt), Lan::but_yes, Lan::but_no, [=](int button) {
    const bool isOwn = from == PomBlueprint::FROM_MYPRINT || from == PomBlueprint::FROM_MYCOLLECT;
    if (button == Tip::TIP_CONFIRM && isOwn) NetSender::send_BluePrint_Del(blueprint->id, forget);
  });
}

}  // namespace game
