/*
 * Draws three kinds of list entry: a story with its banner and reward, a picture from a story, and
 * a spoken line. Each entry takes its bean from the list's data in `initItem`, and a tap passes
 * that bean on to the story player or to `WuLayer`. Textures are loaded on first use and kept in
 * static maps, so cells that are filled again don't load them anew.
 */
#include "staff/room/facts/fact_cards.h"

#include "api/story.h"
#include "common/installation.h"
#include "defs/rows/staff.h"
#include "engine/values/texts.h"
#include "model/player/blocks/staff.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "text/names/trade.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- a story's row

Ref<Texture> StoryItem::getTextureFromBuffer(const std::string& key) {
  // The lookup adds an empty entry for a new key, and the reference lets the load below fill it in
  // place. If a load gives null, the next call tries again.
  Ref<Texture>& known = textureBuffers[key];
  if (!known) known = ResManager::getTex11(PellixStatic::luaresRoot + key);
  return known;
}

void StoryItem::onStart() {
  GridItem::onStart();
  texdi->setTexture(getTextureFromBuffer("d0"));
  UIUntils::setLabelEffect(weijiesuolabel.get(), 16);
  UIUntils::setLabelEffect(jieshaolabal.get(), 41);
  styleCaption(yilingqu, 46, 26);
  addClickHandler(this, &StoryItem::onEvent_button, {but});
}

void StoryItem::initItem(const Ref<GridItem_Data>& data) {
  constexpr int kFieldsOfAReward = 3;
  constexpr float kAboveTheCondition = 12;
  mydata = data.as<StoryItem_Data>();
  const StaffStoryLockBean& story = *mydata->bean;
  const bool locked = story.lockflag;
  btlabel->setText(story.def->Name);
  // A locked story's title moves up to y = 12 to make room for the condition under it. An unlocked
  // one sits at 0, and x stays as it was.
  btlabel->node->setPosition({btlabel->node->position().x, locked ? kAboveTheCondition : 0});
  jieshaolabal->setText(locked && story.lockbyunlockscript ? textOf(RoomText::needsEarlierStory)
                                                           : story.def->UnlockDesc);
  toptex->setTexture(getTextureFromBuffer(story.def->banner));
  jiangli->setReward(make<RewardBean>(story.def->Rewards, kFieldsOfAReward), {});
  butlabel->setText(textOf(story.lingleflag ? RoomText::watchAgain : RoomText::watch));
  but->get<Sprite>()->setSprite(story.lingleflag ? "button_mint" : "button_yellow");
  // Each part is switched in both cases, so a cell that gets another story keeps nothing from the
  // one before.
  for (const auto& part : {suo, jieshaolabal->node, weijiesuolabel->node}) part->setActive(locked);
  for (const auto& part : {but, toptex->node}) part->setActive(!locked);
  xinjuqingnode->setActive(!locked && !story.lookoverflag);
  yilingqu->setActive(!locked && story.lingleflag);
}

void StoryItem::onEvent_button(Node*) {
  const WuLayer& room = *WuLayer::instance;
  // The facts page, the dialogue node and both forms of the girl are hidden before the story
  // starts.
  for (const auto& part : {room.wuxinxinode->node, room.dhnode, room.npcfacelayer->node, room.npclihuilayer})
    part->setActive(false);
  Story::loadluasjjq(mydata->bean->def->Script, jiangli->bean, mydata->bean);
}

// ---- a picture's card

GridAdapter::Entries CGCard::entriesOf(const Rows<Staff_CGBean>& pictures, int firstNumber, int step) {
  // The place is `firstNumber + step * id`. For id 2, the album (0, 1) gives 2 and a girl's own
  // list (-1, -1) gives -3, so the sign tells the two lists apart.
  return entriesFor<CGCard_Data>(pictures, [&](auto& card, const auto& picture) {
    card.bean = picture;
    card.suchemeID = firstNumber + step * card.id;
  });
}

void CGCard::onCreate() { addClickHandler(this, &CGCard::onEvent_button, {node}); }

void CGCard::initItem(const Ref<GridItem_Data>& data) {
  if (const auto card = data.as<CGCard_Data>(); card->bean) setBean(card->bean, card->suchemeID);
}

void CGCard::setBean(const Ref<Staff_CGBean>& picture, int place) {
  bean = picture;
  index = place;
  tophei->setActive(false);
  juqingname->setText(StaffStoryDef::datas[bean->StoryID]->Name);
  if (jiesuo()) juqingname->node->setActive(true);
  // An unlocked picture uses the "_icon" file, a locked one "_icon2". The key changes with the
  // state, so a card drawn again after its story gets the other texture.
  const std::string key = bean->ResourceName + (jiesuo() ? "_icon" : "_icon2");
  Ref<Texture>& known = SelectRenNode::textureBuffers[key];
  if (!known) known = ResManager::getTexJPG("luares/cg/" + key + (ResManager::halftexflag ? "_s" : ""));
  lihui->setTexture(known);
}

// Reads the player's list on each call, so redrawing a card is enough to show a newly finished
// story.
bool CGCard::jiesuo() const {
  return UserBean::own()->gameData->staffBlock->staffStoryRewardedList.contains(bean->StoryID);
}

void CGCard::onEvent_button(Node*) {
  // A locked picture only gives a hint that names the girl and the story, and its "new" flag
  // stays.
  if (!jiesuo()) {
    const std::string hint = replaced(textOf(DishText::afterStory), "{0}", StaffStoryDef::datas[bean->StoryID]->Name);
    UIHelp::showTip(StaffDef::datas[bean->StaffID]->Name + hint, Lan::but_confirm, "", {});
    return;
  }
  bean->newflag = false;
  // The chooser gets this card's place before the picture opens; it is negative if the card came
  // from a girl's own list.
  WuLayer::instance->selectrennode->nowindex = index;
  WuLayer::instance->showcg(bean);
}

// ---- the card of a spoken line

void SoundCard::onCreate() { addClickHandler(this, &SoundCard::onEvent_button, {node}, nullptr); }

void SoundCard::initItem(const Ref<GridItem_Data>& data) {
  // Data without a line leaves the card as it is.
  if (const auto card = data.as<SoundCard_Data>(); card->bean) setBean(card->bean, card->suchemeID);
}

void SoundCard::setBean(const Ref<Staff_DialogBean>& line, int place) {
  bean = line;
  index = place;
  label->setText(line->Name);
}

void SoundCard::onEvent_button(Node*) { WuLayer::instance->setdh(bean); }

}  // namespace game
