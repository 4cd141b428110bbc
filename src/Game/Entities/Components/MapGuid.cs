namespace Game.Entities;

/// <summary>
/// Id of an object in saved games. It must be unique in the level. If it is changed, players lose the saved state of the
/// object.
/// </summary>
public sealed class MapGuid(string guid) : SceneComponent
{
    /// <summary>Creates a new id, for objects that are created at run time.</summary>
    public MapGuid() : this(System.Guid.NewGuid().ToString())
    {
    }

    public string Guid { get; private set; } = guid;

    public void SetGuid(string guid) => Guid = guid;
}
