-- The player's restaurant no longer exists on the server. The game says so before it begins a new one, and the player
-- may decline.
local steps = require("steps")
steps.openLogin()
steps.answerQuestion("已经没有你的餐厅", false)
wait(1)
expect(not NetSender.isOnlogin and not UILoading.getInstance(),
  "the player who has declined a new restaurant stays on the cover")
tap("Cover/bg")
tap("Login/Label_VisitLogin")
steps.answerQuestion("已经没有你的餐厅", true)
steps.waitForRoom()
