namespace Engine.Navigation;

/// <summary>Where one can stand, and how high. Terrain gives it, and so do piers and bridges.</summary>
public interface IGround
{
    /// <summary>The corners (x, z) of a rectangle that holds all of the ground.</summary>
    (Vector2 Min, Vector2 Max) Extent { get; }

    /// <summary>
    /// Above zero on the ground and below zero beside it. The line of zeros is its edge, so the value should change
    /// evenly there: a distance, or a height over the sea.
    /// </summary>
    float FootingAt(float x, float z);

    float HeightAt(float x, float z);
}
