namespace Content.Theme;

/// <summary>Opens a chest over the treasure in it.</summary>
internal sealed class ChestLid(SceneObject lid, IReadOnlyList<SceneObject> treasure) : SceneComponent
{
    /// <summary>Degrees.</summary>
    public const float Open = 62;

    private const float TreasureSize = 0.62f;

    /// <summary>Degrees by which it is open. A closed lid has no room for a heap.</summary>
    public void TurnTo(float angle)
    {
        lid.Transform.LocalEulerAngles = new Vector3(-angle, 0, 0);
        foreach (var thing in treasure)
            thing.Transform.LocalScale = new Vector3(TreasureSize * angle / Open);
    }
}
