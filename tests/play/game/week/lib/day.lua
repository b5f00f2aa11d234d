-- Plays for an hour. Each chore first checks whether there is anything to do, and only then touches the screen.
local choreRunner, evening = require("chore_runner"), require("evening")
local cooking, serving, stocking, furnishing = require("cooking"), require("serving"), require("stocking"), require("furnishing")
local staffing, caring, recruiting, claiming = require("staffing"), require("caring"), require("recruiting"), require("claiming")
local exploring, delivering, trading = require("exploring"), require("delivering"), require("trading")
local visiting, joining, commissions = require("visiting"), require("joining"), require("commissions")
local befriending = require("befriending")
local ledger, milestones = require("ledger"), require("milestones")
local day = {}
local HOUR = 3600

-- Seconds between two checks, and the chore.
local CHORES = {
  { 60, staffing.fillPosts }, { 2, cooking.tend }, { 4, serving.help }, { 30, serving.celebrate },
  { 30, claiming.mainLine }, { 120, claiming.chests }, { 120, claiming.achievement }, { 900, claiming.mail },
  { 60, stocking.enlargeShop }, { 120, stocking.enlargeStore }, { 60, stocking.buyIngredients },
  { 180, stocking.fillCabinets }, { 600, stocking.setPrices },
  { 120, furnishing.enlarge }, { 120, furnishing.followPlan }, { 300, furnishing.renovate },
  { 120, recruiting.draw }, { 180, caring.train }, { 300, caring.givePresent }, { 60, caring.pat },
  { 120, exploring.goOut }, { 60, delivering.deliver }, { 300, trading.sell }, { 300, trading.buy },
  { 300, visiting.goRound }, { 120, befriending.goOut }, { 120, joining.apply },
  { 20, commissions.answer }, { 120, commissions.claimReward }, { 120, commissions.buyFromStranger },
  { 120, commissions.greetInChat },
}
local LAST_CHORES = { claiming.chests, stocking.fillCabinets, exploring.goOut, staffing.sendToBed, joining.apply }

local began = gameTime()
function day.minutesLeft() return (began + HOUR - gameTime()) / 60 end

function day.play(comeIn)
  comeIn()
  ledger.begin()
  local due = {}
  while day.minutesLeft() > 0 do
    ledger.noteCoins()
    milestones.tell(60 - math.ceil(day.minutesLeft()))
    for place, chore in ipairs(CHORES) do
      if gameTime() >= (due[place] or 0) then
        choreRunner.runChore(chore[2])
        due[place] = gameTime() + chore[1]
      end
    end
    wait(1)
  end
  for _, chore in ipairs(LAST_CHORES) do choreRunner.runChore(chore) end
  evening.check()
end

return day
