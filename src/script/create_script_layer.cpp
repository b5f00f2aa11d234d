#include "script/create_script_layer.h"

#include "common/logger.h"
#include "engine/values/texts.h"
#include "script/script_manager.h"

namespace game {

static constexpr const char* kSkeleton = R"(


local script='${scriptname}'
local mission=null
local co2
function start(m)
	print('脚本开始【'..script..'】')
	mission=m
	co2 = coroutine.create(start1)
	return co2
end
function start1(m)
	print('脚本开始【'..script..'】')


	${scriptneirong}
	--mission:changeBG('bg6',0)
	--mission:showDialog('',-1,-1,-1,-1,'门开了。')
	--mission:showDialog('',-1,-1,-1,-1,'厨房里飘来一阵香味。')
	--mission:showDialog('玩家',-1,-1,-1,-1,'早上好。')
	--mission:addNPC(0,-1)
	--mission:showDialog('栗子',0,-1,0,-1,'店长，早上好！')
	--mission:showDialog('栗子',0,-1,-1,-1,'我什么也没有吃哦。')
	--mission:showDialog('栗子',0,-1,1,-1,'只是试味道！')
	mission:removeNPC(-1)
	mission:hideDialog()
	mission:changeBG(-1,0)
	print('脚本结束【'..script..'】');
	mission:endScript(script)
end
)";

namespace {
struct Blank {
  Blank(const char* name, std::string text) : name(name), text(std::move(text)) {}
  Blank(const char* name, int number) : Blank(name, std::to_string(number)) {}
  Blank(const char* name, bool flag) : Blank(name, std::string(flag ? "true" : "false")) {}
  std::string name, text;
};
}  // namespace

static std::string filledIn(std::string pattern, std::initializer_list<Blank> blanks) {
  for (const Blank& blank : blanks) pattern = replaced(pattern, "${" + blank.name + "}", blank.text);
  return pattern;
}

std::string CreateScriptLayer::skeleton() { return replaced(kSkeleton, "\n", "\r\n"); }

std::string CreateScriptLayer::getchangebg(int v) const { return filledIn(changebg, {{"bgid", v}}); }

std::string CreateScriptLayer::getaddnpc(int v1, int v2, int v3, int v4, int v5, bool v6, bool v7, bool v8,
                                         bool v9) const {
  return filledIn(addnpc, {{"id", v1},
                           {"rpid", v2},
                           {"cid", v3},
                           {"fid", v4},
                           {"hid", v5},
                           {"cv", v6},
                           {"fv", v7},
                           {"hv", v8},
                           {"wup", v9}});
}

std::string CreateScriptLayer::getremovenpc(int v) const { return filledIn(removenpc, {{"id", v}}); }

std::string CreateScriptLayer::getshowdialog(const std::string& v1, int v2, int v3, const std::string& v4) const {
  return filledIn(showdialog, {{"npcname", v1}, {"npcid", v2}, {"npcagid", v3}, {"npcdh", v4}});
}

void CreateScriptLayer::runhello() {
  const std::string body = getchangebg(0) + getshowdialog("#playername#", -1, -1, "有人在吗？") +
                           getaddnpc(5, -1, -1, -1, -1, false, false, false, false) +
                           getshowdialog("莓莓", 5, 0, "哼，才不是在等你。") + getremovenpc(5);
  hello = filledIn(hello, {{"scriptname", std::string("hello")}, {"scriptneirong", body}});
  hello = replaced(hello, "#playername#", "店长");
  Logger::Log(hello);
  ScriptManager::current->loadluastring(hello);
}

}  // namespace game
