#include "fight/stages/stage_map.h"

#include "api/feedback.h"
#include "api/fight.h"
#include "defs/rows/global.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "fight/stages/stage_parts.h"
#include "model/beans/lists.h"
#include "model/player/blocks/fight.h"
#include "requests/at_logout.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- a stage

void stagepoint::setdata(int place, const Ref<FightPointDefBean>& stage) {
  constexpr int kHalfMapWidth = 800, kHalfMapHeight = 600, kHeadSize = 120;
  index = place;
  fightPointDefBean = stage;
  const List<int> pixel = wholeNumbers(stage->Coordinate);
  node->setPosition({float(pixel[0] - kHalfMapWidth), float(kHalfMapHeight - pixel[1])});
  touch(node.get()).click.set(this, &stagepoint::onEvent_click);
  SoundEventer::add_But_ClickSound(node.get());

  const Ref<PomFightPoint> record = recordOf(*stage);
  const bool isNext = stage->ID == SelectStage::topguanindex;
  type0node->setActive(!stage->Repeat);
  type1node->setActive(stage->Repeat);
  if (!stage->Repeat) {
    type0spr0->setActive(!record && !isNext);
    type0spr1->setActive(!record && isNext);
    type0spr2->setActive(bool(record));
    return;
  }
  type1spr0->setActive(!record && !isNext);
  type1spr1->setActive(record || isNext);
  type1quan->setSprite("fight_stage_quan0");
  for (int i = 0; i < type1stars.size(); ++i)  // "xing": star; "di": its empty ground
    type1stars[i]->setSprite(record && record->hasStar(i) ? "fight_stage_xing0" : "fight_stage_xingdi0");
  iconPlayer->setShowRectLimit(kHeadSize);
  showFoeHead(iconPlayer, *FightEnemyDef::datas[wholeNumbers(stage->Head).first()], 1);
}

void stagepoint::onEvent_click(Node*) {
  if (fightPointDefBean->ID > SelectStage::topguanindex) return;
  if (fightPointDefBean->Repeat || !recordOf(*fightPointDefBean)) UIHelp::showStageEnterInterface(fightPointDefBean);
}

// ---- the map

static constexpr int kLastChapter = 2;

static const AtLogout forgetChapter([] { SelectStage::jinfightzhangindex = 0; });

SelectStage* UIHelp::showStage() { return open<SelectStage>("Prefabs/fightui/selectstage"); }

void SelectStage::onCreate() {
  using enum AdaptiveType;
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  zhangindex = jinfightzhangindex;
  refresh();
  title->setBehaviour(this, "", [this](int) { closeDialog(nullptr); });
  for (const auto& [part, edge] : {std::pair{title->node, TYPE_TOP},
                                   {tt->node, TYPE_TOP},
                                   {leftbut, TYPE_LEFT},
                                   {rightbut, TYPE_RIGHT},
                                   {boxbut, TYPE_BL}})
    AdaptiveUI::adjustAdapter(part.get(), edge, nullptr, true);
  touch(leftbut.get()).click.set(this, &SelectStage::onEvent_Left);
  touch(rightbut.get()).click.set(this, &SelectStage::onEvent_Right);
  touch(boxbut.get()).click.set(this, &SelectStage::onEvent_Box);
}

void SelectStage::refresh() {
  static const Vec3 kOutOfView{0, 2000};
  for (const Ptr<Node>& point : dianlist) destroy(point.get());
  dianlist.clear();
  showPictures();
  topguanindex = ownFights().nextStage();
  zhitou->setPosition(kOutOfView);
  for (const auto& stage : FightPointDef::getdatabyChapter(zhangindex + 1)) addStage(stage);
  bg->node->setScale(float(CTGlobal::realWidth) / float(CTGlobal::scrWidth));
  // Moves it up, because the enlarged map would cut off the stars of the lower stages.
  bg->node->setPosition({0, float(AdaptiveUI::pixel_OffsetX / 3)});
  leftbut->setActive(zhangindex != 0);
  rightbut->setActive(zhangindex != kLastChapter);
  refreshboxguang();
}

void SelectStage::showPictures() {
  const std::string chapter = std::to_string(zhangindex);
  const std::string size = ResManager::halftexflag ? "_s" : "";
  bg->setTexture(ResManager::getTexJPG("bg/stagebg" + chapter + size + ".jpg"));
  tt->setTexture(ResManager::getTex11("bg/stage" + chapter + "tt" + size + ".png"));
}

void SelectStage::addStage(const Ref<FightPointDefBean>& stage) {
  constexpr float kOverAHead = 180, kOverAFlag = 100;
  Node* point = addChild(bg->node.get(), diantemp.get());
  point->name = "stage" + std::to_string(stage->ID);
  point->setActive(true);
  point->get<stagepoint>()->setdata(dianlist.size(), stage);
  dianlist.add(point);
  if (stage->ID == topguanindex)
    zhitou->setPosition(point->position() + Vec3(0, stage->Repeat ? kOverAHead : kOverAFlag));
}

void SelectStage::refreshboxguang() {
  const GameDataFightBlock& fights = ownFights();
  const int stars = fights.getFightPointStarNum(zhangindex + 1);
  boxguang->setActive(anyWith(FightBoxDef::getboxlist(zhangindex),
                              [&](auto& box) { return box.PreStars <= stars && !fights.havefightBoxRecord(box.ID); }));
}

// ---- buttons

void SelectStage::turnTo(int chapter) {
  if (chapter < 0 || chapter > kLastChapter) return;
  zhangindex = jinfightzhangindex = chapter;
  refresh();
}

void SelectStage::onEvent_Left(Node*) { turnTo(zhangindex - 1); }

void SelectStage::onEvent_Right(Node*) {
  if (zhangindex == GlobalDef::getValue("FIGHT_OPEN_CHAPTER_VALUE")) return UIHelp::showToast("暂未开放");
  turnTo(zhangindex + 1);
}

void SelectStage::onEvent_Box(Node*) { UIHelp::showStageBox(); }

}  // namespace game
