-- The player is asked before a large update. One file is damaged on its way, and the game ends while the last one is
-- being loaded.
local steps = require("steps")
local damaged = false
function MessageProcess.arrayToResponse(stream)
  local reply = MessageProcess.original.arrayToResponse(stream)
  if not damaged and reply.msgType == DownloadResRequest().msgType then
    damaged, reply.data[1] = true, reply.data[1] ~ 1
  end
  return reply
end
expectError("文件下载后损坏")

steps.acceptFirstDialogs()
waitFor(function() return find("Cover/ExpBar") and UICover.instance.procent > 0.7 end)
shot("copying.png")
waitFor("Tip")
wait(0.5)
shot("question.png")
steps.answerQuestion("检测到有新的资源文件，共计2.5MB,是否立即更新？", "确定")
local cover = UICover.instance
waitFor(function() return cover.curDownSize > cover.totalDownSize * 0.6 end)
expect(damaged and textOf("Cover/ExpBar"):find("^下载资源中%(5/5%)"),
  "four files are loaded, and the damaged one was loaded twice")
shot("fetching.png")
