namespace Content.Theme;

/// <summary>Opens and closes the lid of a chest. The treasure in it grows with the opening.</summary>
internal sealed class ChestLid(SceneObject lid, IReadOnlyList<SceneObject> treasure) : SceneComponent
{
    /// <summary>Angle of an open lid, in degrees.</summary>
    public const float OpenAngle = 62;

    private const float TreasureSize = 0.62f;

    /// <summary>
    /// Opens the lid by this angle, in degrees. The treasure is scaled with it, since it wouldn't fit into a closed
    /// chest.
    /// </summary>
    public void TurnTo(float angle)
    {
        lid.Transform.LocalEulerAngles = new Vector3(-angle, 0, 0);
        foreach (var item in treasure)
            item.Transform.LocalScale = new Vector3(TreasureSize * angle / OpenAngle);
    }
}
