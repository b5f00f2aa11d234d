#include "ui/core/item_icons.h"

#include <algorithm>

#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/kitchen.h"
#include "defs/rules/furniture_traits.h"
#include "engine/draw/panel.h"
#include "player/user_bean.h"

namespace game::UIUntils {

// ---- files of icons

static Ref<Playerr> iconSet(const std::string& file) {
  auto set = make<Playerr>();
  set->init(file);
  return set;
}

static PlayerInfo noIcon() { return {.actionId = 0}; }

// Returns this picture, or no icon if the file doesn't have it.
static PlayerInfo drawnIn(const std::string& file, int action, int frame = 0) {
  const Ref<NAction> frames = iconSet(file)->getAction(action);
  return frames && frames->getFrame(frame) ? PlayerInfo{file, action, frame} : noIcon();
}

// ---- the pictures of each type

static constexpr int kAnyOfTypeAction = 2;
static constexpr int kDishInListActions = 10;  // add the kind of food to get the action with the dish's icon
static constexpr float kGiftScale = 1.5f;
enum DressAction { clothesAction, faceAction, hatAction };

// In the icon files of furniture, the id of a piece is the number of its action. For month cards it is the kind of
// card.
std::string furnitureIconFile(int type) { return isFurniture(type) ? traitsOf(type)->icons() : ""; }

static PlayerInfo dishIcon(int id) {
  if (id >= MenuDef::datas.size()) return noIcon();
  return drawnIn("Icon_Dish", MenuDef::datas[id]->FoodType + kDishInListActions, MenuDef::datas[id]->MonitorID);
}

static PlayerInfo giftIcon(int id) {
  PlayerInfo info = drawnIn("Icon_Gift", id);
  info.scaleX = info.scaleY = kGiftScale;
  return info;
}

static PlayerInfo dressIcon(DressAction action, int id, int rows) {
  return id < rows ? drawnIn("Icon_Dress", action, id) : noIcon();
}

static bool looksAwakened(int64_t staffuid) {
  const Ref<UserBean> user = UserBean::own();
  const Ref<StaffBean> girl = user ? user->girls.getStaff(staffuid) : nullptr;
  return girl && girl->getUserStaff()->isWakeUp() && !girl->getUserStaff()->isSpecialAvatar();
}

template <class Row>
static int pictureOf(const Ref<Row>& row, int otherwise) {
  return row ? row->MonitorID : otherwise;
}

// An article without a picture of its own (e.g. a currency) shows the picture of its type.
static PlayerInfo articleIcon(int type, int id) {
  const int picture = pictureOf(P_Article::isArticle(type, id), -1);
  return iconSet("Icon_Article")->getAction(picture) ? PlayerInfo{"Icon_Article", picture}
                                                     : drawnIn("Icon_Type", 0, type);
}

static PlayerInfo lookUpIcon(int type, int id, bool staffwaketest, int64_t staffuid) {
  if (id < 0 && type < TypeDef::datas.size()) return {"Icon_Type", kAnyOfTypeAction, type};
  if (const std::string file = furnitureIconFile(type); !file.empty())
    return drawnIn(file, type == Statics::TYPE_MONTHCARD ? F_MonthCardDef::datas[id]->MonthCardType : id);
  switch (type) {
    case Statics::TYPE_CATBOX: return {"Icon_CatBox", P_Article::isArticle(type, id)->MonitorID};
    case Statics::TYPE_VEHICLE: return drawnIn("Icon_Vehicle", id);
    case Statics::TYPE_MENU:
    case Statics::TYPE_UNLOCK_DISH: return dishIcon(id);
    case Statics::TYPE_GIFT: return giftIcon(id);
    case Statics::TYPE_DRESS: return dressIcon(clothesAction, id, C_DressDef::datas.size());
    case Statics::TYPE_HEADWEAR: return dressIcon(hatAction, id, C_HeadwearDef::datas.size());
    case Statics::TYPE_FACEWEAR: return dressIcon(faceAction, id, C_FacewearDef::datas.size());
    case Statics::TYPE_STAFF: return drawnIn("Icon_Staff", staffwaketest && looksAwakened(staffuid) ? 1 : 0, id);
    case Statics::TYPE_STAFF_PIECE: return drawnIn("Icon_Chip", 0, pictureOf(rowById(P_Chip::datas, id), id));
    case Statics::TYPE_GAME_PACKAGE: return drawnIn("Icon_Pack", pictureOf(P_PackDef::getIdBean(id), 0));
    case Statics::TYPE_PAYREWARD: return drawnIn("Icon_Pack", 0);
    case Statics::TYPE_DISH_MATERIAL: return drawnIn("Icon_MainMaterial", 0, id);
    case Statics::TYPE_STAFF_ROOM_ITEM: return {"Icon_Room", 0, id};
    case Statics::TYPE_HEADRECT: return drawnIn("Icon_Frame", pictureOf(P_FrameDef::getDef(id), 0));
    case Statics::TYPE_ART: return {"Icon_Collection", P_Collection::getCollection(id)->Icon};
    default: return articleIcon(type, id);
  }
}

PlayerInfo getPlayerInfo(int type, int id, bool staffwaketest, int64_t staffuid) {
  // The server sends the ids. If one is wrong, only its icon is missing, not the whole list that contains it.
  PlayerInfo info = noIcon();
  guarded([&] { return "icon of item " + std::to_string(type) + "  " + std::to_string(id); },
          [&] { info = lookUpIcon(type, id, staffwaketest, staffuid); });
  return info;
}

// ---- showing an icon in a `UIDovPlayer`

UIDovPlayer* initPlayerNode(const Ptr<UIDovPlayer>& paintNode, int type, int id, bool isUseImgs, bool staffwaketest,
                            int64_t staffuid) {
  const PlayerInfo icon = getPlayerInfo(type, id, staffwaketest, staffuid);
  initPlayerNode(paintNode, icon.player, icon.actionId, icon.frameId, isUseImgs);
  return paintNode.get();
}

void initPlayerNode(const Ptr<UIDovPlayer>& paintNode, const std::string& aniName, int actionId, int frameId,
                    bool isUseImgs) {
  const bool isOtherFile = paintNode->text() != aniName;
  if (isOtherFile) paintNode->setText(aniName, isUseImgs);
  if (isOtherFile || paintNode->dovActionId != actionId || paintNode->dovFrameId != frameId)
    paintNode->setActionFrame(actionId, frameId);
}

// ---- showing an icon in a `PaintNode`

Ref<Playerr> initPlayerNode(Node* showObj, PaintNode* paintNode, int type, int id) {
  const PlayerInfo icon = getPlayerInfo(type, id);
  const Ref<Playerr> player = iconSet(icon.player);
  const Vec3 scale = paintNode->node->scale();
  paintNode->create(showObj, player, 0, 0, 1);
  paintNode->setFrameSpr(icon.actionId, icon.frameId);
  if (const Panel* panel = showObj->nearest<Panel>()) paintNode->setdepth(panel->depth() + 1);
  paintNode->node->setScale({scale.x * icon.scaleX, scale.y * icon.scaleY, 1});
  return player;
}

Ref<Playerr> initPlayerNode(Node* showObj, PaintNode* paintNode, const std::string& playerPath, int actionId,
                            int frameId, bool isPanelPaintNode) {
  const Ref<Playerr> player = iconSet(playerPath);
  const Vec3 place = paintNode->node->position();
  paintNode->create(showObj, player, 0, 0, isPanelPaintNode ? 0 : 1);
  const bool hasFrame = frameId < player->getFrameSum();
  if (actionId != -1 && actionId < player->getActionSum() && hasFrame)
    paintNode->setFrameSpr(actionId, frameId);
  else
    paintNode->setFrameSpr(-1, hasFrame ? frameId : 0);
  paintNode->node->setPosition({place.x, place.y, 1});
  return player;
}

void setPlayer(PaintNode* paintNode, int type, int id) {
  const PlayerInfo icon = getPlayerInfo(type, id);
  paintNode->setFrameSpr(icon.actionId, icon.frameId);
}

void adjustLocalScale(PaintNode* player, const Ref<Frame>& frame, int size) {
  if (size == -1) return;
  const Ref<DovCollisionArea> area = frame->getRectangle();
  const float longest = std::max(area->width, area->height);
  player->node->setScale(longest > float(size) ? float(size) / longest : 1.0f);
}

}  // namespace game::UIUntils
