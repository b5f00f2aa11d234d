// The bubbles that people, cats and furniture have in common.

#include "anim/skeleton/apaint_node_skel.h"
#include "anim/skeleton/flourish.h"
#include "api/teaching.h"
#include "defs/reading/cells.h"
#include "defs/rows/staff.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "player/user_info_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/role.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- creation

template <class T>
static T* addToBubble(PaintNode& bubble, const std::string& prefab, const std::string& name, Vec2 at, float scale) {
  // `newPrefab` itself reports a missing template, so the part isn't checked for null here.
  T* part = newPrefab<T>(prefab);
  part->node->name = name;
  part->node->setParent(bubble.node.get());
  part->node->setPosition(at);
  part->node->setScale(scale);
  return part;
}

// Starts hidden, so whoever sets a text must also activate the node.
static Label* addCaption(PaintNode& bubble, const std::string& name) {
  Label* caption = addToBubble<Label>(bubble, "ulabel", name, {-2, -22}, 0.8f);
  caption->node->setActive(false);
  return caption;
}

// The size belongs to the Picture, while the image is set later through the ImgNode. Both sit on
// the same node, so either one leads to the other.
static ImgNode* addPortrait(PaintNode& bubble, const std::string& name, Vec2 at, int size) {
  Picture* picture = addToBubble<Picture>(bubble, "yuantex", name, at, 1);
  picture->setSize(size, size);
  return picture->node->ensure<ImgNode>();
}

// The icon hangs under the bubble's node, which is why `setbiaoqingpao` and `bqpaologic` switch
// just the bubble on and off.
void Role::createbqnode() {
  bqpaopaintnode = Bubble::add(agroot1.get(), "bqpaopaintnode", Bubble::tinted, qipaohigh, Overhead::mood);
  bqpaoiconpaintnode = Bubble::addPicture(bqpaopaintnode->node.get(), Bubble::file, Bubble::icons, 2, {});
}

Label* Role::addTalkText(PaintNode& bubble) {
  // The width is 9 * 22 + 12 = 210, room for nine letters as wide as the font size. Longer text
  // makes the label grow in height.
  constexpr int style = 13, size = 22, width = 9 * size + 12;
  Label* text = addToBubble<Label>(bubble, "ulabel", "Label", {}, 1);
  UIUntils::setLabelEffect(text, style, size);
  text->setFit(LabelFit::growHeight);
  text->setWidth(width);
  return text;
}

// The caller chooses the root here, whereas the other bubbles in this file go under `agroot1`.
void Role::creatdhnode(Node* root) {
  duihuapaopaintnode = Bubble::add(root, "duihuapaopaintnode", Bubble::speech, qipaohigh, Overhead::speech);
  duihualabel = addTalkText(*duihuapaopaintnode);
  duihuapaovisible = false;
}

void Role::createBurst(int high) {
  // Both `creatzuocaisjnode` and `creatsjnode` ask for a burst. An actor with both bubbles shares
  // one, at the height given by the first call.
  if (paobaopaintnode) return;
  paobaopaintnode = Bubble::add(agroot1.get(), "paobaopaintnode", Bubble::burst, high, Overhead::burst);
  paobaopaintnode->lastframestop = false;
  // The burst hides itself when its action ends, so its node has to be activated again before the
  // next one can be seen.
  paobaopaintnode->onFinished.add(this, [this] { paobaopaintnode->node->setActive(false); });
}

void Role::creatzuocaisjnode(int high) {
  PaintNode& bubble = *Bubble::add(agroot1.get(), "shejiaopaopaintnode", Bubble::tinted, high, Overhead::underWay);
  zuocaishejiaopaopaintnode = &bubble;
  zuocaishejiaopaolabel = addCaption(bubble, "shejiaopaolabel");
  // No field of Role keeps the ring, so its name is the way to find it under the bubble.
  addChild(bubble.node.get(), templateNode("Prefabs/workring"))->name = "ring";
  zuocaishejiaocaipaintnode = Bubble::addPicture(bubble.node.get(), "Obj_Dish.bin", 1, 2, {0, 29});
  zuocaishejiaocaipaintnode->node->name = "shejiaocaipaintnode";
  zuocaishejiaocaipaintnode->node->setScale(0.78f);
  zuocaishejiaocaipaintnode->node->setActive(false);
  zuocaishejiaotiaowendian = addToBubble<tiaowendian>(bubble, "tiaowendian", "shejiaotiaowendian", {0, 3}, 0.8f);
  zuocaishejiaotiaowendian->node->setActive(false);
  createBurst(high);
}

void Role::creatsjnode(int high) {
  // This bubble can hang under the same root as the one from `creatzuocaisjnode`. The 1 at the end
  // of the names tells the two sets apart.
  PaintNode& bubble = *Bubble::add(agroot1.get(), "shejiaopaopaintnode1", Bubble::tinted, high, Overhead::asks);
  shejiaopaopaintnode = &bubble;
  shejiaopaopaintnodeqian = Bubble::addPicture(bubble.node.get(), Bubble::file, Bubble::icons, 10, {});
  shejiaopaopaintnodeqian->node->name = "shejiaopaopaintnodeqian1";
  shejiaoimg = addPortrait(bubble, "shejiaoicon1", {0, 5}, 105);
  // Icon and image are two components of one node, so hiding the node of one hides the other as
  // well.
  shejiaoicon = shejiaoimg->node->get<Picture>();
  shejiaopaolabel = addCaption(bubble, "shejiaopaolabel1");
  createBurst(high);
}

void Role::creatlfnode(int high) {
  laifangpaopaintnode = Bubble::add(agroot1.get(), "laifangpaopaintnode", Bubble::tinted, high, Overhead::wishes);
  laifangimg = addPortrait(*laifangpaopaintnode, "laifangicon", {0, 6}, 95);
}

void Role::creatxgnode() {
  xgpaintnode = newPrefab<APaintNodeSkel>("vapaintnodeskel");
  xgpaintnode->create1(agroot.get(), "Eff", "Eff");
  xgpaintnode->playAction(Flourish::flash, true);
  // The action is already set, but the flash stays out of sight until its node is activated.
  xgpaintnode->node->setActive(false);
}

// ---- a feeling

void Role::setbiaoqingpao(bool shown, int iconAction, int iconFrame, int maxValue) {
  // Talk and feeling are both created at `qipaohigh`, so they would cover each other. The feeling
  // wins.
  if (Bubble::isShown(duihuapaopaintnode)) {
    duihuapaopaintnode->node->setActive(false);
    duihuapaodelay = 0;  // ends the talk, which would otherwise be shown again in the next frame
  }
  // Goes back to the opening action, so a bubble that is already shown opens anew for the new
  // feeling. `createbqnode` must have run before.
  bqpaopaintnode->setAction(Bubble::opening);
  bqpaopaintnode->node->setActive(shown);
  bqpaoiconpaintnode->setFrameSpr(iconAction, iconFrame);
  bqpaodelay = maxValue;
  biaoqingflag = true;
  bqpaovisible = shown;
}

void Role::bqpaologic() {
  if (!Bubble::isShown(bqpaopaintnode)) return;
  bqpaopaintnode->logic();
  // A delay of 3 counts 2, 1, 0 and the fourth call hides the bubble; a delay of 0 hides it at the
  // first call. While the bubble is hidden nothing is counted.
  if (--bqpaodelay >= 0) return;
  bqpaopaintnode->node->setActive(false);
  biaoqingflag = bqpaovisible = false;
}

// ---- names

// Shows a name on its plate. The plate is drawn at half size, like the letters.
void Role::showName(const std::string& name, Colour outline) {
  constexpr int marginX = 40, marginY = 8;
  Label& label = *nameroot->all<Label>(true).at(0);
  // The text has to be set before the plate is sized, because the plate takes its measure from the
  // label. A label of 100 by 30 gives a plate of 140 by 38.
  label.setText(name);
  label.setEffectColour(outline);
  if (const Ptr<Node> plate = nameroot->find("plate"))
    plate->get<Widget>()->setSize(label.width() + marginX, label.height() + marginY);
}

// A name of her own goes before the one in the table. Without a girl, or with an id that the table
// lacks, the result is "zazu", whatever name she carries.
static std::string nameOfGirl(const Ref<UserStaff>& girl) {
  const auto row = girl ? rowById(StaffDef::datas, girl->id) : nullptr;
  if (!row) return "zazu";
  return girl->name.empty() ? row->Name : girl->name;
}

// Nickname "Lin" and girl "Mei" give "Lin的Mei"; a family "Rose" that is shown adds a second line,
// "[Rose]". Colour codes are removed last, from the joined text, so that those in the nickname,
// the girl's name and the family name all go.
static std::string visitorsName(UserInfoBean& player) {
  const UserInfo& profile = *player.getUserInfo();
  std::string name = profile.nick_name + "的" + nameOfGirl(player.getFavUserStaff());
  if (profile.familyId > 0 && profile.showFamilyOn) name += "\n[" + profile.familyName + "]";
  return UIUntils::withoutColours(name);
}

void Role::setlaifangpao(bool shown, const Ref<UserInfoBean>& player) {
  constexpr float dark = 60 / 255.f;
  // During a tutorial the call changes nothing; a bubble that is already shown stays, even if
  // `shown` is false.
  if (Teaching::teachflag) return;
  laifangpaovisible = shown;
  laifangpaopaintnode->node->setActive(shown);
  if (!shown && nameroot) nameroot->setActive(false);
  // With `shown` true but no player, the bubble appears with the picture it had before, and the
  // name plate is left as it was.
  if (!shown || !player) return;
  touicon = player->getAvatar();
  // A player without an avatar leaves the former picture in place.
  if (touicon) laifangimg->setImageNodeData(touicon->getImage());
  showName(visitorsName(*player), {dark, dark, dark, 1});
  // An actor that receives a guest must have a `nameroot`; it may be missing when the bubble is
  // just being hidden.
  nameroot->setActive(true);
}

}  // namespace game
