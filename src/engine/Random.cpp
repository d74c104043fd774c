#include "engine/Random.h"

#include <random>

namespace vextor {
namespace {

std::mt19937 generator{std::random_device{}()};

}  // namespace

void Random::Seed(uint32_t seed) { generator.seed(seed); }

int Random::Range(int from, int to) {
  return from < to ? std::uniform_int_distribution(from, to - 1)(generator) : from;
}

float Random::Range(float from, float to) {
  return from < to ? std::uniform_real_distribution(from, to)(generator) : from;
}

}  // namespace vextor
