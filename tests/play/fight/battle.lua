-- options: --player settled
-- A battle as the player sees it: the doors, both stories, the controls, and a result that can't be sent.
local steps, stories = require("steps"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()

local function enter(girls, waves, ground, script)
  local team = PomFightTeam()
  for _, id in ipairs(girls) do team.staffUidList:add(user:getStaffListById(id, true)[1]:getUid()) end
  local teams = user.gameData.fightBlock.fightTeamList
  teams:clear()
  teams:add(team)
  local stage = FightPointDefBean()
  stage.EnemyType = waves
  stage.Pic, stage.place = ground .. "|" .. ground .. "|" .. ground .. "_boss", "0|400|400"
  stage.Script, stage.StarsDesc, stage.TimeLimit = script, "null", 300
  FightControl.fightteamindex, FightControl.fightPointDefBean, FightControl.fightlimittime = 0, stage, 300
  UIUntils.enterFight()
  waitFor("FightLoading")
  waitFor(function() return not find("FightLoading") end, 10)
  return FightManager.instance, FightManager.instance.fc
end

local function waitForHome()
  waitFor("FightLoading")
  waitFor(function() return not find("FightLoading") end, 20)
  expect(sceneName() == "zhende", "after the battle the restaurant is on the screen")
end

-- Limits the damage, so that all three waves are seen, whatever strengths the tables give.
function FightObject:getshanghai2(...) return math.min(FightObject.original.getshanghai2(self, ...), math.floor(self:gethpmax() / 12)) end
local function keepStanding(fc)
  for _, one in ipairs(fc.fightlist) do
    if not one.sile then one:addhp(1000000, false, false) end
  end
end
local function beatWave(fc)
  local wave = FightControl.enemyboindex
  waitFor(function()
    keepStanding(fc)
    for _, one in ipairs(fc.fightlist) do
      if one.zhen == 1 then one.hp = math.min(one.hp, 1) end
    end
    return FightControl.enemyboindex > wave or FightManager.instance.sta > 1
  end, 60)
end
local function coveredNumbers(fc)
  local places, covered = {}, 0
  for _, one in ipairs(fc.fightlist) do
    for _, number in ipairs(one.xgzilist) do
      local base, risen = number.node:position(), number.labelgen:position()
      if number.labelgen:scale().x >= 1 then places[#places + 1] = { x = base.x, y = base.y + risen.y } end
    end
  end
  for i, a in ipairs(places) do
    for j = 1, i - 1 do
      if math.abs(a.x - places[j].x) < 40 and math.abs(a.y - places[j].y) < 25 then covered = covered + 1 end
    end
  end
  return covered
end
local function overTheClock(fc)
  local lowEdge = fc.fui.timelabel.node:parent():parent():position().y - 25
  for _, one in ipairs(fc.fightlist) do
    for _, number in ipairs(one.xgzilist) do
      if not number.over and number.node:position().y + number.labelgen:position().y > lowEdge then return true end
    end
  end
end
local function watch(fc, seconds, picture)
  local ends, high = Clock.time() + seconds, 0
  waitFor(function()
    keepStanding(fc)
    if overTheClock(fc) then high = high + 1 end
    return Clock.time() > ends
  end, seconds + 1)
  expect(high == 0, "the numbers of damage don't cover the clock; they do so in this many frames: " .. high)
  expect(coveredNumbers(fc) == 0, "no two numbers of damage cover each other")
  if picture then shot(picture, "Field") end
end

local opened, reports = {}, 0
function UIHelp.showStage() opened[#opened + 1] = "stages" end
function UIHelp.showFightStaffTrain(_, tab) opened[#opened + 1] = "training " .. tab end
function NetSender.sendFightResult(_, _, _, _, _, _, _, answer)
  reports = reports + 1
  answer(nil)
end

-- ---- played by hand, between two stories
stories.write("before", { "mission:changeBG('bg999',0)", stories.say("前面有动静！"), "mission:endScript(script)" })
stories.write("after", { stories.say("都抓回来了。"), "mission:endScript(script)" })
local scene, fc = enter({ 0, 3, 4, 2, 6 }, { "1_0_9|1_0_9|1_1_9|2_2_9", "1_3_9|1_4_9|1_5_9", "4_8_9|1_1_9|1_0_9" }, "fight0", "before|after")
stories.readTo("前面有动静")
expect(FightControl.fightlimittime == 300 and fc.fightlist[1]:place().x == -CTGlobal.realWidth // 2 - 220,
  "the battle waits until the story is over")
stories.readUntil(stories.isOver)
watch(fc, 8, "1_first_blows.png")
expect(textOf("Clock/Label"):find("^04:5"), "the clock of five minutes runs: " .. textOf("Clock/Label"))

local mint = fc.fightlist[4]
expect(find("Card3/Cover") and not find("Card3/Glow"), "a girl without enough energy has a dark card")
mint:addmp(1000, false)
waitFor("Card3/Glow")
shot("2_ready.png", "Field")
waitFor(function() keepStanding(fc) return mint:skill2canuse() end)
tap("Cards/Card3")
wait(0.3)
expect(mint.attr.mp < 200 and fc.heidelay > 0, "a tap on the bright card uses the girl's strongest skill")
shot("3_by_hand.png", "Field")
watch(fc, 0.9, "4_storm.png")

tap("Top/Pause")
wait(0.5)
local timeLeft = FightControl.fightlimittime
shot("5_pause.png", "Field")
wait(1)
expect(FightControl.fightlimittime == timeLeft, "the question about leaving pauses the battle")
steps.answer(false)
expect(FightControl.fightlimittime < timeLeft, "the battle goes on after the player has declined to leave")

tap("FUI/Speed")
tap("FUI/Auto")
timeLeft = FightControl.fightlimittime
watch(fc, 1)
expect(math.abs(timeLeft - FightControl.fightlimittime - 2.1) < 0.2, "the battle runs at double speed")
beatWave(fc)
watch(fc, 5, "6_second_wave.png")
beatWave(fc)
watch(fc, 4.5, "7_boss.png")
expect(textOf("Boss/Hp"):find("^%d+/%d+$"), "the boss's health is shown")
beatWave(fc)
stories.readTo("都抓回来了")
expect(reports == 1, "a win is reported before the story after it")
expect(#UIHelp.getNotifyArray() == 0, "the result is shown after the story, not before")
stories.readUntil(stories.isOver)
wait(0.6)
shot("8_won.png", "Field")
steps.answer(true)
expect(reports == 2, "a report that has failed is sent again after a yes")
fc.fui:changeSpeed()
expect(FightControl.jiasulevel == 2, "the button for the speed has no effect after the battle")
FightLoading.backtoui = 1
steps.answer(false)
waitForHome()

-- ---- played automatically, as it was set before. A missing story doesn't stop the battle
expectError("there is no such script")
scene, fc = enter({ 7, 9, 10, 5, 8 }, { "4_10_9|1_6_9|1_7_9", "1_0_1", "1_0_1" }, "fight2", "missing|null")
expect(scene.sta == 1 and fc.fui.autobut:sprite() == "fight_auto",
  "a battle with a missing story begins, automatically as it was set before")
watch(fc, 3.5)
for _, one in ipairs(fc.fightlist) do one:addmp(1000, false) end
watch(fc, 0.7, "9_ultimates.png")
watch(fc, 2, "10_melee.png")
expect(fc.fightlist[1].zhaohuan, "the girls use their strongest skills by themselves")
tap("Top/Pause")
steps.answer(true)
waitForHome()
expect(reports == 2, "a battle that was given up isn't reported")

scene, fc = enter({ 1, 11 }, { "4_9_9", "1_0_1", "1_0_1" }, "fight1", "-1")
watch(fc, 6, "11_two_girls.png")
FightLoading.backtoui = 2
UIUntils.enterFightLoading(true)
waitForHome()
expect(table.concat(opened, ", ") == "stages, stages, training 2",
  "after each battle the screen opens from which it was begun: " .. table.concat(opened, ", "))
waitFor("GameUI/Bottom/Normal")
