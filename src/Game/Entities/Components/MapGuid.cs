namespace Game.Entities;

/// <summary>
/// The name under which the saved game remembers an object of a level. Changing it orphans what was saved, and no two
/// objects of a level may share one.
/// </summary>
public sealed class MapGuid(string guid) : SceneComponent
{
    /// <summary>A fresh one, for what is made while the game runs.</summary>
    public MapGuid() : this(System.Guid.NewGuid().ToString())
    {
    }

    public string Guid { get; private set; } = guid;

    public void SetGuid(string guid) => Guid = guid;
}
