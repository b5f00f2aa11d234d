-- When each thread of the main line opens to him and each of its steps is done, for whoever tunes the tables.
local milestones = {}
local told = {}

function milestones.tell(minute)
  local user = UserBean.own()
  local line = user.gameData.taskBlock.mainline
  if not user:isThreadTaskUnlock() then return end
  if told.thread ~= line.templateId then
    told = { thread = line.templateId }
    print(("diary: minute %d, level %d: %s"):format(minute, user:getRestaurantLevel(), line.name))
  end
  for _, step in ipairs(line.childs) do
    if not step:isNotFinish() and not told[step.templateId] then
      told[step.templateId] = true
      print(("diary: minute %d: %s"):format(minute, step.desc))
    end
  end
end

return milestones
