-- options: --player settled
-- Every jump to a screen opens one, which has its content or says that the player has to wait. No error is logged.
local steps = require("steps")
steps.keepGuestsAway()
local girl = steps.waitForRoom():getStaffList()[1]

local function openScreens()
  local names = {}
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    if not dialog.isPassing and dialog.stage == DialogBehaviour.Stage.open then table.insert(names, dialog.node.name) end
  end
  return names
end

-- Opens the help above this screen and follows its link, which must lead back to the same screen.
local function followItsLink(id)
  local before = openScreens()
  UIHelp.showHelpInteface()
  wait(0.4)
  MonitorJumper.jump_ToID(id, nil)
  wait(0.6)
  expect(table.concat(openScreens(), " ") == table.concat(before, " "),
    "the link in the help leads back to the screen below, jump " .. id .. ": " .. table.concat(before, " ") .. " / "
      .. table.concat(openScreens(), " "))
end

local function openOverSlowLink(open, ...)
  server.delay(0.8)
  open(...)
  wait(0.6)
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    local says = dialog:isReadyFlag() or dialog.stage ~= DialogBehaviour.Stage.open or UILoading.getInstance()
    expect(says, dialog.node.name .. " says that it is still loading")
  end
  server.delay(0)
  wait(0.4)
end

local function jumpFor(id, whom)
  UIHelp.removeAllNotification(true)
  StaffRoom.clear()
  wait(0.3)
  openOverSlowLink(MonitorJumper.jumpByMonitor, id, true, whom)
  local screens = openScreens()
  expect(#screens > 0 or WuLayer.getInstance(), "jump " .. id .. " opens a screen")
  local isSettings = id == 191 or id == 192 -- these keep no state, and may be open twice
  if #screens == 1 and not WuLayer.getInstance() and not isSettings then followItsLink(id) end
end

openOverSlowLink(UIHelp.showActivity, nil) -- no jump leads to this screen
for _, id in ipairs(require("jumps")) do jumpFor(id, girl) end
jumpFor(134, nil) -- to a girl's room, from a task that belongs to no girl
tapOn(WuLayer.getInstance().selectrennode.grid.itemList[1].node)
waitFor(StaffRoom.hasLoaded)
expect(WuLayer.getInstance().sta == 2, "a girl chosen after the jump is shown on the page of the jump")

-- The help and the list of girls can lie over a room, and lead from it to another girl's.
local neighbour = UserBean.own():getStaffList()[2]
UIHelp.showHelpInteface()
wait(0.4)
MonitorJumper.jumpByMonitor(134, true, neighbour)
waitFor(function() return WuLayer.getInstance().nowppbean == neighbour and StaffRoom.hasLoaded() end, 5)
expect(#openScreens() == 0, "the help closes when its link leads to a girl's room")

-- Tasks in the restaurant itself, on the lower floor.
StaffRoom.clear()
local map = MapLayer.own()
map:settwoceng(true, true)
MonitorJumper.jumpByMonitor(48, true, nil)
expect(not map.twocengflag and #openScreens() == 0, "the jump to a task with tables shows the lower floor")

-- During a visit, jumps must not change the host's restaurant.
local hosts = require("visits").go(11)
for what, action in pairs({
  cooking = function() MonitorJumper.jump_ToID(30, nil) end,
  research = function() MonitorJumper.jump_ToID(35, nil) end,
  ["the player's staff room"] = function() MonitorJumper.jump_ToID(120, nil) end,
  rearranging = function() MonitorJumper.jump_ToID(200, nil) end,
  ["a table from the shop"] = function() UIHelp.showShop():placeInRoom(Statics.TYPE_TABLE, 0) end,
  ["a table from the warehouse"] = function() UIHelp.showStore():test_PutGoods(Statics.TYPE_TABLE, 0) end,
}) do
  action()
  wait(0.6)
  expect(find("Tip") and not hosts.configflag and not hosts.twocengflag,
    what .. " offers the way home during a visit, and doesn't change the host's restaurant")
  UIHelp.removeAllNotification(true)
end
