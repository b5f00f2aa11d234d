-- What two players do by a common clock, each in a game of their own.
local steps, home, chat, visits = require("steps"), require("home"), require("chat"), require("visits")
local day = {}
local MORNING = 1804644000000 -- when the common clock begins, in epoch ms

function day.at(minutes)
  waitFor(function() return Clock.now() >= MORNING + minutes * 60000 end, 3600)
  MainScreen.doShowNormal()  -- the buttons have moved out of the screen meanwhile
  wait(0.8)
end

-- Lets the device sleep for this time. If that is long, the server closes the link.
function day.sleep(minutes)
  Loop.setPaused(true)
  jumpClock(minutes / 60)
  Loop.setPaused(false)
  wait(0)
end

-- The first start of a new game. Returns the player and the other player's id.
function day.begin()
  steps.acceptFirstDialogs()
  steps.openLogin()
  tap("Login/ThirdLogin/login_qq")
  return steps.waitForRoom(), steps.otherPlayer()
end

-- The operator stops the server for a while; meanwhile both players get a higher level.
function day.growOverLunch(user)
  expectError("连接断开")
  print("cue: lunch")
  waitFor(function() return user:getRestaurantLevel() >= 15 and NetSender.isOnlogin and not NetSender.isReLogining end, 600)
  expect(home.go(), "after the server's pause the player is back in the restaurant")
end

-- Visits the other player and follows there.
function day.follow(user, other)
  visits.go(other)
  tap("HeadIcon/addFollow")
  waitFor("FriendGroupDialog")
  UIHelp.removeAllNotification(true)
  expect(user:isMyFollowbyUserId(other), "the player follows the other one")
end

-- Sends `words` to the other player and waits for `answer`.
function day.talk(user, other, words, answer)
  chat.open()
  for _, friend in ipairs(user:getFriendList()) do
    if friend:getUserId() == other then Chat.openPrivateChat(friend) end
  end
  waitFor("privateChannel/userName2")
  wait(1)
  chat.say(words)
  chat.waitForLines(other, answer, 60)
  wait(1)
  shot("talk_of_" .. user:getUserId() .. ".png")
  chat.close()
end

-- Returns all that the player has in one line. Dishes on their way to guests still count.
local function belongings()
  local user, words = UserBean.own(), {}
  Served.changeStock(user.gameData, function()
    for word in steps.describe(user):gmatch("%S+") do words[#words + 1] = word end
  end)
  table.sort(words)
  return table.concat(words, " ")
end

-- Logs out and in again: the server must have kept all that the player saw.
function day.comeHome()
  expect(home.go(), "the player gets back to the restaurant")
  steps.keepGuestsAway()
  waitFor(require("guests").areAllGone, 600) -- guests who still eat would pay later
  agree()
  local seen = belongings()
  NetSender.sendLogout(false, nil)
  local user = steps.waitForRoom()
  shot("again_" .. user:getUserId() .. ".png")
  expect(belongings() == seen,
    "after logging in again the player has the same as before: " .. belongings() .. " instead of " .. seen)
  expect(unlikeFields(user.gameData) == "", unlikeFields(user.gameData))
end

return day
