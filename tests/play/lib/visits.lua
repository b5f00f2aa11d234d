-- Steps in other players' restaurants.
local visits = { GUIDE = 3 }

function visits.host() return BeanInstance.getInstance().visitBean end
function visits.screen() return VisitUIInteface.getInstance() end

-- Waits until the doors have opened, and returns the restaurant behind them.
function visits.waitForDoors()
  waitFor("VisitLoading", 20)
  waitFor(function() return not find("VisitLoading") end, 20)
  wait(0.3)
  return MapLayer.getInstance()
end

function visits.go(userId, list)
  NetSender.sendVisit(userId, list or NetSender.VISIT_FOLLOW, 0, nil, false)
  return visits.waitForDoors()
end

function visits.goHome()
  tap("GameUI_Friend/Bot_Faction/goHome")
  local map = visits.waitForDoors()
  expect(map.zijiflag and not find("GameUI_Friend") and find("GameUI/Bottom/Normal"),
    "after a visit the player is at home, with the usual buttons")
  return map
end

-- Returns how many girls and stoves have a bubble that offers help.
function visits.helpBubbleCount()
  local count = 0
  for _, actors in ipairs({ MapLayer.getInstance():getChuFangList(), MapLayer.getInstance().pplist }) do
    for _, actor in ipairs(actors) do count = count + (actor.shejiaopaovisible and 1 or 0) end
  end
  return count
end

-- Returns a stove that can be helped, not one whose heat can be set.
function visits.stoveToHelp()
  for _, stove in ipairs(MapLayer.getInstance():getChuFangList()) do
    if stove.shejiaopaovisible and stove.shejiaopaopaintnodeqian.frameid == 7 then return stove end
  end
end

-- Waits for the dialog of this class to open and come to rest, and returns it.
function visits.dialog(class)
  local found
  waitFor(function()
    for _, dialog in ipairs(UIHelp.getNotifyArray()) do found = found or dialog.node:get(class) end
    return found
  end)
  wait(1)
  return found
end

-- Taps the bubble of an actor, after hiding other bubbles, which could cover it.
function visits.tapBubbleOf(actor)
  local map = MapLayer.getInstance()
  for _, list in ipairs({ map.pplist, map:getChuFangList() }) do
    for _, other in ipairs(list) do
      if other ~= actor and other.shejiaopaopaintnode then other:setshejiaopao(false, 2, 8, nil, false) end
    end
  end
  if actor.upflag ~= map.twocengflag then tap("GameUI_Friend/loft") wait(1) end
  require("fingers").tap(actor.shejiaopaopaintnode.node)
end

return visits
