-- options: --player new
-- Seventy fans are listed page by page. Names, signs, lines and pictures that are made to spoil the screens don't.
local steps, friends = require("steps"), require("friends")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local me = user:getUserId()

local names = { "七个字的长名字", "WWWWWWWWWWWWWW", "[b][s]粗[u]体", "两\n行\n字", "[ff0000]红字[" }
local ids = {}
for number = 1, 70 do
  local id = friends.register("fan" .. 1000 + number)
  server.change(id, function(data)
    data.userData.nick_name = names[71 - number] or "粉丝" .. number
    data.userData.sign = ("很长的签名"):rep(20)
  end)
  friends.followAs(id, me)
  ids[71 - number] = id
end
Files.makeFolders(Avatar.folderOf(ids[1]))
for size = 0, 1 do Files.write(Avatar.fileOf(ids[1], 0, size, true), "GIF89a broken") end
Files.makeFolders(Avatar.folderOf(ids[2]))
Files.write(Avatar.fileOf(ids[2], 0, 1, true), "\x89PNG broken")

function NetSender.sendGetNewFollow() end  -- the new fans are announced later
friends.open()
friends.turnTo("fans")
waitFor(function() return #friends.grid():getDataList() == 30 end)
wait(1)
shot("friends_odd_names.png")
expect(friends.cardOf(ids[2]):get(FriendItem).imgNode.imgNode.data.tex == ImgNodeData.defaultHead().tex,
  "a damaged picture is replaced by the standard one")
friends.tapButtonOf(ids[2], "ViewDetails")
shot("friends_long_card.png")
tap("PlayerInfo/CloseButton")

expect(#user.fans == 30, "the next page of fans isn't loaded before the list is scrolled to its end")
friends.turnTo("search")
friends.search("粉丝7")
friends.tapButtonOf(ids[64], "CancelFans")
tap("FriendGroupDialog/Group0")
wait(1)
expect(user:getUserInfoBean(ids[64]):isFriend(), "a fan whom no page has listed becomes a friend when followed")
friends.turnTo("fans")
for _ = 1, 6 do
  friends.grid():toEnd()
  wait(1)
end
expect(#friends.grid():getDataList() == 70, "each fan is listed once")
function NetSender.sendAllFans() error("the game asks for more fans, though the last page was empty") end
friends.grid():toEnd()
wait(1)

-- ---- the new ones are announced thirty at a time, the earliest first

NetSender.sendGetNewFollow = nil
NetSender.sendGetNewFollow()
local stop = CancelFollowRequest()
stop.friendId = me
server.answerAs(ids[70], stop)
friends.followAs(ids[70], me)
for _, count in ipairs({ 59, 11 }) do  -- the player follows one of them already; the others come while the window is open
  waitFor(function() return #user.newFans == count end, 10)
  friends.turnTo("search")
  friends.turnTo("fans")
  wait(1)
  if count == 59 then
    friends.followAs(friends.register("fan1071"), me)
    waitFor(function() return #user.newFans == 70 end, 10)
  end
  shot("friends_" .. count .. "_new_fans.png")
  tap("FansTipDialog/CloseButton")
  wait(1)
end
expect(#user.follow == 1 and #user.newFans == 0, "closing the window of new fans follows none of them")
expect(user:getUserData().fans_count == 71, "a fan who leaves and comes back counts once")
friends.close()

for place = 1, 5 do friends.writeAs(ids[place], me, place == 5 and ("长"):rep(200) or ("[b]换\n行"):rep(place * 8)) end
NetSender.syncMessage()
waitFor(function() return #user.messageBean.messageList == 5 end)
UIHelp.showLevelWord(user:getMessageList(), true)
wait(1)
shot("friends_odd_lines.png")
UIHelp.removeAllNotification(true)

UIHelp.showPlayerInfo(ids[10])
wait(1)
server.answerAs(ids[10], X10116Request())
tap("PlayerInfo/Follow")
steps.waitForToast("这位店长已经注销账号，离开小镇了。")
agree()

-- ---- the device keeps pictures only of some players, as a town can have thousands

local folders = PellixStatic.mainArchivePath
for id = 5001, 6000 do Files.makeFolders(Avatar.folderOf(id)) end
Files.remove(folders .. 11)
Files.setLastWrite(folders .. me, 0)
NetSender.sendGetAvatar(nil, 11, 0, 0, Avatar.SIZE_MEDIUM, false, false, true, function() end, nil)
waitFor(function() return Files.exists(Avatar.fileOf(11, 0, Avatar.SIZE_MEDIUM, true)) end)
expect(#Files.list(folders) < 950, "the pictures of players met long ago are deleted")
expect(Files.isFolder(folders .. me), "the player's own pictures are kept")
