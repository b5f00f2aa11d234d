#include "api/decoration.h"

#include "restaurant/actors/jia_ju.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

void Decoration::begin() { showUnwritten("Prefabs/vjjconfignode", "装修", "icon_brush"); }
Ptr<JJConfigNode> Decoration::addController(MapLayer*) { return nullptr; }
void NetSender::addprepareDataBeforeCafeArrangement(const List<Ref<StorageFurniture>>&) {}
JiaJu* Decoration::nowjj() { return nullptr; }
bool Decoration::isMovingPiece() { return false; }
void Decoration::presstest(bool) {}
bool Decoration::dragtest() { return false; }

// ---- decoration/map_arranging.cpp
void MapLayer::setconfig(bool cf, int k) {}
void MapLayer::setconfigforce(bool cf, int k) {}
void MapLayer::setpeoplestop(bool v) {}
void MapLayer::onPressWhenConfig(Vec3 position1) {}
void MapLayer::resetpingnode() {}

// ---- decoration/map_placing.cpp
void MapLayer::addjiajufromshop(int type, int id, int px, int py, int fx, bool movescreenflag, bool shoudongsetflag) {}
void MapLayer::addjiajufromstore(int type, int id, int px, int py, int fx, bool movescreenflag, bool shoudongsetflag) {}
void MapLayer::huanweiqiang(int id) {}
void MapLayer::shopcarbeanreset(const List<Ref<StorageFurniture>>& tempbeanlist1) {}
void MapLayer::zhenbuzhi(const Ref<PomBlueprint>& blueprint) {}
void MapLayer::touzhuangxiutest() {}
List<ThemePoints> MapLayer::gettheme(bool refreshflag) { return {}; }
int MapLayer::getthemegp(int themeid) const { return 0; }

// ---- decoration/map_enlarging.cpp
void MapLayer::kuojian(const Ref<BuyExpandResponse>& response) {}
void MapLayer::kuojian() {}
void MapLayer::kuojianwall(bool yibianorlingyibianflag) {}
bool MapLayer::getnojj(int i, int j, const List<Ptr<JiaJu>>& list) { return false; }

// ---- jia_ju_placing.cpp
bool JiaJu::nowposhaveX() const { return false; }
void JiaJu::qingX() {}
void JiaJu::setpingmode(bool v) {}
void JiaJu::backupsk() {}

// ---- game_ui_fixup.cpp
void GameUIInteface::setModeIndex(int index) {}
void GameUIInteface::onEvent_FixUp_butMode(Node*) {}
void GameUIInteface::onEvent_FixUp_butBack(Node*) {}
void GameUIInteface::onEvent_FixUp_butShopCar(Node*) {}
void GameUIInteface::onEvent_FixUp_butStore(Node*) {}
void GameUIInteface::onEvent_FixUp_butShop(Node*) {}
void GameUIInteface::onEvent_FixUp_butAllClear(Node*) {}
void GameUIInteface::onEvent_FixUp_butReName(Node*) {}
void GameUIInteface::onEvent_FixUp_CreateBluePrint(Node*) {}

void Decoration::endTeaching() {}

}  // namespace game
