namespace Content.Moments;

/// <summary>Camera settings for a person in front of something tall. The camera faces north.</summary>
/// <param name="Pitch">Angle below the horizon, in degrees.</param>
/// <param name="FieldOfView">Vertical field of view, in degrees.</param>
/// <param name="FeetAt">
/// Vertical position of the feet on the screen, from -1 at the lower edge to 1 at the upper one.
/// </param>
/// <param name="TipAt">The same for the top of what is behind the person.</param>
internal sealed record CelebrationCamera(float Pitch, float FieldOfView, float FeetAt, float TipAt)
{
    /// <summary>Returns the camera position from which feet and top appear at these heights.</summary>
    public Vector3 GetPosition(Vector3 feet, Vector3 tip)
    {
        var feetSlope = Slope(FeetAt);
        var tipSlope = Slope(TipAt);
        var distance = (tip.Y - feet.Y + tipSlope * (tip.Z - feet.Z)) / (feetSlope - tipSlope);
        return feet + new Vector3(0, feetSlope * distance, -distance);
    }

    /// <summary>Whether the lower edge of the screen cuts off an object on the ground.</summary>
    public bool CutsOff(Vector3 cameraPosition, Vector3 position, float radius, float height)
    {
        var edgeSlope = Slope(-1);

        // How far the object is behind the line on the ground at which the view begins.
        var distance = position.Z - cameraPosition.Z - (cameraPosition.Y - position.Y) / edgeSlope;
        return distance < radius && distance > -radius - height / edgeSlope;
    }

    /// <summary>How far a ray through this height of the screen descends for each world unit.</summary>
    private float Slope(float height) => MathF.Tan(Pitch * MathF.PI / 180
        - MathF.Atan(height * MathF.Tan(FieldOfView * MathF.PI / 360)));
}
