-- The player reads a price and pays later, when the goods, the sale or the day may have changed.
local expert, monkey = require("expert"), require("monkey")
local hesitation = {}

local isSale = false

-- Begins or ends a sale of furniture and capsules, in the game and on the server.
local function changeSale()
  isSale = not isSale
  local beginning = isSale and "202601010000" or ""
  for _, rows in ipairs { ThemePoolTypeDef.datas, F_TableDef.datas, F_ChairDef.datas, F_DecoDef.datas } do
    for _, one in ipairs(rows) do one.Discount, one.StartTime, one.EndTime = 0.7, beginning, "209901010000" end
  end
end

function hesitation.letTimePass()
  if not monkey.isHosted and math.random(2) == 1 then return changeSale() end
  jump(expert.any(monkey.isHosted and { 0.05, 0.2 } or { 0.01, 0.05, 1, 4.5, 14, 25 * 7 }))
end

-- Sometimes lets time pass, but not while prices are tried.
function hesitation.hesitate()
  if not expert.isRehearsing() and math.random(2) == 1 then hesitation.letTimePass() end
end

-- Answers a question, sometimes much later. Returns the price that it names.
function hesitation.decide()
  wait(0.6)
  local price = expert.priceOn()
  hesitation.hesitate()
  expert.answerIfAsked()
  return price
end

return hesitation
