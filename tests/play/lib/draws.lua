-- Steps on the screen where girls are recruited.
local steps = require("steps")
local draws = { COINS = "Grid/CoinsRecruit/", CRYSTALS = "Grid/CrysttalRecruit/" }

function draws.open()
  local screen = UIHelp.showStaffRecruit()
  wait(0.2)
  return screen
end

-- The name of the page in the middle of the screen.
function draws.pageInView()
  for _, page in ipairs(find("Scroll View/Grid"):children()) do
    if math.abs(page:worldPosition().x) < 1 then return page.name end
  end
end

-- Agrees to the price after this button. Doesn't wait for what comes next, because some animations begin at once.
function draws.pay(button, question)
  tap(button)
  local tip = waitFor("Tip/Tip"):get(Tip)
  expect(textOf("Tip/textbg"):find(question or "", 1, true),
    "the draw's question contains the given words: " .. textOf("Tip/textbg"))
  wait(0.4)
  tapOn(tip.confirmObject.node)
end

function draws.results() return StaffRecruitShowInteface.getInstance() end

function draws.waitForButton()
  waitFor(function() return draws.results() and draws.results().node:find("But_Big237(Clone)") end, 30)
  wait(0.4)
end

function draws.confirm()
  draws.waitForButton()
  tap(#draws.results().listBean > 1 and "StaffRecruit10Show/But_Big237" or "StaffRecruit1Show/But_Big237")
  waitFor(function() return not find("CardList") end)
end

-- From now on every draw gives only these prizes, in the game and on the server.
function draws.setPrizes(prizes)
  for _, row in ipairs(PoolPrizeDef.datas) do row.prizes = RewardBean.decodeList(prizes) end
end

function draws.waitForEntrance()
  waitFor(function() return StaffRecruitStaffAnimation.getInstance() end, 10)
  return StaffRecruitStaffAnimation.getInstance()
end

function draws.waitForLink()
  waitFor(function() return not ClientHelper.isLink end)
  steps.waitForToast("登录成功", 60)
  wait(1)
end

return draws
