-- options: --player rich
-- A legendary girl gets the highest quality, skills and stars, is awakened, and draws a new talent.
local steps, training = require("steps"), require("training")
local same = training.expectSame
steps.keepGuestsAway()
local user = steps.waitForRoom()
local ITEM, BOW, SPOON, FEATHER, ERASER = 63, 23, 28, 37, 26
local girl = training.girls(12)[1]
local screen = training.open(girl, training.SKILL)

local function refused(words)
  tap("Bot/Confirm")
  steps.waitForToast(words, 8)
end
local function withCoins(coins, play)
  local had = user:getCoins()
  user:setCoins(coins)
  play()
  user:setCoins(had)
end

-- ---- a skill's level can't be higher than the girl's quality
training.shot("skill.png")
expect(training.isMarked(training.QUALITY) and not training.isMarked(training.SKILL),
  "the tab for quality is marked, and the one for skills isn't")
refused("需要角色达到绿色品质才能继续提升技能等级")

-- ---- quality
training.tab(training.QUALITY)
training.setItemCount(ITEM, BOW, 3)
wait(0.3)
same(textOf("Center/Add0/Label"), "3/4", "bows, of which four are needed")
expect(not training.isMarked(training.QUALITY), "the tab isn't marked while material is missing")
refused("材料不足")
training.setItemCount(ITEM, BOW, 4 + 12 + 20 + 32)
withCoins(3999, function() refused("金币不足，需要4000现有3999") end)
wait(2.5)
training.shot("quality.png")

server.delay(0.5)
local button = find("Bot/Confirm"):worldPosition()
tapAt(button.x, button.y)
tapAt(button.x, button.y)
server.delay(0)
waitFor("StaffColor/Sprite_W")
wait(3.6)
expect(find("StaffColor/Sprite_L") and not find("StaffColor/Sprite_W"), "the animation shows the girl's new colour")
training.watch(0, "show_quality.png")
same(girl:getQuality(), 2, "quality after two quick taps")
same(Clock.fps(), 31, "frames a second after the animation")

server.delay(7)
tap("Bot/Confirm")
waitFor(function() return not UILoading.getInstance() end, 8)
tap("ArriwPanel/ArrowRight")
server.delay(0)
waitFor(function() return girl:getQuality() == 3 end)
wait(0.5)
expect(screen.staffBean ~= girl and not find("StaffTrainAnimation"),
  "a late reply doesn't lead back from the girl selected since")
tap("ArriwPanel/ArrowLeft")
for _ = 4, 5 do
  tap("Bot/Confirm")
  training.watch()
end
expect(girl:getQuality() == 5 and user:getItemSum(ITEM, BOW) == 0 and not find("Bot"),
  "the girl has the highest quality, and there is nothing to confirm")
same(textOf("Sprite_Power/Label"), girl:getEnergy() .. " (Max)", "energy of a girl with the highest quality")
training.shot("quality_top.png")

-- ---- awakening
training.tab(training.AWAKE)
training.setItemCount(ITEM, FEATHER, 3)
refused("材料不足")
training.setItemCount(ITEM, FEATHER, 4)
girl.bean.favorability = 749
refused("该店员的好感度不够，店长大人再多陪陪她吧！")
girl.bean.favorability = 750
wait(2.5)
training.shot("awake.png")
tap("Bot/Confirm")
waitFor("StaffTrainAnimation")
wait(0.9)
training.shot("show_awake_flight.png")
local awakening = screen.train_Awake
same(awakening.label_Title:text(), "觉醒后获得技能", "title during the animation")
training.watch(2.7, "show_awake.png")
same(awakening.label_Title:text(), "已觉醒", "afterwards")
training.shot("awake_done.png")
local talent = Staff_SkillDef.datas[awakening.awakeBean.AwakeningSkill + 1]
same(girl.bean:getSkills(2).templateId, talent.ID, "talent that the awakening has brought")
awakening:setStaffBean_oldskill(girl)
same(awakening.label_SillName:text(), talent.Name, "talent on the page that scripts use")

-- ---- skills: the raised one stays selected
training.tab(training.SKILL)
tap("SkillIcon1/Icon")
local second = girl.bean.activeSkill
tap("Bot/Confirm")
same(training.watch(3.4, "show_skill.png"), Skill_workDef.datas[second.templateId + 1].Name .. " Lv.1 > Lv.2",
  "gain shown for the skill")
expect(second.skillLevel == 2 and girl.bean.passiveSkill.skillLevel == 1, "only the selected skill has a higher level")
expect(screen.train_Skill.normalSkill_new == second and user:getItemSum(ITEM, SPOON) == 28,
  "the raised skill is still selected and has cost its material")
for level = 3, 5 do
  if level == 5 then training.shot("skill_dear.png") end
  tap("Bot/Confirm")
  training.watch()
end
expect(textOf("SkillItem0/Label_Lv") == "Lv.Max" and not find("Bot"),
  "the skill has its highest level, and there is nothing to confirm")
training.shot("skill_top.png")

-- ---- stars, with sweets
training.tab(training.STAR)
refused("没有足够的道具")
for star = girl:getStar() + 1, 10 do
  tap("Bot/AutoAdd")
  if star == 9 then
    same(training.slots(screen.train_StarUp), "63_180 63_180 63_180 - -", "items chosen by the button")
    training.shot("star.png")
  end
  tap("Bot/Confirm")
  if star == 7 then
    same(training.watch(3.4, "show_star.png"), "等级上限 60 > 70", "gain shown for the star")
  else
    training.watch()
  end
  same(girl:getStar(), star, "stars of the girl")
end
same(textOf("Center/Label_Limit"), "已达到星级上限", "text at the highest number of stars")
training.shot("star_top.png")

-- ---- a new talent
screen:showTabView(training.REBIRTH)
wait(0.2)
for group = 1, 2 do
  tap("Tab" .. group)
  local talent = textOf("SkillItem0/Label_Name")
  tap("Bottom/Confirm")
  training.watch()
  expect(textOf("SkillItem0/Label_Name") ~= talent, "the girl has another talent")
  same(user:getItemSum(ITEM, ERASER + group - 1), 29, "erasers left")
end
training.shot("rebirth.png")
screen:setTrainStaffBean(training.girls(1)[1])
expect(textOf("SkillItem0/Label_Name") == "未开启" and not find("Bottom/Confirm"),
  "a girl who isn't awakened has no second talent to draw again")
wait(0.5)
training.shot("rebirth_none.png")
training.tab(training.AWAKE)
same(textOf("Top/Label_Title"), "该店员没有办法觉醒呢", "title for a girl who can't be awakened")
training.shot("awake_never.png")

local saved = server.dataOf():getStaff(girl:getUid())
expect(saved.activeSkill.skillLevel == 5 and #saved.skills == #girl.bean.skills,
  "the server has the skill's level and the talents")
