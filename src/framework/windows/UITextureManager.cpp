#include "framework/windows/UITextureManager.h"

#include "engine/draw/Picture.h"
#include "framework/LocalizationPath.h"
#include "framework/resources/AssetPath.h"

namespace vextor {

UITextureManager::Texture UITextureManager::GetTexture(std::string_view folder, std::string_view name) {
  const std::string path = std::string(folder).append(name);
  Texture texture = Pictures::Find(AssetPath::LargeImage(path));
  if (texture) textures_[last_ = path] = texture;
  return texture;
}

UITextureManager::Texture UITextureManager::GetLocalizationTexture(std::string_view folder, std::string_view name) {
  return LocalizationPath::Find(name, [&](auto& picture) { return GetTexture(folder, picture); });
}

void UITextureManager::UnloadPath(std::string_view folder) {
  std::erase_if(textures_, [&](const auto& entry) { return entry.first.starts_with(folder); });
  Pictures::Sweep();
}

bool UITextureManager::FreeMemory() {
  const size_t freed = std::erase_if(textures_, [&](const auto& entry) { return entry.first != last_; });
  Pictures::Sweep();
  return freed > 0;
}

}  // namespace vextor
