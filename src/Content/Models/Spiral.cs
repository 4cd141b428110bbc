namespace Content.Models;

/// <summary>Spreads pieces evenly around a middle: each is turned by the same angle against the previous one.</summary>
internal static class Spiral
{
    /// <summary>
    /// In radians. After this turn, no piece ends up exactly behind an earlier one, whatever their number.
    /// </summary>
    public const float GoldenAngle = 2.4f;
}
