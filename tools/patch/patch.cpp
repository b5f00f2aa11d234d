// The compiler pass that makes the game's methods replaceable. It also makes failures of an integer division by zero,
// the use of a null pointer, a wrong index, and an enumeration with a value that a function's switch doesn't know.
//
// Each method gets a variable "patch.<symbol>", which src/engine/tables/patch.cpp sets. Its entry then reads
//   p = patch.X;        if (!p) goto body              all that normally runs
//   s = patch_skip;     if (s == 0) { patch_current = p; return p->thunk(same arguments); }
//   if (s == p) patch_skip = 0;                        asked to run the method itself, once
// patch_skip is 1 on all threads but the main one, so they never leave the method.
#include <llvm/IR/DebugInfoMetadata.h>
#include <llvm/IR/IRBuilder.h>
#include <llvm/IR/InstIterator.h>
#include <llvm/IR/IntrinsicInst.h>
#include <llvm/IR/MDBuilder.h>
#include <llvm/IR/Module.h>
#include <llvm/Passes/PassBuilder.h>
#include <llvm/Passes/PassPlugin.h>
#include <llvm/Transforms/Utils/BasicBlockUtils.h>
#include <llvm/Transforms/Utils/Local.h>

using namespace llvm;

namespace {

// ---- which functions

// Removes the first name and its length: "3Cat5greetE" -> "5greetE".
bool takeName(StringRef& symbol) {
  unsigned length = 0;
  if (symbol.consumeInteger(10, length) || length > symbol.size()) return false;
  const bool named = !symbol.starts_with("_GLOBAL__N_");  // names in an anonymous namespace can't be used elsewhere
  symbol = symbol.drop_front(length);
  while (symbol.consume_front("B"))  // the mark of functions that return a std::string
    if (!takeName(symbol)) return false;
  return named;
}

// Whether the symbol consists of plain names only: it is no constructor, destructor, operator, lambda or template.
bool isMethodOfTheGame(StringRef symbol) {
  if (!symbol.consume_front("_ZN")) return false;
  symbol.consume_front("K");
  if (!symbol.consume_front("4game")) return false;
  int names = 0;
  for (; !symbol.starts_with("E"); ++names)
    if (!takeName(symbol)) return false;
  return names > 0;
}

// Whether the function gets no patch point. The folder of its source decides, so that no header needs a mark. If a
// function never returns, no code follows its calls, so a script's function couldn't return either.
bool isLeftOut(const Function& function) {
  const DISubprogram* place = function.getSubprogram();
  if (!place || function.doesNotReturn()) return true;
  const std::string file = (place->getDirectory() + "/" + place->getFilename()).str();
  return StringRef(file).contains("/src/engine/") || StringRef(file).contains("/server/");
}

// ---- patch points

GlobalVariable* patchPoint(Module& module, Function& function) {
  auto* pointer = PointerType::getUnqual(module.getContext());
  const std::string name = ("patch." + function.getName()).str();
  auto* point =
      new GlobalVariable(module, pointer, false, GlobalValue::ExternalLinkage, ConstantPointerNull::get(pointer), "");
  if (GlobalVariable* declared = module.getGlobalVariable(name)) {  // the tables have declared it
    point->takeName(declared);
    declared->replaceAllUsesWith(point);
    declared->eraseFromParent();
  } else {
    point->setName(name);
  }
  if (function.isWeakForLinker() || function.hasComdat()) {
    point->setLinkage(GlobalValue::LinkOnceODRLinkage);
    point->setComdat(module.getOrInsertComdat(name));
  }
  point->setVisibility(GlobalValue::HiddenVisibility);
  point->setDSOLocal(true);
  return point;
}

Value* callThunk(IRBuilder<>& build, Function& function, Value* patch) {
  SmallVector<Value*> arguments;
  for (Argument& argument : function.args()) arguments.push_back(&argument);
  Value* thunk = build.CreateLoad(build.getPtrTy(), patch);
  CallInst* call = build.CreateCall(function.getFunctionType(), thunk, arguments);
  call->setCallingConv(function.getCallingConv());
  call->setTailCallKind(CallInst::TCK_Tail);  // not "must": that breaks recursion and structs passed by value
  const AttributeList all = function.getAttributes();
  SmallVector<AttributeSet> ofArguments;
  for (unsigned i = 0; i < function.arg_size(); ++i) ofArguments.push_back(all.getParamAttrs(i));
  call->setAttributes(AttributeList::get(function.getContext(), {}, all.getRetAttrs(), ofArguments));
  return call;
}

void addPatchPoint(Module& module, Function& function) {
  LLVMContext& context = module.getContext();
  auto* pointer = PointerType::getUnqual(context);
  auto* number = Type::getInt64Ty(context);
  auto* point = patchPoint(module, function);
  auto* current = module.getOrInsertGlobal("patch_current", pointer);
  auto* skip = module.getOrInsertGlobal("patch_skip", number, [&] {
    return new GlobalVariable(module, number, false, GlobalValue::ExternalLinkage, nullptr, "patch_skip", nullptr,
                              GlobalValue::InitialExecTLSModel);
  });

  BasicBlock* body = &function.getEntryBlock();
  auto* entry = BasicBlock::Create(context, "", &function, body);
  auto* patched = BasicBlock::Create(context, "patched", &function, body);
  auto* replaced = BasicBlock::Create(context, "replaced", &function, body);
  auto* itself = BasicBlock::Create(context, "itself", &function, body);
  auto* once = BasicBlock::Create(context, "once", &function, body);

  IRBuilder<> build(entry);
  if (auto* place = function.getSubprogram())
    build.SetCurrentDebugLocation(DILocation::get(context, place->getLine(), 0, place));
  LoadInst* patch = build.CreateLoad(pointer, point);
  patch->setAtomic(AtomicOrdering::Monotonic);
  patch->setAlignment(Align(8));
  MDNode* rarely = MDBuilder(context).createBranchWeights(1, 1 << 20);
  build.CreateCondBr(build.CreateIsNotNull(patch), patched, body, rarely);

  build.SetInsertPoint(patched);
  Value* skipped = build.CreateLoad(number, build.CreateThreadLocalAddress(cast<GlobalValue>(skip)));
  build.CreateCondBr(build.CreateIsNull(skipped), replaced, itself);

  build.SetInsertPoint(replaced);
  build.CreateStore(patch, current);
  Value* result = callThunk(build, function, patch);
  function.getReturnType()->isVoidTy() ? build.CreateRetVoid() : build.CreateRet(result);

  build.SetInsertPoint(itself);
  build.CreateCondBr(build.CreateICmpEQ(skipped, build.CreatePtrToInt(patch, number)), once, body);
  build.SetInsertPoint(once);
  build.CreateStore(build.getInt64(0), build.CreateThreadLocalAddress(cast<GlobalValue>(skip)));
  build.CreateBr(body);

  // Local variables of a fixed size must stay in the first block.
  for (Instruction& instruction : make_early_inc_range(*body))
    if (auto* variable = dyn_cast<AllocaInst>(&instruction); variable && isa<ConstantInt>(variable->getArraySize()))
      variable->moveBefore(*entry, entry->getFirstInsertionPt());
}

// ---- checks

constexpr const char* divisionByZero = "_ZN4game14divisionByZeroEv";
constexpr const char* nullPointerUsed = "_ZN4game15nullPointerUsedEv";

// The failure reaches the callers, but no catch block or destructor of the function itself: only the front end knows
// which objects exist at this place. The caller of a coroutine has to end it (src/engine/scene/routine.cpp).
void callFailure(Module& module, Instruction* before, const char* failure) {
  IRBuilder<> build(before);
  build.CreateCall(module.getOrInsertFunction(failure, build.getVoidTy()));
}

void failIfZero(Module& module, Value* value, Instruction* before, const char* failure) {
  Value* isZero = IRBuilder<>(before).CreateIsNull(value);
  Instruction* end = SplitBlockAndInsertIfThen(isZero, before, true);
  end->setDebugLoc(before->getDebugLoc());
  callFailure(module, end, failure);
}

void checkDivisions(Module& module, Function& function) {
  SmallVector<BinaryOperator*> divisions;
  for (Instruction& instruction : instructions(function))
    if (auto* operation = dyn_cast<BinaryOperator>(&instruction);
        operation && operation->isIntDivRem() && !isa<Constant>(operation->getOperand(1)))
      divisions.push_back(operation);
  for (BinaryOperator* division : divisions) failIfZero(module, division->getOperand(1), division, divisionByZero);
}

// -fsanitize=null,array-bounds,return puts a trap before each use of a pointer and each index of a C array, and where a
// function ends without the result that it promises. With _GLIBCXX_ASSERTIONS the standard library checks its indexes,
// too, and would end the program. Both become calls that throw.
void throwAtTraps(Module& module, Function& function) {
  for (Instruction& instruction : make_early_inc_range(instructions(function))) {
    auto* call = dyn_cast<CallInst>(&instruction);
    if (!call) continue;
    call->removeFnAttr(Attribute::NoUnwind);  // the standard library promises that an index never throws
    const StringRef name = call->getCalledFunction() ? call->getCalledFunction()->getName() : "";
    if (name != "llvm.ubsantrap" && !name.starts_with("_ZSt21__glibcxx_assert_fail")) continue;
    callFailure(module, call, nullPointerUsed);
    call->eraseFromParent();
  }
}

// std::clamp checks only the order of its limits. The game's screens rely on its result in any order.
void allowAnyLimits(Function& clamp) {
  for (BasicBlock& block : clamp)
    if (auto* branch = dyn_cast<BranchInst>(block.getTerminator());
        branch && branch->isConditional() && isa<UnreachableInst>(branch->getSuccessor(0)->getTerminator()))
      branch->setSuccessor(0, branch->getSuccessor(1));
}

// -fsanitize=null leaves coroutines out. There, this checks each pointer that comes from a variable or a function,
// before its object is read, written or passed on.
void checkPointers(Module& module, Function& coroutine) {
  SmallVector<std::pair<Instruction*, Value*>> uses;
  const auto add = [&](Instruction& user, Value* pointer) {
    Value* object = pointer->stripInBoundsOffsets();
    if (isa<LoadInst>(object) || (isa<CallBase>(object) && !isa<IntrinsicInst>(object)))
      uses.push_back({&user, object});
  };
  for (Instruction& instruction : instructions(coroutine)) {
    if (Value* pointer = getLoadStorePointerOperand(&instruction)) add(instruction, pointer);
    if (auto* call = dyn_cast<CallBase>(&instruction))
      for (unsigned i = 0; i < call->arg_size(); ++i)
        if (call->paramHasAttr(i, Attribute::NonNull)) add(instruction, call->getArgOperand(i));
  }
  for (auto [user, object] : uses) failIfZero(module, object, user, nullPointerUsed);
}

// ---- the pass

struct Patches : PassInfoMixin<Patches> {
  static bool isRequired() { return true; }  // runs without optimisation, too
  PreservedAnalyses run(Module& module, ModuleAnalysisManager&) {
    SmallVector<Function*> methods;
    for (Function& function : module) {
      if (function.isDeclaration() || function.hasAvailableExternallyLinkage()) continue;
      // The compiler may conclude that a getter can't throw. The script that replaces it can, and so can all its
      // callers.
      for (auto attribute : {Attribute::NoUnwind, Attribute::Memory, Attribute::WillReturn, Attribute::NoFree})
        function.removeFnAttr(attribute);
      if (function.getName().starts_with("_ZSt5clamp")) allowAnyLimits(function);
      if (function.isPresplitCoroutine()) checkPointers(module, function);
      throwAtTraps(module, function);
      if (function.getName().contains("4game")) checkDivisions(module, function);
      if (isMethodOfTheGame(function.getName()) && !function.hasLocalLinkage() && !function.isVarArg() &&
          !isLeftOut(function))
        methods.push_back(&function);
    }
    for (Function* method : methods) addPatchPoint(module, *method);
    return PreservedAnalyses::none();
  }
};

}  // namespace

extern "C" PassPluginLibraryInfo llvmGetPassPluginInfo() {
  return {LLVM_PLUGIN_API_VERSION, "patches", "1", [](PassBuilder& builder) {
            builder.registerPipelineStartEPCallback(
                [](ModulePassManager& passes, OptimizationLevel) { passes.addPass(Patches()); });
          }};
}
