-- Only the unfinished file is fetched, in spite of a refusal and a cut link. Then table, picture and patch are at work.
local steps = require("steps")
expectError("script not trusted")  -- the patch for the start: the update that brought it broke off
waitFor("Tip", 15)
require("staff").answer("检测到有新的资源文件", "确定")
local cover = UICover.instance
expect(cover.totalDownSize == Files.size(Files.data .. "content/sprite/large.bin"), "what has come needn't come again")
server.refuseNext(DownloadResRequest, 1008)
waitFor(function() return cover.curDownSize > 500000 end)
expectError("连接断开")
server.cutAt(DownloadResRequest)
waitFor("Cover/Start", 15)

expect(MenuDef.datas[1].Name == "蓝莓蛋糕", "the table")
expect(cover.uiBg:texture():height() > 900, "the picture")
expect(NetSender.advertiseId == "patched", "the patch")
steps.openLogin()
tap("Login/Label_VisitLogin")
steps.waitForRoom()
