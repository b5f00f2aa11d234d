-- options: --player settled
-- Talks in all channels and with friends, and founds, joins and leaves channels.
local expert, steps, chat, chatDeeds = require("expert"), require("steps"), require("chat"), require("chat_deeds")
local any, need, press = expert.any, expert.need, chatDeeds.press

local function joined() return any(UserBean.own().gameData.channelList).id end

-- The player looks elsewhere while writing. The words must still be there afterwards.
local function finishLater()
  chatDeeds.goSomewhere()
  local here, words = chatDeeds.lineHere(), "等我一下" .. math.random(99)
  chat.write(words)
  chatDeeds.goSomewhere()
  if math.random(2) == 1 then expert.goBack() end
  chat.show(here)
  expect((textOf("SendBar/Input/Label") or ""):find(words, 1, true),
    "an unfinished line is in the input again after a look elsewhere")
  press("SendBar/but_Send")
end

-- Posts the goods of the player's stall, or free jobs.
local function offer()
  chatDeeds.show(chatDeeds.inPublic(math.random(4, 5)), chatDeeds.inFamily(math.random(2, 3)))
  press("SendBar/but_At")
end

-- ---- friends

local function follow()
  expert.askAs(chatDeeds.openCard(), FollowRequest, { friendId = UserBean.own():getUserId() })
  press("PlayerInfo/Follow")
end

local function talkToFriend()
  Chat.openPrivateChat(any(UserBean.own():getFriendList(), function(one) return one:isFriend() end))
  wait(1)
end

local function deleteConversation()
  chatDeeds.show(chatDeeds.withFriend(any(Chat_Panel_Private.users)))
  press(("Head%d/Reduce"):format(chatDeeds.lineHere().to_user_id))
end

-- ---- channels of players

local function extend()
  chatDeeds.show(chatDeeds.inPublic(0))
  chat.extend()
end

local function found()
  extend()
  press("Grid/Create")
  steps.fill("ChannelName/AccountInput", "茶话会" .. math.random(99))
  press("Channel_CreateDialog/Found")
end

local function join()
  local id = expert.askAs(expert.otherPlayer(), X11610Request, { channelName = "下午茶" }).channelId
  need(id > 0)
  extend()
  press("Channel_ListDialog/Sprite")
  steps.fill("SearchBar/AccountInput", tostring(id))
  press("SearchBar/Search")
  press("SearchFinish/Join")
end

local function leave()
  chatDeeds.show(chatDeeds.inPublic(joined()))
  press("Channel_DetailsDialog/Leave")
end

chatDeeds.play(function() end, {
  { "looks elsewhere while writing", finishLater },
  { "offers goods or work", offer },
  { "makes friends with a writer", follow },
  { "talks to a friend", talkToFriend },
  { "deletes a conversation", deleteConversation },
  { "founds a channel", found },
  { "joins a channel", join },
  { "leaves a channel", leave },
})
