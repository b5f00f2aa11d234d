#include "net/login_proof.h"

#include <openssl/evp.h>

namespace game {

std::string loginProof(const std::string& password, int64_t loginTime) {
  const std::string text = std::to_string(loginTime) + password + std::to_string(loginTime);
  unsigned char digest[EVP_MAX_MD_SIZE], proof[2 * EVP_MAX_MD_SIZE];
  unsigned size = 0;
  EVP_Digest(text.data(), text.size(), digest, &size, EVP_md5(), nullptr);
  const int length = EVP_EncodeBlock(proof, digest, int(size));
  return {reinterpret_cast<char*>(proof), size_t(length)};
}

}  // namespace game
