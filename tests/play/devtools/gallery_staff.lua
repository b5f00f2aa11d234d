-- options: --show Gallery
-- All views of a girl's cell, the dialog for choosing girls, the cards and their bubbles. The gallery has a player of
-- its own.

local function same(found, wanted, what) expect(found == wanted, what .. ": " .. tostring(found) .. ", not " .. tostring(wanted)) end

local function shownBelow(node)
  local names = {}
  for _, child in ipairs(node:children()) do
    if child:active() then names[#names + 1] = child.name end
  end
  return table.concat(names, " ")
end

-- ---- the cell

tap("Tabs/StaffCells")
local girls = waitFor("Page/StaffCells"):get(StaffCellPage).girls
wait(0.5)
shot("staff_cells.png")

local cell = waitFor("Cells/0"):get(StaffThumb)
local girl = girls[1]
for view, parts in pairs({
  [SHOW_TYPE.SHOW_TYPE_NONE] = "",
  [SHOW_TYPE.SHOW_TYPE_JOB] = "star Job Lv",
  [SHOW_TYPE.SHOW_TYPE_POWER] = "star Job Power",
  [SHOW_TYPE.SHOW_TYPE_HEART] = "star Heart",
  [SHOW_TYPE.SHOW_TYPE_SPEED] = "star Job Property",
  [SHOW_TYPE.SHOW_TYPE_Fight] = "star Job Fight FightTeam",
  [SHOW_TYPE.SHOW_TYPE_FightAndName] = "star Job Fight",
}) do
  cell:setType(view)
  same(shownBelow(cell.node):match("Rare ?(.-) ?UIDovPlayer"), parts, "parts of the cell in view " .. view)
end
cell:setType(SHOW_TYPE.SHOW_TYPE_JOB)

for stars, wanted in pairs({ [2] = "--222", [5] = "-----", [7] = "00---" }) do
  girl:setStar(stars)
  wait(0.25) -- the cell updates itself
  local endings = ""
  for _, slot in ipairs(cell.itemstarsList) do endings = endings .. (slot:sprite():match("%d$") or "-") end
  same(endings, wanted, stars .. " stars on the cell")
end

local research = DishUpgradeSequence()
research.staffUid = girl:getUid()
local jobs = UserBean.own().gameData.dishUpgradeSequenceList
for _, case in ipairs({
  { work = 8, badge = "" }, { work = 18, badge = " worktype_CF" }, { work = 9, badge = " worktype_Borrow" },
  { research = true, work = 9, badge = " worktype_YF" }, { work = 8, badge = " worktype_YF" },
  { work = 0, badge = " worktype_N" }, { work = 1, badge = " worktype_C" },
}) do
  if case.research then jobs:add(research) end
  girl:setWorkTypeOnShow(case.work)
  cell:setJob()
  same(shownBelow(cell.obj_Job), "Bar" .. case.badge, "badge for the work " .. case.work)
end

local function isGrey(path) return waitFor(path .. "/piece/Sprite"):get(Sprite):colour().r < 1 end
expect(not isGrey("Cells/20") and isGrey("Cells/21"), "pieces of a girl are grey until there are enough to make her")
UserBean.own():subItem(37, 1, UserBean.own():getItemSum(37, 1))
wait(0.25)
expect(isGrey("Cells/20"), "the pieces are grey again after the last one was spent")

tap("Cells/3")
expect(not girls[4]:isNewRolled() and not find("Cells/3/NewFlag") and find("Cells/3/select"),
  "a tapped girl is selected and not marked as new")

-- ---- the dialog for choosing girls

local function listed()
  local ids = {}
  for _, one in ipairs(StaffListGiven.getInstance().staffList) do ids[#ids + 1] = one:getId() end
  table.sort(ids)
  return table.concat(ids, " ")
end
local function tapCell(place)
  local row = StaffListGiven.getInstance().grid:getTransList()[place]
  tapAt(row.node:worldPosition().x, row.node:worldPosition().y)
  wait(0.1)
  return row.bean:getName()
end
local function open(button)
  waitFor(function() return not find("StaffListGiven") end)
  tap(button)
  wait(0.6)
end

open("PickSeveral")
same(shownBelow(find("Container/Switch")), "Button0 Button1 Button2 Button3", "ways to sort in the first group")
local names = { tapCell(1), tapCell(2), tapCell(7) }
tapCell(4) -- one more than may be chosen
shot("staff_picker_several.png")
tap("StaffListGiven/But_Big237")
same(textOf("Picked"), table.concat(names, "、"), "picked")

open("PickOne")
shot("staff_picker.png")
tap("Switch/Button7")
local picker = StaffListGiven.getInstance()
same(picker.showType, SHOW_TYPE.SHOW_TYPE_Cook, "the cells show what they are sorted by")
expect(picker.staffList[1]:getCook(true) > picker.staffList[13]:getCook(true), "the best cook comes first")
tap("ExtraCook")
same(listed(), "1 2 3 4 5 6 7 8 9 10 11", "girls without the cooks")
tap("UserProtocol")
same(listed(), "3 4", "girls with nothing to do")
expect(not find("ExtraCook"), "there are no cooks to leave out")
tap("Rarity/0")
shot("staff_picker_rarity.png", "Rarity")
tap("Rarity/2")
same(listed(), "", "girls of rarity SSR with nothing to do")
shot("staff_picker_empty.png")
tap("UserProtocol")
same(listed(), "5 9", "SSR")
local name = tapCell(2)
same(textOf("Picked"), name, "picked")

open("PickFighter")
tap("qianpai")
same(listed(), "0 3 7 9 12", "girls of the front row")
shot("staff_picker_fight.png")
tap("gougroup1/Button")
same(textOf("Picked"), "下阵", "the button that takes a girl out of the team")

-- The next dialog opens while the first is still closing. Neither may use anything of the other.
StaffListGiven.isUsePotion = true
UIHelp.showStaffListGiven(girls, -999, GIVEN_TYPE.GIVEN_SOLO, SHOW_TYPE.SHOW_TYPE_JOB, function() end)
wait(1)
same(shownBelow(find("Container/Switch")), "Button0 Button1 Button2 Button3 Button6",
  "ways to sort in the usual dialog")
same(shownBelow(find("gougroup0")), "", "boxes in the usual dialog")
same(listed(), "0 1 2 5 6 7 8 9 10 11 12", "girls who can use a potion")
tap("StaffListGiven/CloseButton")
waitFor(function() return not find("StaffListGiven") end)

-- ---- the cards

tap("Tabs/StaffCards")
local page = waitFor("Page/StaffCards"):get(StaffCardPage)
local card = waitFor("StaffCards/Level"):get(StaffShow)
girl = card.staffBean
wait(1)
shot("staff_cards.png")

for _, case in ipairs({ { 0, -50, "x0" }, { 250, 0, "x2" }, { 500, -25, "x2" }, { 3000, 0, "x5" }, { 1175, -25, "x3" } }) do
  girl.bean.favorability = case[1]
  wait(0.1)
  expect(math.abs(card.heart1:position().y - case[2]) < 0.1,
    "the heart's place for a favour of " .. case[1] .. ": " .. card.heart1:position().y)
  same(card.label_HeartValue:text(), case[3], "hearts")
  same(card.reviseTran:active(), case[1] >= 750, "renaming")
end

girl.bean.buffItemId, girl.bean.buffOverTime = 11, UserBean.getCurrTimeMM() + 60000
local favour = FormulaHandle.getStaff_FavorAdd(girl.bean, 0) -- adds to her charm
tap("Train")
tap("StarUp")
wait(1.5)
same(find("Sprite_Server/server"):get(Label):text(), ("[5b3b2e]%d [54873f]+300 [cb5670]+%d"):format(girl:getCharm(false) - favour, favour), "bonuses")
same(card.label_Lv:text(), "Lv." .. girl:getLevel() + 2, "the preview of the level")

-- After a short tap the bubble stays for a while.
tap("SkillIcon1/Icon")
wait(1.5)
same(textOf("SkillPushShow/LabelTitle"), "加油鼓劲", "title of the second skill's bubble")
shot("staff_skill.png", "SkillPushShow")
waitFor(function() return not SkillPushShow.getInstance() end, 8)

local icon = waitFor("SkillIcon0")
icon:setWorldPosition({ x = 700, y = 320 })
local bubble = UIHelp.showSkillPushShow(girl.bean.passiveSkill, girl, icon)
local place = bubble.node:position()
expect(place.x == 580 and place.y == 170 and bubble.Arrow.node:position().x == 120,
  "the bubble is below an icon in the screen's corner")
wait(3)
wait(5)
expect(bubble.panel:alpha() == 1, "the bubble stays while the finger rests on the icon")
SkillPushShow.closeDialog()
wait(0.5)
expect(not SkillPushShow.getInstance(), "the closed bubble is gone at once")
icon:setPosition({ x = -9, y = -174 })

-- The other two kinds of skills.
local fightSkill = FightSkillBean()
fightSkill.SkillName, fightSkill.SkillDesc = "奶油旋风", "转起来。"
for _, step in ipairs(fightSkill.stepbeanarray) do step.LvupValue = "null" end
function StaffBean:getFightSkill() return fightSkill end
girl:getFightDef().skilliconids = { 3 }
same(UIHelp.showFightSkillPushShow(girl, 0, icon).label_Title:text(), "奶油旋风", "title of a fight skill's bubble")
local old = UserStaffSkill()
old.templateId, old.skillLevel = 1, 2
icon:get(SkillIcon):setRewardBean(old)
SkillPushShow.getInstance():setShowBean_oldskill(old, icon)
same(textOf("SkillPushShow/LabelContent"), "有8%的机会收到15枚金币的小费", "text of an old skill's bubble")
SkillPushShow.closeDialog()

-- In the training of skills, a frame marks the skill that can be raised, and moves when another is tapped.
local attributes, trained = waitFor("StaffCards/Value"):get(StaffAttrCard)
function SkillTraining.couldUpgrade1() return false end
function SkillTraining.couldUpgrade2() return true end
function SkillTraining.changeskill(index) trained = index end
function SkillTraining.cardBesideIt() return attributes end
attributes:setskillrect(true)
same(trained, 1, "the skill that is selected first")
tap("SkillIcon0/Icon")
expect(trained == 0 and attributes.skillrect:position().x == icon:position().x, "the frame moves to the tapped skill")
tap("Sprite_Speed/Icon")
wait(1)
same(textOf("PlayerPushShow/LabelTitle"), "速度", "title of a sign's bubble")
shot("staff_signs.png", "SkillPushShow", "PlayerPushShow")
wait(2)

for turn = 1, #page.girls do
  tap("StaffCards/Next")
  wait(0.2)
  same(find("SkillIcon1") ~= nil, card.staffBean.bean.wakeup, "whether the second skill is shown")
  if turn % 4 == 3 then shot("staff_cards_" .. turn .. ".png") end
end
