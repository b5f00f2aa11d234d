-- options: --player settled
-- A member walks through the village of 下午茶会.
local steps, family, shops = require("steps"), require("family"), require("shops")
steps.keepGuestsAway()
steps.waitForRoom()

tap("GameUI/Bottom/Normal/forum")
tap("GameUI/Bottom/Forum/Family")
waitFor(function() return BaseLoading.loading and BaseLoading.loading.closeAnimationFinish end)
wait(0.1)
shot("doors.png", "Map")
family.waitForVillage()
wait(1)
shot("village.png", "Map")
local map, data = Family_Inteface.getInstance().map, family.data
expect(textOf("FamilyUI/HeadIcon/Name") == "下午茶会" and textOf("FamilyUI/HeadIcon/Group") == "4/14",
  "the village shows the family's name and size")
expect(family.titleOf(0) == "Lv.5 家族大厅" and family.titleOf(6) == "施工队", "the buildings show their levels")
expect(TavrFamilyData.getInstance().familyAvatar:getImage().width == 170, "the emblem is loaded from the server")

-- ---- dragging and pinching
dragAt(-20, -340, 600, 0)
wait(0.8)
local edge = (0.95 * map.SCREEN_WIDTH - AdaptiveUI.UIScreenWidth) / 2
expect(math.abs(map.node:position().x - edge) < 1, "the map can't be dragged beyond the picture's edge")
pinch(0, -340, 100, 700)
wait(2)
expect(math.abs(map.endScale - 1.4) < 0.01, "the map can't be enlarged to more than 1.4")
shot("village_near.png", "Map")
pinch(0, -340, 700, 100)
map.offsetVector = { x = 0, y = 0 }
wait(2)
expect(math.abs(map.endScale - 0.95) < 0.01, "the map can't be reduced to less than 0.95")

-- ---- buildings
family.tapBuilding(8)
steps.waitForToast("传送门尚未开启")
data().building.shopLevel = 0
Family_Map.resetBuildPlayer0()
expect(family.titleOf(2) == "家族商店(未建造)", "a building that doesn't exist yet is marked")
family.tapBuilding(2)
steps.waitForToast("尚未建造")
family.tapBuilding(9)
waitFor("FamilyHouse")
wait(2.5)
shot("houses.png", "Map")
expect(textOf("FamilyHouse/Next") == "下一级成员人数上限：16", "the houses' next level has room for 16 members")
steps.close("FamilyHouse")

-- ---- a building under construction, set only in the game, and its completion
for _, type in ipairs { 6, 3, 1 } do
  data().building.upgradeType, data().building.upgradeOverTime = type, UserBean.getCurrTimeMM() + 60000
  Family_Map.resetBuildPlayer0()
  wait(0.5)
  shot("construction" .. type .. ".png", "Map")
end
expect(find("buildingMap") and not map.mapBuild[1].node:active(), "builders stand in the place of the hall")
data().building.shopLevel = 3
data().building.upgradeOverTime = UserBean.getCurrTimeMM()
waitFor(function() return data().building.upgradeType == -1 end)
expect(not find("buildingMap"), "the finished building is loaded from the server")
local asked = 0
FamilyNetSender.send_Family_MyDetails = function(done)
  asked = asked + 1
  done(-1)
end
wait(5)
data().building.upgradeType = 1
wait(7)
data().building.upgradeType = -1
expect(asked == 2, "after a failure the game asks again once, after five seconds; it has asked " .. asked .. " times")

-- ---- the rankings
tap("FamilyUI/rank")
waitFor("FamilyRankDialog/Right/Group/Scroll View/Grid/MemberItem")
wait(0.6)
shot("ranks.png", "Map")
local ranks = FamilyRankInteface.getInstance()
expect(#ranks.grid_Family:getDataList() == 3 and ranks.isRequestPage,
  "the ranking lists the town's three families, and doesn't ask for more after an empty page")
tap("FamilyRankDialog/Left/Create")
steps.waitForToast("你已经有家族啦，退出以后才能创建新的~")
local found = ranks.grid_Family:getDataList()
local families = { found[1].pomFamily, found[2].pomFamily }
steps.close("FamilyRankDialog")
UIHelp.addPanel(PrefabLoader.getPrefab("TavrFamily/FamilyRankPlain"), true, 0.3, false, 1):get(FamilyRankDialog):initFamily(families)
wait(0.8)
shot("ranks_plain.png", "Map")
steps.close("FamilyRankPlain")

-- ---- the contest's marker. Each case: begin and end in hours from now, last contest seen, whether it's new, seen then
local block, now = UserBean.own().gameData.familyBlock, UserBean.getCurrTimeMM()
FamilyNetSender.send_MissionLastId = function() end
for _, case in ipairs {
  { -1, 1, 7, false, 7 }, { -1, 1, -1, false, 7 }, { -1, 1, 6, true, 7 },
  { -2, -1, 7, true, -1 }, { -2, -1, -1, false, -1 }, { 1, 2, 7, true, 7 },
} do
  local contest = PomFamilyContest()
  contest.id, contest.startTime, contest.endTime = 7, now + case[1] * 3600000, now + case[2] * 3600000
  block.lastFamilyContestId = case[3]
  expect(FamilyLoading.markContestSeen(contest) == case[4] and block.lastFamilyContestId == case[5],
    "contest from " .. case[1] .. " to " .. case[2] .. ", last seen " .. case[3])
end

-- ---- a comment on the player's restaurant is shown only at home
require("friends").writeAs(12, UserBean.own():getUserId(), "你家的布丁会晃！")
NetSender.syncMessage()
waitFor(function() return #UserBean.own().messageBean.messageList == 1 end)
expect(not DanMuManager.getInstance(), "a comment on the player's restaurant doesn't fly through the village")

-- ---- placing a piece that was bought here leads home
UIHelp.showShop()
wait(0.6)
shops.turnTo(1, 3)
shops.buy(F_ChairDef.datas[1].Name)
wait(0.6)
shot("way_home.png", "Shop")
steps.answer(true)
family.waitForHome()
wait(1)
shot("home_again.png")
NetSender.syncMessage()
waitFor(function() return DanMuManager.getInstance() end)
tap("GameUI/Bottom/Normal/forum")
