using R3;

namespace Game.World;

public interface IDataLoadController
{
    /// <summary>Everybody has the description, and the objects of the level have their services.</summary>
    Observable<SceneLoadedDto> OnSceneLoad { get; }

    /// <summary>None before the level has begun.</summary>
    SceneLoadedDto? SceneLoadedData { get; }
}
