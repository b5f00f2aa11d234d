/*
 * Takes the checksum of the password between two login times: "ab" at 5 gives "5ab5".
 */
#include "net/login_proof.h"

#include "net/checksum.h"

namespace game {

std::string loginProof(const std::string& password, int64_t loginTime) {
  return checksumOf(std::to_string(loginTime) + password + std::to_string(loginTime));
}

}  // namespace game
