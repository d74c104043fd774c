#include "engine/scene/FigureData.h"

#include "engine/Json.h"

namespace vextor {

struct FigureFile {
  struct Part {
    std::string bone;
    CutoutPlan shape;
    std::string skin;
  };

  std::vector<FigureData::Bone> bones;
  std::vector<Part> parts;
  decltype(FigureData::animations) animations;
};

Result<FigureData> FigureData::Decode(std::string_view json) {
  auto file = FromJson<FigureFile>(json, UnknownMembers::Report);
  if (!file) return file.error();

  FigureData data{.animations = std::move(file->animations)};
  for (Bone& bone : file->bones) {
    if (bone.name.empty() || data.FindBone(bone.name))
      return Fail("bones[{0}]: needs a name of its own", data.bones.size());
    const auto parent = data.parents.emplace_back(data.FindBone(bone.parent));
    if (!parent && !bone.parent.empty())
      return Fail("bone {0}: its parent {1} must come before it", bone.name, bone.parent);
    data.bones.push_back(std::move(bone));
  }
  for (FigureFile::Part& part : file->parts) {
    const auto bone = data.FindBone(part.bone);
    if (!bone) return Fail("parts[{0}]: there is no bone {1}", data.parts.size(), part.bone);
    auto shape = Cutout::From(std::move(part.shape));
    if (!shape) return Fail("parts[{0}]: {1}", data.parts.size(), shape.error().reason);
    data.parts.push_back({*bone, std::move(part.skin), std::move(*shape)});
  }
  for (const auto& [name, animation] : data.animations) {
    if (!(animation.length > 0)) return Fail("animation {0}: its length must be above 0", name);
    for (const auto& [bone, motion] : animation.bones) {
      if (!data.FindBone(bone)) return Fail("animation {0}: there is no bone {1}", name, bone);
    }
  }
  return data;
}

std::optional<size_t> FigureData::FindBone(std::string_view name) const {
  const auto bone = std::ranges::find(bones, name, &Bone::name);
  return bone == bones.end() ? std::nullopt : std::optional<size_t>(bone - bones.begin());
}

}  // namespace vextor
