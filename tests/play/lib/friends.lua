-- Steps on the friends' screen.
local steps = require("steps")
local friends = {}

friends.tabs = { follows = 0, fans = 1, visitors = 2, recommended = 3, nearby = 4, search = 5, invitations = 6, themes = 7, blocked = 8 }
local pages = { "Follow", "Fans", "Visitor", "Command", "Near", "Add", "Visit", "Theme", "Block" }

function friends.open()
  tap("GameUI/Bottom/Normal/friend")
  waitFor("Friend/TopTable")
  wait(0.5)
end

function friends.close()
  tap("Friend/Close")
  waitFor(function() return not find("Friend/TopTable") end)
end

function friends.turnTo(tab)
  tap("Friend/TopTable/item" .. friends.tabs[tab])
  wait(0.3)
end

-- The list on the current tab.
function friends.grid()
  local screen = FriendInterface.getInstance()
  return screen["panel" .. pages[screen.selectIndex + 1]].grid
end

-- The ids of the listed players, e.g. "12 15 11".
function friends.listed()
  local ids = {}
  for _, row in ipairs(friends.grid():getDataList()) do ids[#ids + 1] = row.userInfoBean:getUserId() end
  return table.concat(ids, " ")
end

function friends.expectListed(ids, why)
  expect(friends.listed() == ids, why .. ": " .. friends.listed())
end

function friends.cardOf(userId)
  for _, row in ipairs(friends.grid():getDataList()) do
    if row.userInfoBean:getUserId() == userId then return row.data_Object end
  end
end

function friends.tapCard(userId)
  local card = steps.row(friends.grid(), function(row) return row.userInfoBean:getUserId() == userId end)
  card.name = "CardOf" .. userId
  tap(card.name)
  wait(0.5)
end

-- Taps a player's card, and then one of the buttons beside it.
function friends.tapButtonOf(userId, button)
  friends.tapCard(userId)
  tap("FriendHandleDialog/" .. button)
  wait(0.6)
end

function friends.choose(list, option)
  local popup = find(list)
  tap(list .. "/" .. popup:get(PellixPopupList).index)
  tap(list .. "/" .. option)
  wait(0.2)
end

function friends.search(name)
  steps.fill("panel_Add/Top/Search/AccountInput", name)
  tap("panel_Add/Top/SearchButton")
  wait(0.5)
end

-- Checks that the game and the server know the same about each followed player, whatever lists have come since.
function friends.expectKnownAsOnServer(when)
  local user = BeanInstance.getInstance().userBean
  for _, told in ipairs(server.answerAs(user:getUserId(), AllFollowRequest()).followList) do
    local known = user:getUserInfoBean(told.userId):getUserInfo()
    for _, field in ipairs({ "exp2", "sign", "familyName", "fanGroup", "friendship" }) do
      expect(known[field] == told[field],
        ("%s: the game has the server's %s of player %d, not %s"):format(when, field, told.userId, known[field]))
    end
  end
end

-- ---- actions of other players, with the server inside the game

-- Registers a new player; returns the id.
function friends.register(name)
  local account = X10101Request()
  account.phone, account.password = name, "secret"
  return server.answerAs(0, account).bean.userData.userId
end

function friends.followAs(followerId, userId)
  local request = FollowRequest()
  request.friendId = userId
  return server.answerAs(followerId, request)
end

function friends.writeAs(writerId, userId, words, isPrivate)
  local request = SendMessageRequest()
  request.msg.toUserId, request.msg.content, request.msg.isPrivate = userId, words, isPrivate or false
  local reply = server.answerAs(writerId, request)
  wait(0.1)
  return reply
end

return friends
