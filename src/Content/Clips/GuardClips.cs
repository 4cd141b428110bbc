using Content.Units;

namespace Content.Clips;

/// <summary>
/// How people stand between two blows, so that they always look like fighters. Arms and legs have separate clips, since
/// the legs may be walking.
/// </summary>
public static class GuardClips
{
    /// <summary>Stands with feet apart and bent knees, always in motion.</summary>
    public static readonly Clip Stance = new("Stance", 0.9f, loops: true)
    {
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.5f, 0, 0.03f, 0.05f }, { 1, 0 } } },
        [Figure.Body] =
        {
            Turn = { { 0, 9, 16, 0 }, { 0.5f, 12, 10, 0 }, { 1, 9, 16, 0 } },
            Size = { { 0, 1.02f, 0.97f, 1.02f }, { 0.5f, 0.99f, 1.02f, 0.99f }, { 1, 1.02f, 0.97f, 1.02f } },
        },
        [Figure.Head] = { Turn = { { 0, -6, -14, 0 }, { 0.5f, -9, -8, 0 }, { 1, -6, -14, 0 } } },
        [Figure.LegLeft] = { Turn = { { 0, -30, 0, -6 }, { 0.5f, -25, 0, -6 }, { 1, -30, 0, -6 } } },
        [Figure.LegRight] = { Turn = { { 0, 28, 0, 8 }, { 0.5f, 24, 0, 8 }, { 1, 28, 0, 8 } } },
    };

    /// <summary>Holds the weapon raised for the next blow, and the shield in front of the chest.</summary>
    public static readonly Clip RaisedWeapon = new("Raised weapon", 0.9f, loops: true)
    {
        [Figure.Hand] = { Turn = { { 0, 20, 0, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, -142, 0, 34 }, { 0.5f, -132, 0, 38 }, { 1, -142, 0, 34 } } },
        [Figure.ArmLeft] = { Turn = { { 0, -66, 20, -8 }, { 0.5f, -74, 20, -8 }, { 1, -66, 20, -8 } } },
    };

    /// <summary>Holds the bow ready to shoot, with an arrow on the string.</summary>
    public static readonly Clip AimedBow = new("Aimed bow", 0.9f, loops: true)
    {
        [Figure.ArmLeft] = { Turn = { { 0, -80, -14, 0 }, { 0.5f, -74, -14, 0 }, { 1, -80, -14, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, -80, -34, 0 }, { 0.5f, -74, -34, 0 }, { 1, -80, -34, 0 } } },
    };
}
