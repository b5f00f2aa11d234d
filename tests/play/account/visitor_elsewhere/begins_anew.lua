-- His restaurant is gone. He hears of it before he begins anew, and may leave it at that.
local steps = require("steps")
steps.openLogin()
steps.answerQuestion("已经没有你的餐厅", false)
wait(1)
expect(not NetSender.isOnlogin and not UILoading.getInstance(), "he stays on the cover")
tap("Cover/bg")
tap("Login/Label_VisitLogin")
steps.answerQuestion("已经没有你的餐厅", true)
steps.waitForRoom()

-- Once he has closed it himself, the next start opens no other unasked.
NetSender.sendDelUser(nil)
waitFor("Cover/Start", 20)
UIUntils.readInfo()
Settings.isActiveSwitch = false
tap("Cover/bg")
waitFor("Login")
