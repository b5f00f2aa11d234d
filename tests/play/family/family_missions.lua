-- options: --player settled
-- A member uses the board of missions, reads the results of the contest, and comes back in the next week.
local steps, family = require("steps"), require("family")
local press, tapOn = family.press, family.tapOn
steps.keepGuestsAway()
local user = steps.waitForRoom()
local block = user.gameData.familyBlock
local MAYOR = 22

local function openContest()
  UIHelp.showFamilyTaskBarInteface()
  waitFor("Scroll View/Grid/Item")
  wait(0.8)
  return FamilyTaskPanel0.instance
end
local function notices() return family.data().missionNoticeList end
local function choose(place) tapOn(FamilyTaskPanel0.instance.grid:getTransList()[place].node) end
local function asMayor(class, notice)
  steps.requestAs(MAYOR, class, { familyId = user:getFamilyId(), missionId = notice.id })
end

-- ---- the board of missions

openContest()  -- from home, before the first time in the village
expect(TavrFamilyData.getInstance().familyAvatar.avatarUid == family.data().family.familyIcon,
  "the family's emblem is known before the first visit to the village")
steps.close("FamilyTask")
family.enter()
openContest()
press("Free/Lock/But_Small104")
steps.close("FamilyTask")
local board = openContest() -- the board now opens on the locked mission
press("Locked/Accept/But_Big237")
steps.press("否")
wait(0.5)
choose(2)
press("Free/Lock/But_Small104")
expect(notices()[1].markUserId < 1 and notices()[2].markUserId == user:getUserId() and find("Locked"),
  "locking a second mission frees the first")
choose(3)
press("Free/Remove/But_Big237")
expect(find("Notice/Covered") and textOf("Notice/Points/Label") == "???",
  "the mission after a removed one is hidden for a while")
shot("covered.png", "Map")
local crystals, price = user:getCrystals(), tonumber(board.jiasubut.label_Price:text())
tapOn(board.jiasubut.node)
expect(find("Notice/Free") and user:getCrystals() == crystals - price and price > 0,
  "crystals show the hidden mission at once")

asMayor(X12133Request, notices()[3])
asMayor(X12131Request, notices()[4])
press("Free/Accept/But_Big237")
steps.answer(true)
expect(block.familyMission.templateId == -1 and notices()[4].markUserId == MAYOR,
  "a mission that another member has taken can't be accepted, and the board is refreshed")
choose(4)
expect(not find("Notice/Free") and not find("Notice/Locked"), "a mission that another member has locked has no buttons")
choose(1)
local frame = board.selectkuang
local height = frame:position().y
tapOn(board.selectitemnode.node)
expect(frame:position().y == height, "a tap on the large picture doesn't select another mission")
shot("board.png", "Map")

-- ---- a mission

press("Free/Accept/But_Big237")
steps.answer(true)
expect(find("Own/Has") and textOf("Quota/Label") == "9/10",
  "the accepted mission is the player's, and uses one of the day's ten")
shot("mission.png", "Map")
press("GiveUp/But_Big237")
steps.answer(true)
expect(find("Own/None"), "a mission can be given up")
choose(2)
press("Locked/Accept/But_Big237")
steps.answer(true)
server.change(user:getUserId(), function(data) data.familyBlock.familyMission.status = PomTask.FINISHED end)
board:refresh()
wait(0.5)
local row = Fm_Mission.getbyid(block.familyMission.templateId)
local medals, score = block.badge, family.data().contestRank.score
shot("done.png", "Map")
expectError("the link was cut")
server.cutAt(X12135Request)
tapOn(board.finishmissionbut.node)
waitFor("Reward", 60)
wait(0.6)
press("Reward/But_Big237")
expect(block.badge == medals + row:medals() and family.data().contestRank.score == score + row.Score,
  "the mission brings medals for the player and points for the family")
expect(not unlikeFields(user.gameData):find("familyMission"), "game and server have no mission left")

-- ---- the results so far

press("Running/Records")
expect(textOf("FamilyTaskRecord/Own/Missions") == "1/2" and textOf("FamilyTaskRecord/Own/Removed") == "1",
  "the results list the player's missions")
shot("records.png", "Map")
press("FamilyTaskRecord/Own/Log")
expect(textOf("FamilyTaskLog/Scroll View/Grid/Item/Times") == "1",
  "the log counts the mission that the player has removed")
shot("log.png", "Map")
steps.close("FamilyTaskLog")
steps.close("FamilyTaskRecord")
FamilyTaskBarInteface.instance.topTable:setShowItemIndex(1)
wait(0.6)
expect(textOf("Ranking/Scroll View/Grid/Item/Name") == "下午茶会", "the player's family leads the ranking")
shot("ranking.png", "Map")

-- ---- the next week

FamilyTaskBarInteface.instance.topTable:setShowItemIndex(0)
jump(24 * 5)
waitFor(function() return family.data().family.danLevel == 3 end, 30)
UIHelp.removeAllNotification(true)
family.goHome()
wait(2)
UIHelp.removeAllNotification(true)
family.enter()
waitFor("FamilyTaskLevelChange/Hint")
wait(0.5)
expect(textOf("After/Name") == "可可段位" and find("Glow"), "the family has risen to the next league")
shot("league.png", "Map")
tapAt(0, 0)
wait(0.6)
openContest()
FamilyTaskBarInteface.instance.topTable:setShowItemIndex(2)
wait(0.3)
expect(textOf("Honours/2/1") == "1", "the family's first place is listed among its honours")
shot("honours.png", "Map")

-- ---- from the village to the place where a mission is done

FamilyTaskBarInteface.instance.topTable:setShowItemIndex(0)
wait(0.3)
press("Free/Accept/But_Big237")
steps.answer(true)
Fm_Mission.getbyid(block.familyMission.templateId).State = 230
press("Has/Go/But_Big237")
waitFor("TakeOut", 20)
