-- options: --player settled
local steps, chat = require("steps"), require("chat")
expectError("messageManager_")
expectError("/chat/private/p_")
steps.keepGuestsAway()
local user = steps.waitForRoom()
chat.open()
expect(chat.lines(user:getUserId()):find("大家好@ha", 1, true),
  "the public lines come from the server when the file is damaged")
chat.close()
Chat.openPrivateChat(Chat_Panel_Private.users[1])
waitFor(function() return find("privateChannel/userName2") and chat.lines() == "在吗@wx|在的|还在吗|睡了吗|换了手机|真好看" end)
