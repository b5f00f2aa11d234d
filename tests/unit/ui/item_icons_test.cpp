#include "ui/core/item_icons.h"

#include <gtest/gtest.h>

#include <set>

#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"
#include "tests/unit/empty_tables.h"

namespace game {

struct ItemIconsTest : WithShippedTables {
  static std::string iconOf(int type, int id) {
    const UIUntils::PlayerInfo icon = UIUntils::getPlayerInfo(type, id);
    return icon.player + " " + std::to_string(icon.actionId) + " " + std::to_string(icon.frameId);
  }
};

TEST_F(ItemIconsTest, EachTypeAndIdHasItsIcon) {
  const struct {
    const char* what;
    int type, id;
    const char* icon;
  } cases[] = {
      {"a dish goes by its kind and picture, not by its id", 21, 7, "Icon_Dish 13 1"},
      {"and so does its recipe", 41, 7, "Icon_Dish 13 1"},
      {"furniture", 6, 3, "Icon_Table 3 0"},
      {"a hat", 34, 1, "Icon_Dress 2 1"},
      {"glasses", 35, 1, "Icon_Dress 1 1"},
      {"a girl", 36, 4, "Icon_Staff 0 4"},
      {"any of a type", 31, -4, "Icon_Type 2 31"},
      {"what is no article", 22, 0, "Icon_Type 0 22"},
      {"a dish that we don't know", 21, 999, "Null 0 0"},
      {"a table that nobody drew", 6, 999, "Null 0 0"},
      {"a type that we don't know", 999, 0, "Null 0 0"},
      {"a row that is missing where one is needed", 18, 999, "Null 0 0"},
  };
  for (const auto& one : cases) EXPECT_EQ(iconOf(one.type, one.id), one.icon) << one.what;
}

TEST_F(ItemIconsTest, AnIconIsShrunkToFitButNeverEnlarged) {
  startTemplates();
  Node* holder = addChild(sceneRoot(), "holder");
  auto* icon = addChild(holder, "icon")->add<PaintNode>();
  const Ref<Playerr> dishes = UIUntils::initPlayerNode(holder, icon, 21, 7);
  EXPECT_EQ(std::pair(icon->actionid, icon->frameid), std::pair(13, 1));
  UIUntils::setPlayer(icon, 21, 0);
  EXPECT_EQ(std::pair(icon->actionid, icon->frameid), std::pair(11, 0));

  const Ref<Frame> cake = dishes->getAction(11)->getFrame(0);
  UIUntils::adjustLocalScale(icon, cake, 50);
  EXPECT_FLOAT_EQ(icon->node->scale().x * cake->getRectangle()->width, 50);
  UIUntils::adjustLocalScale(icon, cake, 500);
  EXPECT_EQ(icon->node->scale().x, 1);
  destroyNow(holder);
}

TEST_F(ItemIconsTest, EveryRowOfTheTablesHasItsOwnIcon) {
  const std::pair<int, int> rowsByType[] = {
      {21, MenuDef::datas.size()},       {42, M_MainIngreDef::datas.size()}, {6, F_TableDef::datas.size()},
      {7, F_ChairDef::datas.size()},     {8, F_KitchenDef::datas.size()},    {9, F_ContainerDef::datas.size()},
      {10, F_VendingDef::datas.size()},  {11, F_FloorDef::datas.size()},     {12, F_WallDef::datas.size()},
      {13, F_DecoDef::datas.size()},     {14, F_WallDecoDef::datas.size()},  {15, F_SecondFloor::datas.size()},
      {17, F_ShelfDef::datas.size()},    {55, F_OutDeco::datas.size()},      {70, F_RailDef::datas.size()},
      {76, F_CarpetDef::datas.size()},   {83, F_FunctionDef::datas.size()},  {33, C_DressDef::datas.size()},
      {34, C_HeadwearDef::datas.size()}, {35, C_FacewearDef::datas.size()},  {36, StaffDef::datas.size()},
      {37, P_Chip::datas.size()},        {69, P_FrameDef::datas.size()},     {18, F_MonthCardDef::datas.size()}};
  std::set<std::string> taken = {"Null 0 0"};
  for (const auto& [type, rows] : rowsByType)
    for (int id = 0; id < rows; ++id)
      EXPECT_TRUE(taken.insert(iconOf(type, id)).second) << type << "_" << id << ": " << iconOf(type, id);
  for (const Ref<P_ArticleBean>& article : P_Article::datas)
    if (article->Type != 0) EXPECT_NE(iconOf(article->Type, article->ID), "Null 0 0") << article->Name;
}

}  // namespace game
