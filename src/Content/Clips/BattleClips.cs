using Content.Sounds;
using Content.Units;
using static Content.Clips.RestPose;
using static Game.Units.AnimationHelper;

namespace Content.Clips;

/// <summary>How people fight and fall. Rotations follow the conventions in <see cref="PeopleClips"/>.</summary>
public static class BattleClips
{
    /// <summary>Draws a weapon. The game finds this clip and <see cref="PutAway"/> by name.</summary>
    public static readonly Clip Draw = new("weaponShow", 0.18f)
    {
        [""] =
        {
            Turn = { { 0, -70 }, { 0.75f, 8, 0, 0, Ease.OutQuad }, { 1, 0 } },
            Size = { { 0, 0.15f }, { 0.7f, 1.15f, Ease.OutQuad }, { 1, 1 } },
        },
    };

    public static readonly Clip PutAway = new("weaponHide", 0.14f)
    {
        [""] = { Turn = { { 0, 0 }, { 1, -70 } }, Size = { { 0, 1 }, { 1, 0.1f, Ease.InQuad } } },
    };

    /// <summary>
    /// A blow with a sword, spear or club. It starts and ends with the weapon raised, like
    /// <see cref="GuardClips.RaisedWeapon"/>.
    /// </summary>
    public static readonly Clip Strike = new("Stavlet Attack Fast", 0.62f)
    {
        [Figure.Hand] = { Turn = { { 0, 20 }, { 0.3f, 0 }, { 0.62f, 0 }, { 1, 20 } } },
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.3f, 0, 0.04f, -0.08f }, { 0.45f, 0, 0, 0.18f, Ease.InQuad },
            { 0.65f, 0, 0, 0.14f }, { 1, 0 } } },
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.3f, -10, 38, 0 }, { 0.45f, 18, -34, 0, Ease.InQuad }, { 0.62f, 14, -30, 0 },
                { 1, 0 } },
            Size = { { 0, 1 }, { 0.3f, 0.95f, 1.08f, 0.95f }, { 0.46f, 1.08f, 0.9f, 1.12f }, { 0.7f, 1 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.3f, 4, -32, 0 }, { 0.45f, -10, 26, 0 }, { 1, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, -142, 0, 34 }, { 0.3f, -165, 10, 30 },
            { 0.45f, -48, -30, 0, Ease.InQuad }, { 0.62f, -40, -34, 0 }, { 0.9f, -142, 0, 34 } } },
        [Figure.ArmLeft] = { Turn = { { 0, -66, 20, -8 }, { 0.3f, -58, 20, 0 }, { 0.45f, 30, 0, -30 },
            { 0.9f, -66, 20, -8 } } },
        Events = { { 0.33f, PlaySound, "", SoundFx.Get("SwordSwing") }, { 0.45f, AttackEvent } },
    };

    /// <summary>Event: the weapon begins to rise for a blow against the ground.</summary>
    public const string WeaponRaised = "Raised";

    /// <summary>Fraction of <see cref="Smash"/> after which the weapon begins to rise.</summary>
    private const float SmashRaiseTime = 0.04f;

    /// <summary>Fraction of <see cref="Smash"/> after which the weapon hits the ground.</summary>
    private const float SmashImpactTime = 0.52f;

    /// <summary>
    /// Raises the weapon above the head, holds it there and smashes it onto the ground. This is slow enough to see it
    /// coming.
    /// </summary>
    public static readonly Clip Smash = MakeSmash("Stavlet Attack Fast Smash", 1.25f);

    /// <summary>A slower version, for enemies whose blow should be avoided.</summary>
    public static readonly Clip Crush = MakeSmash("Stavlet Attack Fast Crush", 2.1f);

    /// <summary>Seconds from the rising of the weapon to the blow, in which the player can get away.</summary>
    public static float CrushWarning => Crush.Seconds * (SmashImpactTime - SmashRaiseTime);

    private static Clip MakeSmash(string name, float seconds) => new(name, seconds)
    {
        [Figure.Hand] = { Turn = { { 0, 0 } } },
        [Figure.Rig] =
        {
            Move =
            {
                { 0, 0 }, { 0.3f, 0, 0.05f, -0.14f }, { 0.42f, 0, 0.2f, -0.1f }, { 0.52f, 0, 0, 0.3f, Ease.InQuad },
                { 0.78f, 0, 0, 0.26f }, { 1, 0 },
            },
            Size =
            {
                { 0, 1 }, { 0.3f, 0.93f, 1.1f, 0.93f }, { 0.44f, 0.92f, 1.13f, 0.92f },
                { 0.53f, 1.16f, 0.8f, 1.16f, Ease.OutQuad }, { 0.68f, 0.98f, 1.03f, 0.98f }, { 0.8f, 1 },
            },
        },
        [Figure.Body] =
        {
            Turn =
            {
                { 0, 0 }, { 0.3f, -24 }, { 0.44f, -30 }, { 0.52f, 46, 0, 0, Ease.InQuad }, { 0.76f, 40 }, { 1, 0 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.3f, 6 }, { 0.52f, -30 }, { 0.76f, -26 }, { 1, 0 } } },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, ToolArm }, { 0.3f, -185, -10, 0 }, { 0.44f, -200, -10, 0 }, { 0.52f, -58, -16, 0, Ease.InQuad },
                { 0.76f, -60, -16, 0 }, { 1, ToolArm },
            },
        },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.3f, -180, 14, 0 }, { 0.44f, -196, 14, 0 }, { 0.52f, -56, 24, 0, Ease.InQuad },
                { 0.76f, -58, 24, 0 }, { 1, FreeArm },
            },
        },
        Events = { { SmashRaiseTime, WeaponRaised }, { SmashImpactTime, AttackEvent } },
    };

    /// <summary>Shoots a bow, which is in the left hand.</summary>
    public static readonly Clip Shoot = new("Stavlet Attack Fast Shot", 0.9f)
    {
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.25f, 0, 42, 0 }, { 0.62f, -4, 46, 0 }, { 0.68f, 3, 40, 0 }, { 1, 0 } },
            Size = { { 0, 1 }, { 0.6f, 0.97f, 1.05f, 0.97f }, { 0.68f, 1.05f, 0.95f, 1.05f }, { 0.85f, 1 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.25f, 0, -40, 0 }, { 0.62f, 2, -44, -5 }, { 1, 0 } } },
        [Figure.ArmLeft] = { Turn = { { 0, FreeArm }, { 0.25f, -88, -40, 0 }, { 0.68f, -88, -42, 0 },
            { 0.8f, -80, -40, 0 }, { 1, FreeArm } } },
        [Figure.ArmRight] = { Turn = { { 0, ToolArm }, { 0.25f, -86, -62, 0 }, { 0.62f, -84, 22, 20 },
            { 0.67f, -84, 46, 34, Ease.OutQuad }, { 1, ToolArm } } },
        Events = { { 0.65f, PlaySound, "", SoundFx.Get("BowShot") }, { 0.65f, AttackEvent } },
    };

    /// <summary>Shakes a weapon at an enemy who is out of reach.</summary>
    public static readonly Clip Jeer = new("Jeer", 1.2f)
    {
        [Figure.Hand] = { Turn = { { 0, -36 }, { 0.18f, 78 }, { 0.84f, 78 }, { 1, -36 } } },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, ToolArm }, { 0.18f, 0, 0, 160 }, { 0.34f, 0, 0, 118 }, { 0.5f, 0, 0, 160 },
                { 0.67f, 0, 0, 118 }, { 0.84f, 0, 0, 160 }, { 1, ToolArm },
            },
        },
        [Figure.Body] =
        {
            Size =
            {
                { 0, 1 }, { 0.18f, 0.95f, 1.08f, 0.95f }, { 0.34f, 1.06f, 0.93f, 1.06f }, { 0.5f, 0.95f, 1.08f, 0.95f },
                { 0.67f, 1.06f, 0.93f, 1.06f }, { 0.84f, 0.95f, 1.08f, 0.95f }, { 1, 1 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.18f, -14 }, { 0.84f, -14 }, { 1, 0 } } },
    };

    /// <summary>
    /// Recoils from a blow. The clip doesn't move <see cref="Figure.Rig"/>, since the same blow may also throw the unit
    /// back.
    /// </summary>
    public static readonly Clip Hit = new("Hit", 0.32f)
    {
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.25f, -24, 10, 0, Ease.OutQuad }, { 1, 0 } },
            Size = { { 0, 1 }, { 0.25f, 1.18f, 0.8f, 1.18f, Ease.OutQuad }, { 0.6f, 0.95f, 1.07f, 0.95f }, { 1, 1 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.3f, -16, -12, 8 }, { 1, 0 } } },
    };

    /// <summary>
    /// Thrown off the feet by a blow. The unit slides on its back, lies there, and shrinks until it is gone.
    /// </summary>
    public static readonly Clip Flung = new("Death", 2.2f)
    {
        [Figure.Rig] =
        {
            Move =
            {
                { 0, 0 }, { 0.045f, 0, 0.06f, -0.45f, Ease.OutQuad }, { 0.14f, 0, 0.27f, -1.2f },
                { 0.18f, 0, 0.36f, -1.5f, Ease.OutQuad }, { 0.23f, 0, 0.27f, -1.75f }, { 0.3f, 0, 0.27f, -1.9f, Ease.OutQuad },
            },
            Turn =
            {
                { 0, 0 }, { 0.045f, -32, 0, 0, Ease.OutQuad }, { 0.14f, -92, 0, 0, Ease.InQuad }, { 0.18f, -84 }, { 0.23f, -88 },
            },
            Size =
            {
                { 0, 1 }, { 0.135f, 1 }, { 0.155f, 1.08f, 1, 0.84f, Ease.OutQuad }, { 0.22f, 1 }, { 0.9f, 1 },
                { 0.98f, 0.01f, Ease.InQuad },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.045f, 28 }, { 0.2f, -16 } } },
        [Figure.ArmLeft] = { Turn = { { 0, 0 }, { 0.045f, -70, 0, -100 }, { 0.14f, -100, 0, -70 }, { 0.2f, -30, 0, -125 } } },
        [Figure.ArmRight] = { Turn = { { 0, 0 }, { 0.045f, -110, 0, 70 }, { 0.14f, -80, 0, 100 }, { 0.2f, -30, 0, 115 } } },
        [Figure.LegLeft] = { Turn = { { 0, 0 }, { 0.045f, -62 }, { 0.14f, -70 }, { 0.22f, 4, 0, -14 } } },
        [Figure.LegRight] = { Turn = { { 0, 0 }, { 0.045f, 14 }, { 0.14f, -38 }, { 0.22f, 2, 0, 12 } } },
    };
}
