namespace Engine.Navigation;

/// <summary>Where units can stand, and at what height: terrain, piers and bridges.</summary>
public interface IGround
{
    /// <summary>Opposite corners (x, z) of a rectangle that contains the whole ground.</summary>
    (Vector2 Min, Vector2 Max) Extent { get; }

    /// <summary>
    /// Positive on the ground and negative beside it. The edge is where it is zero, so it should change
    /// evenly there, as a distance or a height above the sea does.
    /// </summary>
    float FootingAt(float x, float z);

    float HeightAt(float x, float z);
}
