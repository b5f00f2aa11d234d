// Creates and owns a value whose type is known only at run time.
#pragma once
#include <new>

#include "engine/tables/class.h"

namespace game {

class MadeValue {
 public:
  explicit MadeValue(const Type& type) : type_(type), at_(operator new(type.size)) { type.handling->create(at_); }
  ~MadeValue() {
    type_.handling->destroy(at_);
    operator delete(at_);
  }
  MadeValue(const MadeValue&) = delete;
  void* at() const { return at_; }

 private:
  const Type& type_;
  void* const at_;
};

}  // namespace game
