using Content.Models.Raiders;

namespace Content.Buildings;

/// <summary>Appearance of a building of the raiders.</summary>
/// <param name="Turn">Rotation in degrees. 0 faces north.</param>
internal sealed record BuildingAppearance(Mesh Mesh, float Turn, float Size)
{
    /// <summary>Height of a health bar above the floor on which a unit stands, in world units.</summary>
    private const float HeightOverFloor = 1.9f;

    /// <summary>Model that remains when the building has been destroyed.</summary>
    public Mesh? Ruin { get; init; }

    /// <summary>Height at which a unit stands on it, or null if there is none.</summary>
    public float? Floor { get; init; }

    public bool IsManned => Floor is not null;

    public bool IsStone => Ruin == Remains.Stones;

    /// <summary>
    /// Height of the health bar: above the head of a unit on the building, otherwise just above the roof. It is limited on
    /// high buildings, since the bar would seem to belong to something behind them.
    /// </summary>
    public float HealthBarOffsetY =>
        Floor is { } floor ? floor + HeightOverFloor : MathF.Min(4, Mesh.Bounds.Max.Y * Size + 0.3f);
}
