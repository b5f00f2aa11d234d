-- options: --player settled
-- A member cooks in the family's kitchen. After getting the right to it, the member rebuilds a workbench and unlocks
-- another.
local steps, family, staff = require("steps"), require("family"), require("staff")
local press, tapOn = family.press, family.tapOn
steps.keepGuestsAway()
local user = steps.waitForRoom()
local block = user.gameData.familyBlock
family.enter()

local function openKitchen()
  family.tapBuilding(4)
  waitFor("FamilyWorkSpace")
  wait(0.8)
  return FamilyWorkSpaceInteface.instance.items
end
local function pick(wanted)
  local picker = StaffListGiven.getInstance()
  for place, girl in ipairs(picker.staffList) do
    if wanted(girl) then
      picker.callObj(girl)
      wait(0.7)
      return girl
    end
  end
end
local function works(type) return function(girl) return girl:getWorkType() == type end end

-- ---- two dishes: one by a cook, who leaves her stove for it, and one by a waitress

local benches = openKitchen()
expect(not find("Manage/But_Mid178") and textOf("Station3/Plate") == "未开启" and textOf("Station1/Plate") == "蛋糕工作台Lv.3",
  "an ordinary member sees the workbenches, without the button for rebuilding")
press("Station1/Tap")
local cook = pick(works(UserStaff.TYPE_COOK))
press("Station2/Buttons/But_Big237")
expect(not pick(function(girl) return girl == cook end), "a girl chosen for one workbench isn't offered for another")
local waitress = pick(works(UserStaff.TYPE_WAITER))
shot("cooks_chosen.png", "Map")

local function begin(station, beforeStart)
  press(station .. "/Tap")
  press("FamilyWorkSpaceMenu/Scroll View/Grid/Item")
  local menu = FamilyWorkSpaceMenu.instance
  expect(textOf("Preview/Portions") == tostring(menu:getnum(menu.selectdish)),
    "the preview shows the tapped dish's portions")
  if beforeStart then beforeStart(menu) end
  local portions = menu:getnum(menu.selectdish)
  press("Item/but_Do")
  waitFor(function() return not find("FamilyWorkSpaceMenu") end)
  expect(block.dishSeqList[#block.dishSeqList].dishSum == portions,
    "the server cooks as many portions as the card has shown")
end
begin("Station1", function()
  press("FamilyWorkSpaceMenu/Cook")
  pick(function(girl) return girl == cook end)
  shot("menu.png", "Map")
end)
jump(0.5)
begin("Station2")
jump(0.51)
wait(1)
expect(textOf("Station1/Plate"):find("x%d+$") and textOf("Station2/Plate"):find("制作中$"),
  "one of the two dishes is ready")
shot("cooking.png", "Map")
press("Station1/Buttons/But_Big237")
waitFor("Reward")
wait(0.6)
press("Reward/But_Big237")
expect(cook:getWorkType() == UserStaff.TYPE_COOK and not benches[1].selectstaffbean,
  "the cook is back at her stove, and the workbench is free")

-- ---- rebuilding

local me = TavrFamilyData.getInstance():getMineMemberInfo()
me.roleType, me.auth = PomFamilyMember.FAMILY_ROLE_ADMIN, "11111000000000000000"
for _ in ipairs({ "the post", "the right" }) do
  steps.requestAs(22, X12111Request, { familyId = me.familyId, memberList = { me } })
end
waitFor("Manage/But_Mid178", 15)
press("Manage/But_Mid178")
press("Row2/Buttons/But_Mid178")
press("Choice1")
expect(not find("Choice1/Chosen") and find("Choice1/Taken"), "a type that another workbench has can't be chosen")
press("Choice2")
shot("rebuild.png", "Map")
local timber = TavrFamilyData.getInstance():getFamilyStorageItemSum(74, 57)
press("FamilyWorkSpaceRebuild/Start/But_Big237")
expect(textOf("Row2/Name") == "重建中" and not find("Row1/Buttons/But_Mid178"),
  "while one workbench is rebuilt, the others can't be")
expect(TavrFamilyData.getInstance():getFamilyStorageItemSum(74, 57) == timber - 40,
  "rebuilding takes 40 pieces of timber from the family's warehouse")
shot("rebuilding.png", "Map")
tapOn(FamilyWorkSpaceRebuildList.instance.items[2].jiasubut.node)
steps.answer(true)
expect(textOf("Row2/Name") == "面包工作台" and family.data().building.kitchen2Type == 2,
  "crystals finish the rebuilding at once")
FamilyNetSender.send_Family_SellItem(74, 58, TavrFamilyData.getInstance():getFamilyStorageItemSum(74, 58) - 3)
wait(0.5)
press("Row2/Buttons/But_Mid178")
press("Choice2")
press("FamilyWorkSpaceRebuild/Start/But_Big237")
shot("makes_up.png", "Map")
local extra = tonumber(textOf("Tip/textbg"):match("(%d+)补齐"))
local funds = family.data().family.gold
steps.answer(true)
expect(textOf("Row2/Name") == "重建中" and family.data().family.gold == funds - extra,
  "the family's funds pay for the missing stones")
tapOn(FamilyWorkSpaceRebuildList.instance.items[2].jiasubut.node)
steps.answer(true)
press("Back/But_Mid178")
expect(FamilyWorkSpaceInteface.instance.items[2].type == 4, "a workbench isn't replaced before its dish is collected")
steps.close("FamilyWorkSpace")

family.data().building.kitchenLevel = 3
UIHelp.showFamilyBuild()
wait(0.8)
local yard = FamilyBuildDialog.getInstance().grid:getTransList()[5]
yard:onEvent_Upgade(yard.node)
wait(0.8)
expect(find("Choice2/Chosen"), "the first free type is selected for a new workbench")
shot("new_bench.png", "Map")
press("Choice4")
FamilyScene.refreshBuildDialog() -- as when another officer has changed something
press("FamilyWorkSpaceSelect/Start/But_Big237")
expect(yard.kitchenType == 4 and find("FamilyBuildUpgradeSuccess"),
  "the new workbench gets the chosen type, though the list was refreshed meanwhile")
UIHelp.removeAllNotification(true)

-- ---- the other dish is collected at home, on the girls' screen

family.goHome()
staff.open()
staff.choose(waitress)
expect(textOf("Staff_State_FamilyCook/PregressBg/Label"):find("^[12]")
  and not find("Staff_State_FamilyCook/But_Finish"),
  "the girls' screen shows that the girl is still cooking for the family")
wait(1)
shot("from_home.png")
jump(0.5)
press("Staff_State_FamilyCook/But_Finish")
press("Reward/But_Big237")
expect(#block.dishSeqList == 0 and waitress:getWorkTypeOnShow() == UserStaff.TYPE_WAITER,
  "the dish is collected, and the girl is a waitress again")
