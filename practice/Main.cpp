// The program that ./run starts.
#include <iostream>
#include <vector>

#include "practice/CommandLine.h"

int main(int count, char** words) {
  const std::vector<std::string_view> args(words + 1, words + count);
  return static_cast<int>(vextor::practice::RunCommandLine(args, std::cout, std::cerr));
}
