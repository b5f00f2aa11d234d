-- options: --player settled
-- The connection is given up before, during and after each change of scene. Then the player is on the cover, and only
-- the next login leads on from there.
local steps, home, ruins = require("steps"), require("home"), require("ruins")
steps.keepGuestsAway()
steps.waitForRoom()

local function isChanging() return BaseLoading.loading ~= nil end
local function finishChange()
  waitFor(isChanging)
  waitFor(function() return not isChanging() end, 30)
end

local function giveUpConnection() NetSender.linkBreak(0, nil) end
local function openCover()
  giveUpConnection()
  waitFor("Cover/Start", 20)
end
local function logIn() waitFor(function() home.logIn() wait(0.3) return not UIUntils.isCovering() end, 30) end
local function logOut() NetSender.sendLogout(false, nil) end
local function visit() NetSender.sendVisit(14, 0, 0, nil, false) end
local function leaveVillage() UIUntils.enterFamilyLoading(true) end
local function by(...)
  local earlier = { ... }
  return function() for _, change in ipairs(earlier) do change() finishChange() end end
end
local function atHome() end

-- Each row has what leads to the scene where the change begins, and what begins it.
local changes = {
  { "the login", openCover, logIn },
  { "the logout", atHome, logOut },
  { "the way to a visit", atHome, visit },
  { "the way home from a visit", by(visit), NetSender.comeBack },
  { "the way to a battle", atHome, ruins.startBattle },
  { "the way home from a battle", by(ruins.startBattle), FightLoading.leaveForStages },
  { "the way to the village", atHome, UIUntils.enterFamily },
  { "the way home from the village", by(UIUntils.enterFamily), leaveVillage },
  { "the way from the village to a visit", by(UIUntils.enterFamily), visit },
  { "the way back from there to the village", by(UIUntils.enterFamily, visit), UIUntils.enterFamily },
}

local function returnFromCover(case)
  wait(3)
  expect(sceneName() == "Cover" and find("Cover/Start") and not isChanging() and not NetSender.isOnlogin,
    "the player is still on the cover after the connection was given up " .. case)
  logIn()
  finishChange()
  steps.closeAll()
end

for _, change in ipairs(changes) do
  local name, approach, begin = table.unpack(change)
  local seconds, isOver = 0, false
  while not isOver do
    approach()
    begin()
    wait(seconds)
    isOver = seconds > 0 and not isChanging()
    giveUpConnection()
    returnFromCover(seconds .. " s after the beginning of " .. name)
    seconds = seconds + 0.5
  end
  -- In the same frame the old scene is still there, so a tap or a timer can begin the change.
  if begin ~= logIn and begin ~= logOut then
    approach()
    giveUpConnection()
    begin()
    returnFromCover("just before the beginning of " .. name)
  end
end

-- The market requests new goods in its last frame, when the login has already ended.
NetSender.sendMarket_CheckRandomMarket(false)
waitFor("Market")
local toasts = ""
function UIToast:setText(toast)
  toasts = toasts .. toast.content
  return UIToast.original.setText(self, toast)
end
openCover()
wait(3)
expect(toasts == "", "the cover shows no refusal of what the last screen has requested, but: " .. toasts)
