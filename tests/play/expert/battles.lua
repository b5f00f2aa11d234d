-- options: --player settled
-- Goes through the ruins: arranges teams, wins, loses, repeats and leaves battles, and opens chests. Between battles the
-- fighters are trained, work, explore, and help out in a neighbour's restaurant.
local expert, steps, ruins, stories = require("expert"), require("steps"), require("ruins"), require("stories")
local monkey, errands, trainingDeeds = require("monkey"), require("errands"), require("training_deeds")
local any, need, answerIfAsked = expert.any, expert.need, expert.answerIfAsked
local TICKETS, PASSES = expert.item(63, ruins.TICKET), expert.item(63, ruins.PASS)

-- Few girls, so that much happens to the same ones.
local FIGHTERS = { [0] = true, [3] = true, [4] = true, [5] = true, [6] = true }
local function isFighter(girl) return FIGHTERS[girl:getId()] end
local function fighter(suits)
  return any(UserBean.own():getStaffList(), function(girl) return isFighter(girl) and (not suits or suits(girl)) end)
end

-- ---- on the map of the ruins

local function openMap(chapter)
  local map = UIHelp.showStage()
  wait(0.6)
  while chapter and map.zhangindex ~= chapter do
    tap(map.zhangindex < chapter and "selectstage/Right" or "selectstage/Left")
    wait(0.3)
  end
end

local function recordOf(stage) return ruins.fights():getFightPoint(stage.Point, stage.PointChild) end
local function isOpen(stage) return stage.ID <= ruins.fights():nextStage() and (stage.Repeat or not recordOf(stage)) end
local function hasAllStars(stage) return recordOf(stage) and recordOf(stage):hasAllStars() end
local function canWinAtOnce(stage) return hasAllStars(stage) and not stage.NomalReward:find("63_" .. ruins.PASS, 1, true) end

local function openStage(stage)
  openMap(stage.Chapter - 1)
  ruins.openStage(stage.ID)
end

local function openTeams()
  local isNext = math.random(2) == 1
  openStage(any(FightPointDef.datas, function(stage)
    return isOpen(stage) and (not isNext or stage.ID == ruins.fights():nextStage())
  end))
  tap("stageenter/Depart/But_Big237")
  waitFor("fightTeam")
  wait(0.5)
  if math.random(2) == 1 then tap("fightTeam/Tab" .. math.random(0, 2)) end
end

local function pickGirl()
  tap(any({ "fightTeam/Girl0", "fightTeam/Girl2", "Places/Add1", "Places/Add3", "Places/Add4" }, reach))
  waitFor(function() return StaffListGiven.instance and StaffListGiven.instance:isReadyFlag() end)
  wait(0.6)
  if math.random(4) == 1 and reach("gougroup1/Button") then return tap("gougroup1/Button") end
  steps.tapNode(any(StaffListGiven.instance.grid:getTransList(), function(cell) return reach(cell.node) end).node)
  wait(0.6)
end

local function arrangeTeams()
  openTeams()
  for _ = 1, math.random(4) do
    any {
      pickGirl,
      function() tap("fightTeam/Quick/But_Big237") end,
      function() tap("fightTeam/Clear/But_Big237") end,
      function() tap("fightTeam/Tab" .. math.random(0, 2)) end,
    }()
  end
end

local function depart()
  if not find("fightTeam/Girl0") then tap("fightTeam/Quick/But_Big237") end
  tap("fightTeam/Depart/Button_Cucy_Normal")
  wait(1)
  if find("FightLoading") then ruins.waitUntilGone("FightLoading") end
end

local function begin()
  openTeams()
  depart()
end

-- Presses the button again, before the reply or while the reward is shown.
local function again(button)
  wait(any { 0, 0.5, 2 })
  if find("Reward") then UIHelp.dismissTopDialog() end
  if reach(button) then tap(button) end
end

-- `currency` is what `field` of a stage names as the price.
local function winAtOnce(currency, field)
  return function()
    local button, count = table.unpack(any { { "Once", 1 }, { "FiveTimes", 5 } })
    local stage = any(FightPointDef.datas, canWinAtOnce)
    expert.pay(currency, function()
      openStage(stage)
      tap("stageenter/" .. button .. "/But_Big237")
      if not expert.isRehearsing() then again("stageenter/" .. button .. "/But_Big237") end
      return count * tonumber(stage[field]:match("%d+$"))
    end)
  end
end

local function openChest()
  openMap(math.random(0, 2))
  tap("selectstage/Chest")
  wait(0.6)
  steps.tapNode(any(StageBoxInterface.instance.grid:getTransList(), function(row)
    return row.lingbut.node:active()
  end).lingbut.node)
end

-- ---- in a battle

-- Leaves the result of a victory, and begins the same stage anew.
local function fightAgain()
  local stage = FightControl.fightPointDefBean
  stories.readUntil(function() return find("fightresult") end)
  wait(0.6)
  tap("fightresult/Page/Return/But_Big237")
  ruins.waitForHome("selectstage")
  need(isOpen(stage))
  ruins.openTeams(stage.ID)
  depart()
end

local function win()
  need(ruins.isRunning() and FightControl.fightlimittime > 90)
  local lastWave = any { 0, 1, 2, 2, 2, 2 }  -- the player does something else after this one
  ruins.weaken(1, function() return FightControl.enemyboindex > lastWave or ruins.battle().pauseflag end)
  expect(not find("Lost/Retry"), "girls who can't fall beat foes who fall at the first hit")
  if lastWave < 2 or math.random(3) == 1 then return end
  fightAgain()
  win()
end

local function lose()
  need(ruins.isRunning())
  if math.random(2) == 1 then FightControl.fightlimittime = 2 end
  ruins.weaken(0, function() return find("fightresult") end)
end

local function press(button)
  return function()
    tap(need(reach(button) and button))
    answerIfAsked()
  end
end

local function useUltimate()
  for slot, girl in ipairs(ruins.battle():team()) do
    girl:addmp(1000, false)
    if ruins.isRunning() and girl:skill2canuse() then return tap("Cards/Card" .. slot - 1) end
  end
end

local function readStory()
  need(not stories.isOver())
  stories.readUntil(stories.isOver)
end

-- ---- meanwhile

local function isAtHome(girl) return UserStaff.isOnMap(girl:getWorkType()) end

local function changeJob()
  expert.giveJob(fighter(), any { "Job_Cook0", "Job_Server1", "Job_Promo2", "Job_Rest3" })
end

-- Sends a fighter to an area, or takes what was found there.
local function explore()
  local area = math.random(0, 2)
  if errands.runAt(area) then return errands.showArea(area) end
  errands.explore(area, function() need(pcall(errands.pick, isFighter)) end)
  answerIfAsked()
end

-- Lets a fighter help a neighbour who has asked in the chat.
local function helpOut()
  need(not monkey.isHosted)
  local host = expert.otherPlayer()
  local counter = any(server.dataOf(host).storageFurnitureList, function(piece)
    return piece.type == Statics.TYPE_VENDING and piece.useType ~= StorageFurniture.NOT_IN_USE
  end)
  local girl = fighter(function(one) return isAtHome(one) and one:getWorkType() ~= UserStaff.TYPE_COOK end)
  NetSender.send_doWork_Request(true, host, counter, girl, nil)
end

local atHome = {
  { "makes girls of pieces", trainingDeeds.makeGirls },
  { "arranges the teams", arrangeTeams },
  { "wins a stage at once for tickets", winAtOnce(TICKETS, "Spend") },
  { "wins a stage at once for passes", winAtOnce(PASSES, "ClearCost") },
  { "opens a chest", openChest },
  { "gives a girl another job", changeJob },
  { "gives a girl a star", trainingDeeds.addStar(fighter) },
  trainingDeeds.forFights(fighter)
}
for _, deed in ipairs {  -- these can bring coins later, while a price is tried
  { "explores", explore },
  { "helps out at a neighbour's", helpOut },
  { "comes back later", function() jump(any { 0.1, 2, 12 }) end },
  { "begins a battle", begin },
  { "fights a battle to its end", function() begin() win() end },
} do table.insert(atHome, deed) end
local inBattle = {
  { "reads the story", readStory },
  { "changes the speed", press("FUI/Speed") },
  { "lets the girls fight by themselves", press("FUI/Auto") },
  { "uses an ultimate", useUltimate },
  { "beats the foes", win },
  { "loses", lose },
  { "leaves the battle", press("Top/Pause") },
}

-- ---- playing

steps.keepGuestsAway()
local progress, stars  -- how many stages are won, and which of them lack a star

local deeds = {}
for _, place in ipairs { atHome, inBattle } do
  for _, deed in ipairs(place) do
    local name, act = table.unpack(deed)
    table.insert(deeds, { name, function()
      need(ruins.isInBattle() == (place == inBattle))
      act()
      if math.random(3) > 1 then expert.goBack() end  -- otherwise the player goes on in the open window
    end })
  end
end

expert.neverRefuse(AllMailRequest)  -- has a neighbour's answer to a girl who wants to help there
table.insert(expert.sameFields, "fight")

expert.play(function(data)
  if data == UserBean.own().gameData then progress, stars = math.random(2, #FightPointDef.datas - 1), math.random(2, 4) end
  local fights = data.fightBlock
  fights.fightOpen = true
  errands.unlockAreas(data)
  fights.fightPointList:clear()
  fights.fightBoxRecord:clear()
  for place = 1, progress do
    local stage = FightPointDef.datas[place]
    local record = fights:recordOfWonStage(stage)
    record.star1, record.star2, record.star3 = stage.Repeat, stage.Repeat, stage.Repeat and place % stars ~= 0
  end
  for _, girl in ipairs(data.staffList) do
    girl.fightExp = math.max(girl.fightExp, FormulaHandle.getArriveFightLvExp(10))
  end
  for _, row in ipairs(P_Article.datas) do
    if row.Type == Statics.TYPE_EXP_BOOK_FIGHT or row.Place == 6 then expert.item(row.Type, row.ID).set(data, 30) end
  end
  for id in pairs(FIGHTERS) do expert.item(Statics.TYPE_STAFF_PIECE, id).set(data, 100) end
  TICKETS.set(data, 12)
  PASSES.set(data, 12)
end, deeds, ruins.isInBattle)
