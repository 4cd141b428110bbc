namespace Content.Moments;

/// <summary>A picture of somebody before something high, for a camera that looks north.</summary>
/// <param name="Pitch">Degrees.</param>
/// <param name="FieldOfView">Degrees.</param>
/// <param name="FeetAt">Where his feet are seen, from -1 at the lower edge of the picture to 1 at the upper one.</param>
/// <param name="TipAt">The same for the upper end of what is behind him.</param>
internal sealed record Portrait(float Pitch, float FieldOfView, float FeetAt, float TipAt)
{
    /// <summary>So far back that feet and tip come to their places.</summary>
    public Vector3 StandFor(Vector3 feet, Vector3 tip)
    {
        var (down, up) = (Slope(FeetAt), Slope(TipAt));
        var distance = (tip.Y - feet.Y + up * (tip.Z - feet.Z)) / (down - up);
        return feet + new Vector3(0, down * distance, -distance);
    }

    /// <summary>Whether the lower edge of the picture goes through something that stands on the ground.</summary>
    public bool Cuts(Vector3 eye, Vector3 place, float radius, float height)
    {
        var edge = Slope(-1);
        var above = place.Z - eye.Z - (eye.Y - place.Y) / edge;
        return above < radius && above > -radius - height / edge;
    }

    /// <summary>How far a ray through this height of the picture falls on each unit.</summary>
    private float Slope(float height) => MathF.Tan(Pitch * MathF.PI / 180
        - MathF.Atan(height * MathF.Tan(FieldOfView * MathF.PI / 360)));
}
