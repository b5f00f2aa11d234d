-- A girl goes to work at the guide's counter, where she is taken at once.
mission:executeScript(script)
local function host() return BeanInstance.getInstance().visitBean end
local function isAtTheGuides() return host() and UserBean.isDeveloperAccount(host():getUserId()) end
if not host() then
  backToRoom()
  bell('听说你的店员们都很能干！我的外卖窗口正缺人手，要不要派一位来打工？')
  point('好友', '打开好友列表。')
  point('好友官方店', '去铃铃的店里看看。')
  await('the visit', function() return isAtTheGuides() and not VisitLoading.instance end)
end
local counter = MapLayer.getInstance():getOneWaiMai()
if isAtTheGuides() and counter and counter.dagongsta == 0 then
  lookAt('打工摊位inmap')
  pointInMap('打工摊位气泡', '这个窗口正在招人。', function() return StaffListGiven.getInstance() end)
  Teaching.teachshitubackkind = 0
  point('住宅小区选择店员', '就派她去吧。')
  await('her answer', function() return counter.dagongsta == 2 or exists('住宅小区选择店员') == false end)
end
bell('两个小时以后她会带着报酬回去。在别的好友那里，要等店长同意了才能开工哦。')
if host() then show('拜访回家', '逛够了，就从这里回家。') end
finish()
