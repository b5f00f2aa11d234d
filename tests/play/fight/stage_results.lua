-- options: --player settled
-- Stages are won, lost, timed out and given up. A win counts once, whatever happens to the link.
local steps, ruins, stories, training = require("steps"), require("ruins"), require("stories"), require("training")
local same, held = training.expectSame, ruins.itemCount
steps.keepGuestsAway()
local user = steps.waitForRoom()
local tickets = held(ruins.TICKET)
local function spent(count, what)
  agree()
  same(tickets - held(ruins.TICKET), count, what)
  tickets = held(ruins.TICKET)
end
local function teamExp(data)
  local sum = 0
  for _, uid in ipairs(data.fightBlock.fightTeamList[1].staffUidList) do sum = sum + data:getStaff(uid).fightExp end
  return sum
end
local function result(seconds)
  waitFor("fightresult", seconds)
  wait(0.8)
  return FightResultInterface.instance
end
-- Makes each monster fall at the first hit.
local function hurry(fc, isOver)
  waitFor(function()
    for _, one in ipairs(fc.fightlist) do
      if one.zhen == 1 then one.hp = math.min(one.hp, 1) end
    end
    return isOver()
  end, 60)
end
local function isReported() return FightManager.instance.sta == 3 end

-- ---- played by hand, for the missing star
UIHelp.showStage()
local exp = teamExp(user.gameData)
local fc = ruins.startStage(2)
waitFor(function()
  for slot, girl in ipairs(fc:team()) do
    if FightManager.instance.sta == 1 and not fc.boover and girl:skill2canuse() then tap("Cards/Card" .. slot - 1) end
  end
  return isReported()
end, 150)
local dialog = result()
shot("1_won.png", "Field")
spent(1, "tickets for a win")
expect(ruins.fights():getFightPoint(1, 3):hasAllStars(), "the stage has all its stars")
same(teamExp(user.gameData) - exp, 6 * 120, "experience of five girls, of whom the best gets twice as much")
same(teamExp(server.dataOf()), teamExp(user.gameData), "experience on the server")
same(dialog.shengliqian:text(), "480", "coins")
same(dialog.bestName:text(), "MVP " .. dialog.fc.mvp.staffbean:getName(), "the best girl is named")
tap("fightresult/Page/Figures")
wait(0.6)
shot("2_figures.png", "Field")
local most = 0
for row = 1, 5 do
  local one = find("fightresultxx/Girl" .. row - 1):get(FightResultDataItem)
  if one.fobj == fc.mvp then most = one.tiao:amount() end
end
same(most, 1, "length of the best girl's bar")
tap("fightresultxx/Tab2")
same(find("fightresultxx/Foe0/Bar"):get(Sprite):sprite(), "fight_xxtiao2", "colour of the bars for the damage taken")
ruins.close("fightresultxx")
back()
ruins.waitForHome("selectstage")

-- ---- played for the first time, automatically and at double speed; the result is lost on its way
tap("selectstage/Right")
fc = ruins.startStage(6)
stories.readTo("不许过来")
wait(1)
expect(stories.layer().stranger.node:activeInScene(), "a speaker without a figure of her own is shown")
shot("3_story.png", "Field")
stories.readUntil(stories.isOver)
tap("FUI/Speed")
tap("FUI/Auto")
expectError("the link was cut")
server.cutAt(X12201Request)
waitFor(isReported, 90)
result(30)
training.shot("4_first_win.png")
spent(1 - 5, "tickets for a first win, which is reported twice, counts once and brings five tickets")
tap("fightresult/Page/Return/But_Big237")
ruins.waitForHome("selectstage")
same(SelectStage.topguanindex, 7, "the next stage")

-- ---- the reply is lost
fc = ruins.startStage(7)
hurry(fc, function() return FightControl.enemyboindex == 2 end)
server.delay(3)
hurry(fc, isReported)
wait(1)
server.cutLink()
server.delay(0)
result(10)
spent(1, "tickets for a win whose reply was lost")
tap("fightresult/Page/Return/But_Big237")
ruins.waitForHome("selectstage")
same(SelectStage.topguanindex, 8, "the next stage after the repeated reply")

-- ---- the reply is so late that the player leaves and wins again in the same way: the rewards are shown elsewhere
local report
function NetSender.sendFightResult(...)
  report = table.pack(...)
  NetSender.original.sendFightResult(...)
end
fc = ruins.startStage(8)
hurry(fc, function() return FightControl.enemyboindex == 2 end)
server.delay(40)
hurry(fc, isReported)
wait(1)
NetSender.sendFightResult(table.unpack(report))
server.delay(0)
waitFor(function() return not UILoading.getInstance() end, 15)
back()
steps.answer(true)
ruins.waitForHome("selectstage")
for _ = 1, 2 do
  waitFor("Reward", 40)
  steps.takeReward()
end
same(SelectStage.topguanindex, 9, "the next stage on the map that was open before the reply")
spent(2, "tickets for two equal wins that the player hasn't waited for")
same(teamExp(server.dataOf()), teamExp(user.gameData), "experience that the late reply has brought")

-- ---- out of time, lost at the second try, and on to the training
fc = ruins.startStage(9)
FightControl.fightlimittime = 3
result(10)
training.shot("5_time_is_up.png")
tap("Lost/Retry/But_Big237")
ruins.waitUntilGone("fightresult")
expect(FightControl.fightlimittime > 100, "the lost stage begins again with its full time")
waitFor(function()
  for _, girl in ipairs(fc:team()) do girl.hp = math.min(girl.hp, 1) end
  for _, one in ipairs(fc.fightlist) do
    if one.zhen == 1 then one.hp = math.floor(one:gethpmax()) end
  end
  return find("fightresult")
end, 60)
result()
training.shot("6_lost.png")
back()
tap("Lost/Weapon")
ruins.waitForHome("Train_1QualityUp")
tap("FightStaffTrain/TopTitle/TitleBack")

-- ---- giving up
UIHelp.showStage()
ruins.startStage(9)
tap("Top/Pause")
steps.answer(true)
ruins.waitForHome("selectstage")
spent(0, "tickets for stages that weren't won")
same(server.dataOf().fightBlock:nextStage(), 9, "the next stage after a lost one and one that was given up")
