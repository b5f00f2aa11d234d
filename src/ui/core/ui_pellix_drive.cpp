#include "ui/core/ui_pellix_drive.h"

#include "common/logger.h"
#include "engine/scene/clock.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"
#include "wire/resource_files.h"

namespace game::UIPellixDrive {

namespace {
struct SharedPlayer {
  Ref<Playerr>& player;
  std::string file, logName;

  void load() const {
    const auto liesIn = [&](const std::string& folder) { return ResourceFiles::bytesOf(folder + file + ".bin"); };
    if (player || !(liesIn(PellixStatic::spriteHRoot) || liesIn(PellixStatic::spriteRoot))) return;
    player = make<Playerr>();
    player->init(file, /*enableFreeRotate=*/true, /*longImageArray=*/false, /*antiAlias=*/true);
  }
};

SharedPlayer iconsOfFurniture(int kind) {
  const std::string file = UIUntils::furnitureIconFile(kind);
  return {furnitureIcon[size_t(kind)], file, file};
}
}  // namespace

void loadResource() { loadPlayer(-1); }

void loadPlayer(int giveTime) {
  static const SharedPlayer icons[] = {{animUI, "Anim_UI", "animUI"},
                                       {icon_Skill, "Icon_Skill", "icon_Skill"},
                                       {dressIcon, "Icon_Dress", "dressIcon"},
                                       {mainMaterialIcon, "Icon_MainMaterial", "mainMaterialIcon"},
                                       {vehicleIcon, "Icon_Vehicle", "vehicleIcon"},
                                       {menuIcon, "Icon_Dish", "menuIcon"},
                                       {giftIcon, "Icon_Gift", "giftIcon"},
                                       {icon_Pack, "Icon_Pack", "icon_Pack"},
                                       {icon_Type, "Icon_Type", "icon_Type"},
                                       {articleIcon, "Icon_Article", "articleIcon"},
                                       {icon_Staff, "Icon_Staff", "icon_Staff"},
                                       {icon_StaffPiece, "Icon_Chip", "icon_StaffPiece"},
                                       {p_Crown, "Icon_Crown", "p_Crown"},
                                       {headRect, "Icon_Frame", "headRect"},
                                       {icon_Achieve, "Icon_Achievement", "icon_Achieve"},
                                       {icon_Currency, "Icon_Currency", "icon_Currency"}};
  const std::string headline = Logger::headline("初始化动画文件");
  Logger::Log(headline);
  const int64_t began = Clock::now();
  const auto loadInTime = [&](const SharedPlayer& one) {
    one.load();
    const bool inTime = giveTime < 1 || Clock::now() - began < giveTime;
    if (!inTime) Logger::Log("加载到" + one.logName);
    return inTime;
  };
  if (!std::ranges::all_of(icons, loadInTime)) return;
  Logger::Log("初始化家具的动画=====start");
  for (const int kind : type)
    if (!loadInTime(iconsOfFurniture(kind))) return;
  Logger::LogTime(headline, began);
}

void loadPrefab() {
  using namespace UIHelp;
  Logger::Log("===========================加载偏大的预设===========================");
  for (const char* name : {prefab_Friend, prefab_Publicity, prefab_Staff, prefab_StaffTrain, prefab_TakeOut})
    guarded(name, [&] { PrefabLoader::getPrefab(PellixStatic::prefabRoot + name); });
  Logger::Log("===========================end===========================");
}

}  // namespace game::UIPellixDrive
