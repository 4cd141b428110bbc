using Game.World;

namespace Game.Saves;

/// <summary>Works with the objects of a level: gets their description before the saved game is applied.</summary>
public interface ISceneDataLoad
{
    void SetSceneData(SceneLoadedDto sceneData);
}
