-- options: --player settled
-- What was said is there before any answer of the server. Then both kinds of files are spoilt for the next start.
local steps, chat = require("steps"), require("chat")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local me = user:getUserId()
wait(12)
expect(Chat_Panel_Private.tip_Point_Count == 0, "what he has read is not new again")
server.delay(3)
local dialog = chat.open()
expect(chat.lines(me):find("大家好@ha", 1, true), "the public channel's lines")
chat.showTab(1)
expect(chat.lines() == "在吗@wx|在的|还在吗" and #Chat_Panel_Private.users == 1, "the conversation that he has kept")
local session = ChatSessionBean.sessionIdOf(me, dialog.obj_Private.privateShowbean:getUserId())
server.delay(0)
chat.close()
agree()

for _, path in ipairs { Files.data .. "messageManager_" .. me, PellixStatic.mainArchivePath .. me .. "/chat/private/" .. session } do
  Files.write(path, "if then if then if then if then")
end
