-- options: --player settled
-- The activities that lead elsewhere: something to do outside the game, a sale, another game, advertisements.
local steps, activities = require("steps"), require("activities")
local tapNode, takeReward = steps.tapNode, steps.takeReward
steps.keepGuestsAway()
local user = steps.waitForRoom()
Statics.ENABLE_ERWEIMA = true
activities.open()

activities.choose("限时召唤")
shot("summoning.png")
expect(ActivityUIUnits.isCardPoolOpen(3) and ActivityUIUnits.isCardPoolOpen(4),
  "the activity opens both pools of girls")
tapNode(find("Mode_FirstRechage"):get(Mode_FristRechage).but_Rechange.node)
activities.dialog(StaffRecruitInteface)
wait(1)
shot("summoning_reached.png")
back() wait(1)

-- ---- something to do outside the game
local follow = activities.choose("关注小镇报")
local page = find("Mode_FirstRechage"):get(Mode_FristRechage)
tapNode(page.but_Rechange.node)
wait(2)
expect(not page.but_getReward.node:active(),
  "the reward can't be claimed before the player has had time to follow the link")
jump(0.01)
waitFor(function() return page.but_getReward.node:active() end)
tapNode(page.but_getReward.node)
takeReward()
expect(follow:isRewarded() and page.obj_LockReward:active() and not page.but_Rechange.node:active(),
  "a claimed reward leaves only the stamp")
shot("followed.png")

-- ---- the other game
activities.choose("隔壁小镇")
local link = activities.page("Mode_Link")
shot("link.png")
for _, case in ipairs { { "XL99", "无效的邀请码" }, { "XL19", "绑定成功" } } do
  tap("Mode_Link/Bind")
  steps.answerKeyboard(case[1])
  steps.waitForToast(case[2])
end
wait(0.5)
expect(link.lvlabel:text() == "25" and link.lingbut1.label:text() == "等级不足",
  "level 25 in the other game reaches only the first reward")
shot("linked.png")
local crystals = user:getCrystals()
tapNode(link.lingbut0.node)
wait(0.5)
expect(user:getCrystals() == crystals + 50 and not link.lingbut0.node:active(),
  "the first reward is paid and its button is gone")

-- ---- advertisements
activities.choose(PomActive.ACTIVE_AD)
local adverts = activities.page("Mode_AD")
expect(adverts.button.label:text() == "观看(5/5)" and not adverts.label_time.node:active(),
  "all five advertisements can be watched")
for _ = 1, 2 do tapNode(adverts.button.node) end
takeReward()
expect(adverts.button.label:text() == "观看(4/5)" and adverts.label_leiji:text() == "今日累计观看:1/18",
  "one of the advertisements is counted as watched")
shot("adverts.png")

-- ---- a sale
local sale = activities.choose("本周主题")
shot("theme.png")
local theme = sale.discountThemeId
expect(ThemePoolTypeDef.getActualPrice(theme, false) == ThemePoolTypeDef.getPrice(theme, false) * 0.8,
  "the week's theme costs a fifth less")
steps.expectCalls { { "Mode_FirstRechage/But_Big237", MonitorJumper, "jump_ToID", sale.jumpMonitor } }
expect(not find("Activity"), "the window closes when an activity leads elsewhere")
