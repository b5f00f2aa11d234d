-- Steps in the window of the activities.
local steps = require("steps")
local activities = {}

function activities.open()
  UIHelp.showActivity(nil)
  return activities.window()
end

function activities.window()
  waitFor(function() return ActivityInterface.getInstance() and ActivityInterface.getInstance():isReadyFlag() end)
  return ActivityInterface.getInstance()
end

-- Finds a tab by its title or its kind.
function activities.tab(wanted)
  for _, tab in ipairs(activities.window().gridAdapter:getTransList()) do
    if tab.pomActive.activeTitle == wanted or tab.pomActive.activeType == wanted then return tab end
  end
end

function activities.choose(wanted)
  local tab = activities.tab(wanted)
  for _ = 1, 20 do  -- a reward that has just opened may be in the way
    if math.abs(tab.node:worldPosition().y + 28) < 300 then break end
    dragAt(-400, -28, 0, tab.node:worldPosition().y < 0 and 240 or -240)
    wait(0.8)
  end
  steps.tapNode(tab.node)
  wait(0.4)
  return tab.pomActive
end

-- Waits for the page with this name, and returns its component. The class is only needed if its name is another one.
function activities.page(name, class) return waitFor("Activity/" .. name):get(class or _G[name]) end

function activities.dialog(class)
  waitFor(function() return UIHelp.getNofityContainsType(class) end)
  return UIHelp.getNofityContainsType(class)
end

return activities
