-- options: --player settled
-- The map with its stages and chests, a win at once, and the three teams.
local steps, ruins, training = require("steps"), require("ruins"), require("training")
local same, held = training.same, ruins.held
steps.keepGuestsAway()
local user = steps.waitForRoom()
local map = UIHelp.showStage()
wait(0.5)
shot("1_chapter_won.png")
expect(not find("selectstage/Left") and map.zhitou:position().y == 2000, "the next stage lies in another chapter")
tap("Map/stage0")
wait(0.3)
expect(not find("stageenter"), "a story is played once")

-- ---- chests
local function chests()
  local words = {}
  for _, row in ipairs(StageBoxInterface.instance.grid:getTransList()) do
    words[#words + 1] = row.mydata.fbdb.ID .. (row.lingnode:active() and "空" or row.lingbut.label:text())
  end
  return table.concat(words, " ")
end
local function claim(place) require("stock").tapNode(StageBoxInterface.instance.grid:getTransList()[place].lingbut.node) end
local function takeRewards(picture)
  waitFor("Reward")
  wait(0.8)
  if picture then shot(picture) end
  require("stock").press("确定")
  ruins.waitUntilGone("Reward")
end
tap("selectstage/Chest")
wait(0.5)
claim(3)
steps.waitForToast("星星不足")
claim(1)
takeRewards()
same(chests(), "1领取 2星星不足 0空", "the emptied one goes last")
training.shot("2_chests.png")
expect(find("Chest/Glow"), "one is still to be had")
claim(1)
takeRewards()
expect(not find("Chest/Glow"), "the last one is out of reach")
ruins.close("stagebox")

-- ---- at once
ruins.openStage(5)
expect(not find("stageenter/Once/But_Big237"), "two stars are not enough")
shot("3_two_stars.png")
tap("stageenter/Rewards/Item0/UIDovPlayer")
ruins.close("PackShowDialog")
tap("stageenter/Rewards/Item2/UIDovPlayer")
wait(0.3)
expect(not find("PackShowDialog"), "a book is no pack, whatever its id")
ruins.close("stageenter")
ruins.openStage(3)
shot("4_all_stars.png")
for _, case in ipairs({ { 4, 9, "没有足够的亚提拉护符" }, { 9, 4, "没有足够的通行证" } }) do
  training.own(63, ruins.TICKET, case[1])
  training.own(63, ruins.PASS, case[2])
  tap("stageenter/FiveTimes/But_Big237")
  steps.waitForToast(case[3])
end
training.own(63, ruins.PASS, 6)
server.refuseNext(X12205Request, 12205102)
tap("stageenter/FiveTimes/But_Big237")
steps.waitForToast("挑战次数不足")
local coins = user:getCoins()
tap("stageenter/FiveTimes/But_Big237")
takeRewards()
same(held(ruins.TICKET) .. " " .. user:getCoins() - coins, "4 2600", "five wins")
agree()
ruins.close("stageenter")

-- ---- the other chapters
tap("selectstage/Right")
wait(0.3)
training.shot("5_second_chapter.png")
tap("Map/stage7")
wait(0.3)
expect(not find("stageenter"), "it is locked")
tap("selectstage/Right")
wait(0.3)
training.shot("6_third_chapter.png")
expect(not find("selectstage/Right"), "there is no fourth")
tap("selectstage/Left")
tap("selectstage/Title/TitleBack")
ruins.waitUntilGone("selectstage")
same(UIHelp.showStage().zhangindex, 1, "it opens where he left it")
ruins.openStage(6)
training.shot("7_story_stage.png")
ruins.close("stageenter")

-- ---- teams, as the rows of their girls
local function saved(team)
  wait(0.6)
  local ids = {}
  for _, uid in ipairs(server.dataOf().fightBlock.fightTeamList[team].staffUidList) do ids[#ids + 1] = user:getStaff(uid):getId() end
  return table.concat(ids, " ")
end
local function pick(id)
  waitFor(function() return StaffListGiven.instance and StaffListGiven.instance:isReadyFlag() end)
  for _, cell in ipairs(StaffListGiven.instance.grid:getTransList()) do
    if cell.bean:getId() == id then return require("stock").tapNode(cell.node) end
  end
end
ruins.openTeams(6)
training.shot("8_team.png")
tap("fightTeam/Quick/But_Big237")
steps.waitForToast("队伍已满")
tap("fightTeam/Tab1")
tap("fightTeam/Depart/Button_Cucy_Normal")
steps.waitForToast("至少添加一名店员")
tap("Places/Add3")
wait(0.6)
training.shot("9_picker.png")
pick(5)
same(saved(1) .. " / " .. saved(2), "0 3 4 6 / 5", "she changes teams")
tap("Places/Add4")
pick(3)
same(saved(2), "3 5", "who fights nearest stands first")
training.shot("10_two_girls.png")
tap("fightTeam/Girl0")
tap("gougroup1/Button")
same(saved(2), "5", "she leaves the team")
tap("fightTeam/Quick/But_Big237")
tap("fightTeam/Tab2")
tap("fightTeam/Quick/But_Big237")
tap("fightTeam/Quick/But_Big237")
steps.waitForToast("没有可用的店员")
server.refuseNext(X12204Request, Response.FAILED)
tap("fightTeam/Clear/But_Big237")
expect(saved(3) ~= "" and #ruins.fights().fightTeamList[3].staffUidList == 4, "a refused change is not kept")
training.own(63, ruins.TICKET, 0)
tap("fightTeam/Tab0")
tap("fightTeam/Depart/Button_Cucy_Normal")
steps.waitForToast("没有足够的亚提拉护符")
