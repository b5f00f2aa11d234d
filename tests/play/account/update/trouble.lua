-- A script that the server hasn't listed doesn't run. A file that it lists is stored only in the folder for updates,
-- and one that is listed wrongly doesn't end the game.
local steps = require("steps")
expectError("script not trusted")
waitFor("Cover/Start", 15)
local cover = UICover.instance
expect(cover.totalDownSize == 0, "files that are up to date aren't loaded again")
expect(NetSender.advertiseId == "patched from the start", "a patch that was changed on the device doesn't run")

local function entry(type, name, length)
  local file = ResCheckBean()
  file.type, file.name, file.md5, file.resLength = type, name, "another", length
  return file
end
expectError("leads out of its folder")
expectError("of no known folder")
cover:doLocalCheckRes { entry(2, "../../outside", 1), entry(-1, "/outside", 1), entry(14, "x", 1), entry(2, "x", -1) }
expect(cover.state == UICover.STATE_START, "files outside the folder for updates aren't loaded")

local ended = 0
function JniHandler:killPid() ended = ended + 1 end
expectError("文件下载后损坏")
cover:doLocalCheckRes { entry(2, "Menu.bin", 10) }
waitFor(function() return cover.state == UICover.STATE_START end, 15)
expect(ended == 0 and Files.size(UICover.getSdPath(2, "Menu.bin")) > 10,
  "a damaged new file doesn't replace the good one")

-- The server doesn't have the first file; for the second the device has no room.
for _, file in ipairs({ "Gone.bin", "Menu.bin" }) do
  if file == "Menu.bin" then function FileHandler.writeByte() return false end end
  cover:doLocalCheckRes { entry(2, file, 10) }
  waitFor("Tip", 10)
  FileHandler.writeByte = nil
  wait(0.5)
  shot("gone.png")
  steps.answerQuestion("资源下载失败，服务器上的资源可能刚刚更新过。", "重新获取")
  waitFor("Cover/Start", 15)
end

local vast = {}  -- more data than any device has room for
for number = 1, 10000 do vast[number] = entry(2, number .. ".bin", 2147483647) end
cover:doLocalCheckRes(vast)
waitFor("Tip", 10)
wait(0.5)
steps.answerQuestion("检测到有新的资源文件", "确定")
wait(0.5)
shot("no_room.png")
steps.answerQuestion("手机的存储空间不够了", "退出游戏")
expect(ended == 1, "without room on the device the game offers to end, and loads nothing")
ended = 0

for _ = 1, 11 do server.refuseNext(ResIndexRequest, 1008) end
local began = gameTime()
cover:set50msg("start")
wait(1)
shot("asking.png")
waitFor("Tip", 120)
expect(math.floor(gameTime() - began) == 110,
  "the game asks for the list of files 11 times, after 5, 6 ... 15 seconds, before it reports the failure")
steps.answerQuestion(Lan.getListFaild, "退出游戏")
expect(ended == 1, "the player can end the game after the failure")

overrideSetting("min_version", "20000")
expectError("no address for a browser")
NetSender.sendCheckRes(true, nil, false)
steps.answerQuestion("当前客户端版本太低，请下载新版游戏客户端。", "确定")
expect(ended == 2, "a game that is too old can only be ended")

cover.bestServer.dynamic_update = 0
cover:doCopy()
expect(cover.state == UICover.STATE_START and MenuDef.datas[1].Name == "草莓蛋糕",
  "without updates the game uses the tables of its package")

-- ---- a newer version of the game, after an unfinished update: no record says which files were loaded
local leftOver = UICover.getSdPath(1, "bg_cover1.jpg")
Files.write(leftOver, "older")
function JniHandler:getVersionCode() return 11122 end
PellixStatic.useStreamingAssets = false
cover.bestServer.dynamic_update = 1
cover:doCopy()
waitFor(function() return cover.state ~= UICover.STATE_COPY end)
expect(not Files.exists(leftOver), "a file left by the unfinished update doesn't replace the new package's")
