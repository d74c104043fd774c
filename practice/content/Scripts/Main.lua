-- Runs once at every start of the client, before the resources are updated.
function Main()
  GameEngine.LogFormat("Practice world, version {0}", GameEngine.Instance.config.gameVersion)
end
