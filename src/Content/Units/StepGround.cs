namespace Content.Units;

/// <summary>Checks the ground on which people step aside.</summary>
internal sealed class StepGround(WalkableGround ground)
{
    /// <summary>
    /// Distance between the points at which the ground is checked, in world units. It is also how far each of them may be
    /// from the navigation mesh.
    /// </summary>
    private const float Tolerance = 0.36f;

    /// <summary>
    /// How far the final position may be from the navigation mesh, in world units. With a higher value, people would stand in
    /// fires or beams.
    /// </summary>
    private const float FinalTolerance = 0.2f;

    /// <summary>
    /// Radius of the hole in the navigation mesh around people who always stand in one place, in world units. The ground can
    /// only be checked outside of it.
    /// </summary>
    private const float HoleRadius = 0.76f;

    /// <param name="feet">Position from which the person steps aside.</param>
    public bool CanStep(Vector3 feet, Vector3 offset)
    {
        var length = offset.Length();
        var tolerance = FinalTolerance;
        for (var distance = MathF.Max(length, HoleRadius); distance > Tolerance; distance -= Tolerance)
        {
            if (!ground.TryFindNearest(feet + offset * (distance / length), tolerance, WalkableGround.AllAreas, out _))
                return false;

            tolerance = Tolerance;
        }

        return true;
    }

    /// <summary>Returns the offset with the difference in height between both positions.</summary>
    public Vector3 FollowGround(Vector3 feet, Vector3 offset) => offset with
    {
        Y = ground.HeightAt(feet + offset) - ground.HeightAt(feet),
    };
}
