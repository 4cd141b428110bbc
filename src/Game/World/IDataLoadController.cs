using R3;

namespace Game.World;

public interface IDataLoadController
{
    /// <summary>None before the level has begun.</summary>
    SceneLoadedDto? SceneLoadedData { get; }
}
