namespace Game.World;

/// <summary>Receives the descriptions of the objects in a level before the saved game is applied.</summary>
public interface ISceneDataLoad
{
    void SetSceneData(SceneLoadedDto sceneData);
}
