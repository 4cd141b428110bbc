using Content.Effects;
using static Game.Units.AnimationHelper;

namespace Content.Clips;

/// <summary>Animations of ballistas and boats. Each clip moves the object that plays it.</summary>
public static class MachineClips
{
    /// <summary>Name of the part that lies on the bow until it is shot.</summary>
    public const string Bolt = "Bolt";

    /// <summary>Name of the part at which the effect of the shot appears.</summary>
    public const string Mouth = "Mouth";

    /// <summary>The ballista is drawn, holds, shoots and recoils.</summary>
    public static readonly Clip BallistaShot = new("Ballista Attack", 1.15f)
    {
        [""] =
        {
            Move =
            {
                { 0, 0 }, { 0.4f, 0, 0, -0.3f, Ease.OutCubic }, { 0.5f, 0, 0, -0.34f },
                { 0.54f, 0, 0.05f, 0.25f, Ease.OutQuad }, { 0.64f, 0, 0.1f, -0.6f }, { 0.8f, 0, 0, 0.1f }, { 0.92f, 0 },
            },
            Turn =
            {
                { 0, 0 }, { 0.4f, -5 }, { 0.5f, -6 }, { 0.54f, 4, 0, 0, Ease.OutQuad }, { 0.64f, -13 }, { 0.78f, 4 },
                { 0.9f, -1 }, { 1, 0 },
            },
            Size =
            {
                { 0, 1 }, { 0.4f, 0.84f, 1.04f, 1.18f, Ease.OutCubic }, { 0.44f, 0.86f, 1.04f, 1.16f },
                { 0.48f, 0.82f, 1.05f, 1.2f },
                { 0.53f, 1.22f, 0.92f, 0.8f, Ease.OutQuad }, { 0.64f, 0.92f, 1.04f, 1.08f },
                { 0.78f, 1.05f, 0.98f, 0.97f }, { 0.9f, 0.99f, 1, 1.01f }, { 1, 1 },
            },
        },
        [Bolt] =
        {
            Move = { { 0, 0 }, { 0.4f, 0, 0, -0.55f, Ease.OutCubic }, { 0.5f, 0, 0, -0.6f }, { 0.52f, 0 } },
            Size =
            {
                { 0.505f, 1 }, { 0.51f, 0.01f, Ease.Linear }, { 0.84f, 0.01f },
                { 0.93f, 1.2f, 1.2f, 1.1f, Ease.OutQuad }, { 1, 1 },
            },
        },
        Events =
        {
            { 0.51f, AttackEvent },
            // The effect stays attached to the mouth, and has its rotation.
            { 0.51f, OnVfxAnimation, $"{Mouth}, false, true", BattleEffects.BallistaShot },
        },
    };

    /// <summary>A boat dips when a person jumps aboard.</summary>
    public static readonly Clip Dip = new("Dip", 0.6f)
    {
        [""] =
        {
            Move = { { 0, 0 }, { 0.2f, -0.16f, Ease.OutQuad }, { 0.5f, 0.06f }, { 0.75f, -0.02f }, { 1, 0 } },
            Turn = { { 0, 0 }, { 0.2f, 0, 0, 7, Ease.OutQuad }, { 0.48f, 0, 0, -5 }, { 0.75f, 0, 0, 2 }, { 1, 0 } },
        },
    };

    /// <summary>A boat draws back, lifts its bow and leaves.</summary>
    public static readonly Clip CastOff = new("Cast off", 1.3f)
    {
        [""] = { Turn = { { 0, 0 }, { 0.2f, 6 }, { 0.5f, -10, 0, 3 }, { 0.8f, -4, 0, -3 }, { 1, -3 } } },
    };
}
