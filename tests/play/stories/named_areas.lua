-- options: --player settled
-- Checks that everything that scripts name exists, on the screens that neither the tutorial nor a lesson shows.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local layer, girl = ScriptManager.current, user:getStaffListExtraRare(StaffRareDef.STAFF_RARE_N)[1]
local function jumping(id) return function() MonitorJumper.jumpByMonitor(id, false, girl) end end
local function tapping(id, name)
  return function()
    jumping(id)()
    wait(2.5)
    local area = layer:getArea(name)
    tapAt(area.x + area.width / 2, area.y + area.height / 2)
  end
end
local function upstairs(isUp) return function() MapLayer.getInstance():settwoceng(isUp, true) end end

for _, case in ipairs({
  { function() end, "外出宣传 食材商店 订单 市场 好友 社区 菜单 布置 仓库 店员房间 比赛 party按钮 送礼物 补充体力" },
  { upstairs(true), "休息室拥挤条 店员经验值提升速度 店员体力恢复速度 二楼属性区" },
  { upstairs(false), "任务列表" },
  { jumping(21), "召唤店员切换界面" },
  { jumping(50), "第三位店员 第一位不是借的店员 属性加点 休息按钮 职位设置区域 店员设置补充体力 送礼按钮 培养按钮 工作/待机" },
  { function() StaffRoom.startwu(UIHelp.getUIRoot(), StaffRoom.CHOOSE_GIRL, nil) end, "第一个房间" },
  { function() StaffRoom.startwu(UIHelp.getUIRoot(), 0, girl) end, "养成 房间装饰 衣橱" },
  { jumping(134), "约会" },
  { jumping(131), "第一件衣服" },
  { function() UIHelp.showPowerDialog(girl, nil) end, "第一瓶药 关闭药" },
  { function() UIHelp.showGiftList(girl, nil, true) end, "第一个礼物" },
  { jumping(170), "好友关注 好友粉丝 好友附近 好友推荐 好友搜索 好友邀请 好友官方店" },
  { jumping(240), "全部购买 食材商店升级" },
  { jumping(250), "市场升级 我的市场 选择官方市场" },
  { jumping(30), "菜单确定 菜单返回 蛋糕tab 饮料tab 研发" },
  { jumping(66), "装饰按钮 功能装饰tab 橱柜tab" },
  { jumping(95), "餐厅icon 休息室icon 贩卖icon 商店橱柜tab 商店第一个橱柜" },
  { jumping(101), "躺椅" },
  { jumping(210), "升级更换角色 经验书第一个空位 品质提升tab" },
  { tapping(210, "升级更换角色"), "升级更换角色第一个 住宅小区选择店员" },
  { tapping(210, "经验书第一个空位"), "第一个经验书 添加经验书" },
  { jumping(251), "市场上架" },
  { tapping(250, "选择官方市场"), "选择官方店货架上的第一项" },
  { tapping(160, "住宅小区"), "住宅小区添加店员" },
}) do
  case[1]()
  wait(2.5)
  for name in case[2]:gmatch("%S+") do
    local area = layer:getArea(name)
    expect(area.width > 10 and math.abs(area.x) < CTGlobal.realWidth / 2 + 200,
      name .. " is an area that is found on the screen")
  end
  UIHelp.removeAllNotification(true)
  StaffRoom.clear()
  wait(0.5)
end

layer:getArea("买食材")
expect(layer.areaname == "买食材" and layer:getAreaXYWH(800, 450, 100, 50).x == 0 and layer.areaname == "",
  "a dialog is awaited only once")
expect(layer:getArea("没有这个").width == 10 and layer:getArea("升级确定").width == 10,
  "an area that doesn't exist has the standard size")
