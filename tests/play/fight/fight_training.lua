-- options: --player settled
-- The list of fighters, and the level, skills and weapon of one girl.
local steps, ruins, training = require("steps"), require("ruins"), require("training")
local same, stories = training.expectSame, require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()

-- ---- the list
local list = UIHelp.showStaffFight()
wait(0.5)
shot("1_list.png")
same(list.label_StaffShow:text(), "12", "number of girls who can fight")
tap("UpTabGroup/TopTable/item3")
wait(0.2)
for _, entry in ipairs(list.staffGrid:getDataList()) do
  same(entry.bean:getFightPlace(), 3, "place of a girl on the tab of the back row")
end
tap("UpTabGroup/TopTable/item0")
list:onEvent_PopupEvent(2)
same(list.seleStaff:getFightLv(false), 10, "level of the girl who comes first")
steps.tapNode(list.staffGrid:getTransList()[7].node)
local girl = list.seleStaff
expect(girl:getFightLv(false) == 0 and list.staffCard.staffBean == girl, "a tap selects the girl")
tap("StaffValue/Fold")
hold("StaffValue/SkillIcon1/Icon", 0.6, function() shot("2_further.png", "SkillPushShow") end)
tap("StaffValue/Fold")

-- ---- a girl's level
tap("StaffFaction/Cloth")
wait(0.5)
local screen = FightStaffTrainInterface.instance
local page = screen.train_lv
tap("Train_0LevelUp/Bot/Confirm")
steps.waitForToast("请添加经验书。")
for id, count in pairs({ [4] = 1, [6] = 3, [7] = 0, [95] = 0 }) do training.setItemCount(82, id, count) end
tap("ExpAdds/Add3/Add")
wait(0.6)
for cell = 1, 3 do steps.tapNode(FightExpBookSelector.instance.grid_ExpBook:getTransList()[cell].node) end
training.shot("3_books.png")
tap("FightExpBookSelector/Confirm")
ruins.waitUntilGone("FightExpBookSelector")
same(training.slots(page), "82_6 - - 82_4 82_6",
  "the books are put in from the tapped slot on, and then from the first")
training.change(girl, { fightExp = FormulaHandle.getArriveFightLvExp(girl:getFightLevelLimit()) - 10 })
tap("Train_0LevelUp/Bot/AutoAdd")
same(training.slots(page), "82_4 - - - -", "books for the last step to the girl's highest level")
training.change(girl, { fightExp = 0 })
tap("Train_0LevelUp/Bot/AutoAdd")
same(training.slots(page), "82_4 82_6 82_6 82_6 -", "each book is in one slot")
same(page.label_coinsValue:text(), "7550", "coins for the experience in the books")
wait(3)
training.shot("4_level.png")
local power = tonumber(screen.staffShow.zhanli:text())
tap("Train_0LevelUp/Bot/Confirm")
training.watch()
same(girl:getFightLv(false) .. " " .. training.slots(page), "12 - - - - -",
  "level of the girl after reading, and the slots")
expect(tonumber(screen.staffShow.zhanli:text()) > power
  and list.staffCard.zhanli:text() == screen.staffShow.zhanli:text(), "both cards show the girl's new power")

-- ---- the girl's second skill, up to the limit of her level
training.tab(2)
tap("Staff_Info/StaffValue/SkillIcon1/Icon")
wait(0.5) -- until the notices have moved away
training.shot("5_skill.png")
for _ = 1, 2 do
  tap("Rising/Bot/Confirm")
  training.watch()
end
same(girl:getfightskilllv(1) .. " " .. girl:getfightskilllv(2), "1 3", "levels of the girl's two skills")
same(textOf("Train_4SkillUp/Center/Limit"), "当前已达到等级上限，历练可以提升等级上限", "text at the skill's limit")
wait(2) -- until the older notice is gone
training.shot("6_skill_limit.png")

-- ---- the girl's weapon
training.tab(1)
page = screen.train_weapon
training.shot("7_new_weapon.png")
local material = page.train_Mat[1].reward
training.setItemCount(63, material.id, 0)
tap("Grow/Confirm")
wait(0.5)
same(girl.bean.weapon.level, 0, "level of a weapon for which the material is missing")
training.setItemCount(63, material.id, 60)
for level = 1, 12 do
  if level == 12 then wait(3) training.shot("8_weapon.png") end
  tap("Grow/Confirm")
  waitFor(function() return girl.bean.weapon.level == level end)
end
same(textOf("Grow/Limit/Label"), "历练等级提升后可继续强化", "text when the weapon has reached the girl's level")
wait(8)
training.shot("9_weapon_limit.png")
expect(find("Grow/Coins"), "the price of the next level is shown")
local grown = girl.bean.weapon.level
girl.bean.weapon.level = #FightWeaponLvDef.datas - 1
page:setStaffBean(girl)
same(textOf("Grow/Limit/Label"), "已达到等级上限", "text when the weapon has its highest level")
expect(not find("Grow/Coins"), "no price is shown at the weapon's highest level")
training.shot("9_weapon_highest.png")
girl.bean.weapon.level = grown
page:setStaffBean(girl)

tap("Train_1QualityUp/Tab1")
local function tapHole(index) steps.tapNode(page.xiitem[index].node) end
local function price() return textOf("Refine/Crystals/Label") .. " " .. textOf("Refine/Coins/Label") end
for hole = 1, 4 do tapHole(hole) end
same(price() .. " " .. tostring(page.xiitem[4].selectflag), "20/0 0 false",
  "price while all three holes are locked, and whether the closed fourth is selected")
tapHole(2)
tapHole(3)
same(price(), "20/2 2000", "price with one locked hole")
local function setHoles(first, second)
  local uid = girl:getUid()
  steps.onBothSides(function(data)
    local weapon = data:getStaff(uid).weapon
    for hole, value in ipairs({ first, second, 0.02 }) do weapon.holeId[hole], weapon.holeValue[hole] = 20, value end
  end)
  training.tab(0)
  training.tab(1)
end
setHoles(0.05, 0.08)
expect(page.xiitem[1].selectflag, "the first hole is still locked after the player has looked at another tab")
training.shot("10_refining.png")
tap("Refine/Confirm")
steps.answer(false)
same(ruins.itemCount(120), 20, "tickets after the player has declined to change the best hole")
tap("Refine/Confirm")
wait(0.5)
tapOn(TutoriaInteface.object_tipDialog:get(Tip).toggle.node)
steps.answer(true)
steps.waitForToast("武器洗练成功！")
expect(ruins.itemCount(120) == 18 and page.xiitem[1].selectflag
  and math.abs(girl.bean.weapon.holeValue[1] - 0.05) < 1e-6, "the locked hole keeps its value and stays locked")
setHoles(0.05, 0.08)
tap("Refine/Confirm")
waitFor(function() return ruins.itemCount(120) == 16 end)  -- the question isn't asked again today
training.setItemCount(63, 120, 1)
tap("Refine/Confirm")
steps.waitForToast("材料不足")

-- ---- the arrows lead to another girl on the same tab. At her highest level no book can be used
tap("ArriwPanel/ArrowRight")
expect(screen.staffBean ~= girl and screen.itemId == 1, "the arrow leads to another girl's weapon")
tap("ArriwPanel/ArrowLeft")
training.change(girl, { fightExp = 100 * girl:getFightLevelLimit() ^ 2 // 1 | 0 })
training.tab(0)
expect(screen.staffBean == girl and not find("Train_0LevelUp/Bot"),
  "at the highest level that the girl's stars allow there is nothing to confirm")
wait(3)
training.shot("11_level_limit.png")

-- ---- when a girl is removed from the list, the next one is selected
tap("FightStaffTrain/TopTitle/TitleBack")
wait(0.5)
local entries = list.staffGrid:getDataList()
local after, last = entries[2].bean, entries[#entries].bean
list:removeStaffFormList(entries[1].bean:getUid())
expect(list.seleStaff == after, "the girl after the removed one is selected")
list:removeStaffFormList(last:getUid())
expect(list.seleStaff == entries[#entries].bean and #entries == 10,
  "if the last girl is removed, the one before her is selected")
