-- Tests the checks of `shot` themselves. Each flaw is made on purpose and must be found; what only looks similar must
-- not be reported.
local steps = require("steps")
steps.enterRestaurant()

local function label(text, x, y, depth)
  local node = game.addChild(UIHelp.getTopRoot(), "Proof")
  local made = node:add(Label)
  made:setText(text)
  made:setDepth(depth or 0)
  node:setPosition({ x = x, y = y })
  return made
end

label("还差{0}个", 0, 200)
label("出了屏幕的一行字", 790, 100)
label("藏在外面", 2000, 0)
label("压在下面", 0, 0)
label("盖在上面", 8, 4, 1)
local tiny = label("这一行字实在太长太长太长太长了", 0, -100)
tiny:setFit(LabelFit.shrink)
tiny:setSize(100, 20)
wait(0.1)
local marks = proofread()

local flaws = { "{0}个.*placeholder", "一行字.*out of the screen", "盖在上面.*lies over.*压在下面", "太长了.*shrunk" }
for _, flaw in ipairs(flaws) do expect(marks:find(flaw), "`proofread` doesn't report this flaw: " .. flaw) end
expect(select(2, marks:gsub("\n", "")) == #flaws, "`proofread` reports only the flaws made on purpose:" .. marks)

-- A toast moves away from a text as long as there is room for it.
local sheet = label("一行字", 0, -419)
sheet.node:add(Panel):setDepth(2000000)
UIHelp.showToast("让一让")
wait(0.3)
expect(not proofread():find("covers"), "a toast moves off the text below it:" .. proofread())
sheet:setText("")
local face = sheet.node:add(Sprite)
face:setSprite("icon_staff")
face:setSize(80, 80)
waitFor(function() return not find("Toast") end, 5)
UIHelp.showToast("不挡脸")
wait(0.3)
expect(find("Toast/Sprite"):position().y > -619 + 60, "a toast moves off a face")
face:setSprite("")
sheet.node:setPosition({ x = 0, y = 0 })
sheet:setText("到处都是字" .. ("\n到处都是字"):rep(40))
wait(0.5)
expect(proofread():find("不挡脸.*covers"), "`proofread` reports a notice over a text if there is no free place")
