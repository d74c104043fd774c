// The program that tools/bundle starts; docs/bundles.md tells what it makes.
#include <iostream>

#include "engine/Text.h"
#include "framework/resources/BundleBuilder.h"

namespace vextor {
namespace {

Result<VersionFile> Bundle(const std::vector<std::string>& arguments) {
  if (arguments.size() != 3 && arguments.size() != 4) {
    return Fail("usage: tools/bundle CONTENT PACKAGE VERSION [PRIVATE_KEY.pem]");
  }
  BundleOrder order{
      .content = arguments[0], .package = arguments[1], .version = ParseNumber<int>(arguments[2]).value_or(0)};
  // Text that is no number has become 0 above, so it fails here together with 0 and negative
  // versions, and the message shows it as it was typed.
  if (order.version < 1) return Fail("the version is a number from 1 up, not {0}", arguments[2]);
  if (arguments.size() == 4) {
    // Without a fourth argument the order keeps its default signingKey; a key file that can't be
    // read ends the run before anything is built.
    const auto key = ReadFile(arguments[3]);
    if (!key) return key.error();
    order.signingKey = *key;
  }
  return BuildBundles(order);
}

}  // namespace
}  // namespace vextor

int main(int count, char** arguments) {
  // The program's own name is skipped, so CONTENT is arguments[0] in Bundle.
  const auto listed = vextor::Bundle({arguments + 1, arguments + count});
  if (!listed) {
    std::cerr << listed.error().reason << '\n';
    return 2;
  }
  std::cout << "version " << listed->version << ": " << listed->Entries().size() << " files\n";
}
