using Game.World;
using R3;

namespace Game.Levels;

public interface IDataLoadController
{
    /// <summary>Raised when all services have the data of the level, and its objects are injected.</summary>
    Observable<SceneLoadedDto> OnSceneLoad { get; }

    /// <summary>Null until the level starts.</summary>
    SceneLoadedDto? SceneLoadedData { get; }
}
