-- Only the unfinished file is loaded, in spite of a refusal and a broken link. Then the new table, picture and patch
-- have their effect.
local steps = require("steps")
-- The patch that runs at the start, because the update that contains it wasn't completed.
expectError("script not trusted")
waitFor("Tip", 15)
steps.answerQuestion("检测到有新的资源文件", "确定")
local cover = UICover.instance
expect(cover.totalDownSize == Files.size(Files.data .. "content/sprite/large.bin"),
  "only the unfinished file is loaded again")
server.refuseNext(DownloadResRequest, 1008)
waitFor(function() return cover.curDownSize > 500000 end)
expectError("连接断开")
server.cutAt(DownloadResRequest)
waitFor("Cover/Start", 15)

expect(MenuDef.datas[1].Name == "蓝莓蛋糕", "the new table is used")
expect(cover.uiBg:texture():height() > 900, "the new picture is used")
expect(NetSender.advertiseId == "patched", "the new patch has run")
steps.openLogin()
tap("Login/Label_VisitLogin")
steps.waitForRoom()
