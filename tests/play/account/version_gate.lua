-- A notice is shown first. The player may decline an optional new version, but not a required one.
local steps = require("steps")
overrideSetting("notice", "今天有草莓")
overrideSetting("group_chat", "on")
steps.acceptFirstDialogs()
tap("NoticeDialog/But_Big237")
waitFor("Cover/Start")
steps.expectCalls { { "Cover/qq", JniHandler, "joinQQServer" } }
shot("group_chat.png")
local cover, version = UICover.instance, JniHandler.getInstance():getVersionCode()
local server = cover.bestServer

server.min_version, server.max_version = version, version + 1
cover:doReady()
expect(waitFor("NoticeDialog/textbg"):childAt(2):get(Label):text():find("今天有草莓"),
  "the cover shows the operators' notice")
tap("NoticeDialog/But_Big237")
expect(waitFor("Tip") and textOf("Tip/textbg") == "发现新版本，是否前往更新？", "the cover offers the new version")
find("Tip/Tip"):get(Tip):onEvent_buttonCenter(nil)
waitFor("Cover/Start")

server.noticeList = {}
server.min_version = version + 1
cover:doReady()
expectError("no address for a browser")
for _ = 1, 2 do
  expect(waitFor("Tip") and textOf("Tip/textbg") == "版本太低，是否前往更新？",
    "the cover requires the new version, also after the first yes")
  find("Tip/Tip"):get(Tip):onEvent_buttonConfrim(nil)
  wait(1)
end
expect(cover.state == UICover.STATE_READY, "the player can't get past the required version")
