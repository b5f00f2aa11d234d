-- On the map of the ruins, and round a battle.
local ruins = { TICKET = 102, PASS = 103 }

function ruins.fights() return UserBean.own().gameData.fightBlock end
function ruins.held(article) return UserBean.own():getItemSum(63, article) end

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

-- From the map into the running battle, with the team that was chosen last.
function ruins.setOut(id)
  ruins.openTeams(id)
  tap("fightTeam/Depart/Button_Cucy_Normal")
  waitFor("FightLoading")
  ruins.waitUntilGone("FightLoading")
  return FightManager.instance.fc
end

function ruins.waitForHome(screen)
  waitFor("FightLoading", 10)
  ruins.waitUntilGone("FightLoading")
  waitFor(screen)
end

return ruins
