-- options: --player settled --size 1200x900
-- A task leads to the lesson about the ruins, which ends before the first battle. On a tablet.
local steps, lessons, ruins, stories = require("steps"), require("lessons"), require("ruins"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()
steps.onBothSides(function(data)
  data.finishedTutor:remove(stories.lesson(data, "edu_fight"))
  data.fightBlock.fightPointList:clear()
  data.fightBlock.fightTeamList:clear()
end)

-- The player taps on and on, and can still read the explanation that follows.
local function tapThrough(words)
  lessons.nextAction()()
  local layer, seen = ScriptManager.current, 0
  while seen == 0 or layer.tslabel:text():find(words) do
    tapAt(0, 0)
    wait(0.1)
    if layer.tslabeldi:activeInScene() and layer.tslabel:text():find(words) then seen = seen + 1 end
  end
  expect(seen >= 8, "in spite of the taps the explanation is shown for more than a second")
end

local tickets, tips, lastTip = ruins.itemCount(ruins.TICKET), 0, nil
MonitorJumper.jumpByMonitor(330, false, nil)
lessons.waitForLesson()
lessons.followUntil(lessons.isOver, function(tip)
  if tip == lastTip then return end  -- it has only just appeared, so the last tap was ignored
  tips, lastTip = tips + 1, tip
  if tips <= 3 then shot(tips .. ".png") end
  if tips == 1 then lessons.swipe() end
  if tips == 2 then tapThrough("这里是对手") end
end)
expect(tips == 4 and user:isTutFinished("edu_fight"), "the lesson has four tips that need a tap; it has shown " .. tips)
expect(ruins.itemCount(ruins.TICKET) == tickets + 10, "the lesson brings ten tickets")
expect(find("fightTeam") and #ruins.fights().fightTeamList[1].staffUidList == 5,
  "the player's team has five girls after the lesson")
UIHelp.removeAllNotification(true)

-- Even a weapon with all its holes must fit on the screen.
local list = UIHelp.showStaffFight()
wait(0.5)
local uid = list.seleStaff:getUid()
steps.onBothSides(function(data)
  local girl = data:getStaff(uid)
  girl.star, girl.fightExp, girl.weapon.level = 6, 1400000, 110
  for hole = 1, 10 do girl.weapon.holeId[hole], girl.weapon.holeValue[hole] = hole, 0.08 end
end)
shot("4_list.png")
for tab, button in ipairs({ "Cloth", "Gift", "Call" }) do
  tap("StaffFaction/" .. button)
  wait(0.4)
  expect(FightStaffTrainInterface.instance.itemId == tab - 1, button .. " leads to its page of the training")
  shot(4 + tab .. "_training.png")
  if button == "Gift" then
    tap("Train_1QualityUp/Tab1")
    wait(0.5)
    shot("8_all_holes.png")
  end
  tap("FightStaffTrain/TopTitle/TitleBack")
  ruins.waitUntilGone("FightStaffTrain")
end
