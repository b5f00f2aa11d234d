/*
 * Runs Lua for the game: it creates and closes Lua states, calls into them, and turns what they
 * return or throw into a ScriptResult. Nearly every call from the game goes through runOnState(),
 * which collects what is left on the stack as the result, and protectedCall(), which adds the
 * stack trace to an error. A shared Core ties state, functions and threads together; it outlives
 * the ScriptState as long as a held function needs it. Disposing only marks the Core and restores
 * the replaced methods, while closeIfIdle() closes the Lua state once no call is running.
 */
#include "engine/script/script.h"

#include <map>

#include "engine/core/log.h"
#include "engine/script/bridge.h"
#include "engine/tables/patch.h"

namespace game {

namespace bridge {

// The extra space before each Lua state holds a pointer to the Core. Lua copies it from the main
// thread into each new coroutine, so this works on any of them.
Core& coreOf(lua_State* lua) { return **static_cast<Core**>(lua_getextraspace(lua)); }

lua_State* Core::state() const { return running ? running : main; }

void Core::closeIfIdle() {
  if (!disposed || depth || !main) return;
  const auto held = self.lock();  // closing destroys the script's objects, which may hold the last references to this
  // `main` is cleared before closing. HeldFunctions that are destroyed meanwhile then skip
  // luaL_unref, and a nested closeIfIdle() returns at once.
  lua_State* const closing = std::exchange(main, nullptr);
  lua_close(closing);
}

// The registry keeps the function from being collected. `lua` may be a coroutine, as all threads
// of a state share the registry.
HeldFunction::HeldFunction(lua_State* lua, int index) : core(coreOf(lua).self.lock()) {
  lua_pushvalue(lua, index);
  reference = luaL_ref(lua, LUA_REGISTRYINDEX);
}

HeldFunction::~HeldFunction() {
  // Uses the main thread, because the coroutine that the function came from may be gone by now.
  if (core->main) luaL_unref(core->main, LUA_REGISTRYINDEX, reference);
}

// Message handler for lua_pcall: it runs before the stack unwinds, so the trace still shows where
// the error arose. luaL_tolstring also makes a text of error values that aren't texts; level 1
// leaves out this handler.
static int addTrace(lua_State* lua) {
  luaL_traceback(lua, lua, luaL_tolstring(lua, 1, nullptr), 1);
  return 1;
}

void protectedCall(lua_State* lua, int arguments, int results) {
  // Declared before `call`, so the Core is still there when that ends, even if the script has
  // dropped the last other reference.
  const std::shared_ptr<Core> core = coreOf(lua).self.lock();
  const CallOfScript call(*core);
  // The index of the function. With a function and two arguments on an otherwise empty stack, 3 -
  // 2 = 1; the handler is inserted there and the function moves to 2.
  const int place = lua_gettop(lua) - arguments;
  lua_pushcfunction(lua, addTrace);
  lua_insert(lua, place);
  const bool failed = lua_pcall(lua, arguments, results, place) != LUA_OK;
  lua_remove(lua, place);
  if (!failed) return;
  const std::string error = lua_tostring(lua, -1);
  lua_pop(lua, 1);
  throw Failure(error);
}

// coroutine.resume as in Lua. But if the script ignores the coroutine's error, run() and call() return it.
static int resume(lua_State* lua) {
  lua_State* thread = lua_tothread(lua, 1);
  lua_pushvalue(lua, lua_upvalueindex(1));
  lua_insert(lua, 1);
  lua_call(lua, lua_gettop(lua) - 1, LUA_MULTRET);
  // resume() has returned false and the error, which scripts often don't look at. `thread` is null
  // if the first argument wasn't a coroutine.
  if (thread && !lua_toboolean(lua, 1)) {
    luaL_traceback(lua, thread, luaL_tolstring(lua, 2, nullptr), 0);
    std::string& lost = coreOf(lua).lostError;
    // Only the first error is kept, until the outermost runOnState() takes it.
    if (lost.empty()) lost = lua_tostring(lua, -1);
    // Removes the trace and the text from luaL_tolstring, so that the script gets just what the
    // original returned.
    lua_pop(lua, 2);
  }
  return lua_gettop(lua);
}

static int loadText(lua_State* lua) {  // load() without compiled chunks
  // Brings the arguments to exactly four: chunk, name, mode and environment. The mode is then "t",
  // whatever the script has passed.
  lua_settop(lua, 4);
  lua_pushstring(lua, "t");
  lua_replace(lua, 3);
  // A nil that is passed as the environment would count as one and leave the chunk without
  // globals, so it is dropped.
  if (lua_isnil(lua, 4)) lua_settop(lua, 3);
  lua_pushvalue(lua, lua_upvalueindex(1));
  lua_insert(lua, 1);
  lua_call(lua, lua_gettop(lua) - 1, LUA_MULTRET);
  return lua_gettop(lua);
}

// setmetatable() without finalizers. Lua would call them whenever it needs memory, also while the game reads a value.
static int setMetatable(lua_State* lua) {
  if (lua_istable(lua, 2)) {
    // Checking here is enough, because Lua marks an object for finalization only if the metatable
    // has __gc when it is set. The raw access bypasses any __index of the metatable.
    lua_pushstring(lua, "__gc");
    if (lua_rawget(lua, 2) != LUA_TNIL) return luaL_error(lua, "scripts can't have finalizers");
    lua_pop(lua, 1);
  }
  lua_pushvalue(lua, lua_upvalueindex(1));
  lua_insert(lua, 1);
  lua_call(lua, lua_gettop(lua) - 1, 1);
  return 1;
}

// Wraps a function of the table on top of the stack.
static void wrap(lua_State* lua, const char* name, lua_CFunction around) {
  lua_getfield(lua, -1, name);
  // The original becomes upvalue 1, where resume(), loadText() and setMetatable() look for it.
  lua_pushcclosure(lua, around, 1);
  lua_setfield(lua, -2, name);
}

static void openLibraries(lua_State* lua) {
  constexpr luaL_Reg libraries[] = {{LUA_GNAME, luaopen_base},        {LUA_COLIBNAME, luaopen_coroutine},
                                    {LUA_STRLIBNAME, luaopen_string}, {LUA_TABLIBNAME, luaopen_table},
                                    {LUA_MATHLIBNAME, luaopen_math},  {LUA_UTF8LIBNAME, luaopen_utf8}};
  for (const luaL_Reg& library : libraries) {
    luaL_requiref(lua, library.name, library.func, 1);
    lua_pop(lua, 1);
  }
  lua_pushglobaltable(lua);
  // The base library brings these two along.
  for (const char* reachesFiles : {"dofile", "loadfile"}) {
    lua_pushnil(lua);
    lua_setfield(lua, -2, reachesFiles);
  }
  wrap(lua, "load", loadText);
  wrap(lua, "setmetatable", setMetatable);
  lua_getfield(lua, -1, LUA_COLIBNAME);
  wrap(lua, "resume", resume);
  lua_pop(lua, 2);
}

// Runs `call` on the state. What it leaves on the stack is the result.
template <class Call>
static ScriptResult runOnState(Core& core, Call call) {
  ScriptResult result;
  lua_State* lua = core.disposed ? nullptr : core.state();
  if (!lua) return {false, "this script state is disposed", {}};
  // The call may drop the last other reference to the Core, which is still needed below.
  const auto held = core.self.lock();
  const int top = lua_gettop(lua);
  try {
    luaL_checkstack(lua, 40, nullptr);
    call(lua);
    for (int i = top + 1; i <= lua_gettop(lua); ++i) result.values.push_back(valueAt(lua, i));
  } catch (const std::exception& failure) {
    result.ok = false;
    result.error = failure.what();
  }
  // Gives a caller further out its stack back as it was, also after a failure.
  lua_settop(lua, top);
  // Only the outermost call reports an ignored error of a coroutine. If the call has failed
  // itself, its own error is returned and the other one is dropped.
  if (!core.depth && !core.lostError.empty()) {
    if (result.ok) result.error = core.lostError;
    result.ok = false;
    core.lostError.clear();
  }
  // If the script was disposed during the call, this is where its state can close.
  core.closeIfIdle();
  return result;
}

static void pushAll(lua_State* lua, const ScriptValues& values) {
  luaL_checkstack(lua, int(values.size()) + 8, nullptr);
  for (const ScriptValue& value : values) pushValue(lua, value);
}

static void loadChunk(lua_State* lua, const std::string& text, const std::string& chunk) {
  // The "@" makes Lua show the name as it is in messages, like "chunk:12:". Mode "t" refuses
  // compiled chunks.
  if (luaL_loadbufferx(lua, text.data(), text.size(), ("@" + chunk).c_str(), "t") != LUA_OK)
    fail(lua_tostring(lua, -1));
}

static int callNative(lua_State* lua) {
  auto& native = *static_cast<ScriptState::Native*>(lua_touserdata(lua, lua_upvalueindex(1)));
  ScriptValues arguments;
  for (int i = 1; i <= lua_gettop(lua); ++i) arguments.push_back(valueAt(lua, i));
  const ScriptValues results = native(arguments);
  pushAll(lua, results);
  return int(results.size());
}

}  // namespace bridge

using namespace bridge;

// ---- values

bool ScriptValue::truth() const {
  const bool* truth = std::get_if<bool>(&data);
  return truth ? *truth : !isNone();
}

// Doesn't convert texts: "5" fails. Whole numbers beyond 2^53 may be rounded.
double ScriptValue::number() const {
  if (const int64_t* whole = std::get_if<int64_t>(&data)) return double(*whole);
  if (const double* number = std::get_if<double>(&data)) return *number;
  fail("a script gave something else than a number");
}

const std::string& ScriptValue::text() const {
  if (const std::string* text = std::get_if<std::string>(&data)) return *text;
  fail("a script gave something else than a text");
}

Ref<ScriptFunction> ScriptValue::function() const { return record<ScriptFunction>(); }

// ---- functions and threads

ScriptResult ScriptFunction::operator()(const ScriptValues& arguments) const {
  return runOnState(*held_->core, [&](lua_State* lua) {
    held_->push(lua);
    pushAll(lua, arguments);
    protectedCall(lua, int(arguments.size()), LUA_MULTRET);
  });
}

void ScriptFunction::push(lua_State* lua) const {
  // Compares the main threads, since `lua` may be a coroutine. In another state the reference
  // would stand for some other value of its registry.
  if (coreOf(lua).main != held_->core->main) fail("this function belongs to another script");
  held_->push(lua);
}

Ref<ScriptThread> ScriptFunction::begin() const { return make<ScriptThread>(held_); }

ScriptThread::ScriptThread(std::shared_ptr<HeldFunction> function) {
  lua_State* lua = function->core->main;
  if (!lua) fail("this script state is disposed");
  state_ = lua_newthread(lua);
  // Without this reference Lua could collect the thread after the pop, and `state_` would dangle.
  thread_ = std::make_shared<HeldFunction>(lua, -1);
  lua_pop(lua, 1);
  // The function waits at the bottom of the new stack, where the first lua_resume expects it.
  function->push(state_);
}

ScriptResult ScriptThread::step(const ScriptValues& arguments) {
  Core& core = *thread_->core;
  if (ended_) return {false, "this script has ended", {}};
  const auto resumed = [&](lua_State* lua) {
    const CallOfScript call(core);
    // In the first step these are the function's parameters, in later ones the results of the
    // coroutine.yield that it stopped at.
    pushAll(state_, arguments);
    int count = 0;
    const int status = lua_resume(state_, lua, int(arguments.size()), &count);
    // Only LUA_YIELD leaves the thread usable; a normal end and an error both end it.
    ended_ = status != LUA_YIELD;
    if (status > LUA_YIELD) {
      // After an error the coroutine's stack isn't unwound, so the trace can still be read from
      // it.
      luaL_traceback(lua, state_, luaL_tolstring(state_, -1, nullptr), 0);
      fail(lua_tostring(lua, -1));
    }
    luaL_checkstack(lua, count + 1, nullptr);
    lua_xmove(state_, lua, count);
  };
  ScriptResult result = runOnState(core, resumed);
  // A failure before lua_resume, such as a disposed state, ends the thread too.
  ended_ |= !result.ok;
  return result;
}

// ---- states

ScriptState::ScriptState() : core_(std::make_shared<Core>()) {
  core_->self = core_;
  core_->main = luaL_newstate();
  *static_cast<Core**>(lua_getextraspace(core_->main)) = core_.get();  // new coroutines copy it
  openLibraries(core_->main);
  openClasses(core_->main);
}

ScriptState::~ScriptState() { dispose(); }

ScriptResult ScriptState::run(const std::string& text, const std::string& chunk) {
  return runOnState(*core_, [&](lua_State* lua) {
    loadChunk(lua, text, chunk);
    protectedCall(lua, 0, LUA_MULTRET);
  });
}

ScriptResult ScriptState::load(const std::string& text, const std::string& chunk) {
  return runOnState(*core_, [&](lua_State* lua) { loadChunk(lua, text, chunk); });
}

ScriptResult ScriptState::call(const std::string& global, const ScriptValues& arguments) {
  return runOnState(*core_, [&](lua_State* lua) {
    if (lua_getglobal(lua, global.c_str()) == LUA_TNIL) fail("the script has no function " + global);
    pushAll(lua, arguments);
    protectedCall(lua, int(arguments.size()), LUA_MULTRET);
  });
}

// Level 1 is the function that has called the game.
std::string ScriptState::place() const {
  lua_State* lua = core_->running;
  if (!lua) return "";
  luaL_where(lua, 1);
  const std::string place = lua_tostring(lua, -1);
  lua_pop(lua, 1);
  return place;
}

void ScriptState::set(const std::string& global, const ScriptValue& value) {
  runOnState(*core_, [&](lua_State* lua) {
    pushValue(lua, value);
    lua_setglobal(lua, global.c_str());
  });
}

void ScriptState::define(const std::string& global, Native function) {
  runOnState(*core_, [&](lua_State* lua) {
    // The C++ object lives in Lua's memory, so Lua calls its destructor through __gc, at the
    // latest when the state closes.
    new (lua_newuserdatauv(lua, sizeof(Native), 0)) Native(std::move(function));
    lua_newtable(lua);
    lua_pushcfunction(lua, [](lua_State* closing) {
      static_cast<Native*>(lua_touserdata(closing, 1))->~Native();
      return 0;
    });
    lua_setfield(lua, -2, "__gc");
    lua_setmetatable(lua, -2);
    lua_pushcclosure(lua, safely<callNative>, 1);
    lua_setglobal(lua, global.c_str());
  });
}

void ScriptState::dispose() {
  if (core_->disposed) return;
  // Set first, so that runOnState() refuses new calls from here on. If a call is still running,
  // closing is left to closeIfIdle() at its end.
  core_->disposed = true;
  restoreAll(core_.get());
  core_->closeIfIdle();
}

bool ScriptState::disposed() const { return core_->disposed; }

Ref<ScriptState> ScriptState::renew(const std::string& name) {
  static auto& kept = *new std::map<std::string, Ref<ScriptState>>;
  Ref<ScriptState>& state = kept[name];
  // The old state gives its replaced methods back before the new one exists, so the new script
  // starts from the originals.
  if (state) state->dispose();
  return state = make<ScriptState>();
}

// ---- trust

static std::function<bool(const std::string&, const std::string&)>& trustRule() {
  static auto& rule = *new std::function<bool(const std::string&, const std::string&)>;
  return rule;
}

bool trusted(const std::string& path, const std::string& bytes) {
  // Without a rule the function is empty, and calling it would throw.
  if (trustRule() && trustRule()(path, bytes)) return true;
  Log::write(Log::warning, "script not trusted: " + path);
  return false;
}

void setTrust(std::function<bool(const std::string&, const std::string&)> rule) { trustRule() = std::move(rule); }

}  // namespace game
