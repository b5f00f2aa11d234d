-- Logs when each part of the main line begins and when each of its steps is done, for whoever tunes the tables.
local milestones = {}
local told = {}
local moves = { 0 } -- the minutes at which a step was done

function milestones.tell(minute)
  local user = UserBean.own()
  local line = user.gameData.taskBlock.mainline
  if not user:isThreadTaskUnlock() then return end
  if told.thread ~= line.templateId then
    told = { thread = line.templateId }
    moves[#moves + 1] = minute
    print(("diary: minute %d, level %d: %s"):format(minute, user:getRestaurantLevel(), line.name))
  end
  for _, step in ipairs(line.childs) do
    if not step:isNotFinish() and not told[step.templateId] then
      told[step.templateId] = true
      moves[#moves + 1] = minute
      print(("diary: minute %d: %s"):format(minute, step.desc))
    end
  end
end

-- The longest time between two steps, in minutes.
function milestones.longestPause()
  local longest = 0
  for place = 2, #moves do longest = math.max(longest, moves[place] - moves[place - 1]) end
  return longest
end

return milestones
