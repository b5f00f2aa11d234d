-- options: --player settled --size 1200x900
-- A task leads to the lesson of the ruins, which ends before his first battle. On a tablet.
local steps, pupil, ruins, stories = require("steps"), require("pupil"), require("ruins"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()
steps.onBothSides(function(data)
  data.finishedTutor:remove(stories.lesson(data, "edu_fight"))
  data.fightBlock.fightPointList:clear()
  data.fightBlock.fightTeamList:clear()
end)
local tickets, tips = ruins.held(ruins.TICKET), 0
MonitorJumper.jumpByMonitor(330, false, nil)
pupil.waitForLesson()
pupil.followUntil(pupil.isOver, function()
  tips = tips + 1
  if tips <= 3 then shot(tips .. ".png") end
  if tips == 1 then pupil.swipe() end
end)
expect(tips == 6 and user:isTutFinished("edu_fight"), "it takes " .. tips .. " taps")
expect(ruins.held(ruins.TICKET) == tickets + 10, "he has got tickets")
expect(find("fightTeam") and #ruins.fights().fightTeamList[1].staffUidList == 5, "his team is ready")
UIHelp.removeAllNotification(true)

-- A weapon with all its holes must fit as well.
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
  expect(FightStaffTrainInterface.instance.itemId == tab - 1, button .. " leads to its page")
  shot(4 + tab .. "_training.png")
  if button == "Gift" then
    tap("Train_1QualityUp/Tab1")
    wait(0.5)
    shot("8_all_holes.png")
  end
  tap("FightStaffTrain/TopTitle/TitleBack")
  ruins.waitUntilGone("FightStaffTrain")
end
