-- Steps on the map of the ruins, and before and after a battle.
local ruins = { TICKET = 102, PASS = 103 }

function ruins.fights() return UserBean.own().gameData.fightBlock end
function ruins.itemCount(article) return UserBean.own():getItemSum(63, article) end

function ruins.waitUntilGone(path) waitFor(function() return not find(path) end, 20) end

function ruins.close(dialog)
  tap(dialog .. "/CloseButton")
  ruins.waitUntilGone(dialog)
end

function ruins.openStage(id)
  tap("Map/stage" .. id)
  waitFor("stageenter")
  wait(0.5)
end

function ruins.openTeams(id)
  ruins.openStage(id)
  tap("stageenter/Depart/But_Big237")
  waitFor("fightTeam")
  wait(0.5)
end

-- Goes from the map into the battle, with the team that was chosen last.
function ruins.startStage(id)
  ruins.openTeams(id)
  tap("fightTeam/Depart/Button_Cucy_Normal")
  waitFor("FightLoading")
  ruins.waitUntilGone("FightLoading")
  return FightManager.instance.fc
end

-- Starts the first stage from anywhere, with one girl.
function ruins.startBattle()
  local user, request = UserBean.own(), X12204Request()
  request.teamList = user.gameData.fightBlock.fightTeamList
  for _, team in ipairs(request.teamList) do team.staffUidList:clear() end
  request.teamList[1].staffUidList:add(user:getStaffList()[1]:getUid())
  server.answerAs(user:getUserId(), request)
  FightControl.fightteamindex, FightControl.fightPointDefBean, FightControl.fightlimittime = 0, FightPointDef.datas[1], 30
  UIUntils.enterFight()
end

function ruins.isInBattle() return sceneName() == "canting" and not find("FightLoading") end
function ruins.battle() return FightManager.instance.fc end
function ruins.isRunning() return ruins.isInBattle() and FightManager.instance.sta == 1 end

-- Lets the battle go on, while everybody of this side falls at the first hit, and the others don't fall. Their health is
-- set in each frame, because healing takes away what is above the limit.
function ruins.weaken(side, isOver)
  for _ = 1, 1800 do
    if not ruins.isRunning() or isOver() then return end
    for _, one in ipairs(ruins.battle().fightlist) do
      -- A strong foe can take more than all health at once.
      if not one.sile then one.hp = one.zhen == side and 1 or 100 * math.floor(one:gethpmax()) end
    end
    wait(0)
  end
end

function ruins.waitForHome(screen)
  waitFor("FightLoading", 10)
  ruins.waitUntilGone("FightLoading")
  waitFor(screen)
end

return ruins
