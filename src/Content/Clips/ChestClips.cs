using Engine.Animation;
using Engine.Tweens;

namespace Content.Clips;

/// <summary>
/// How a chest behaves that can't wait to be opened. It has a part named <see cref="Lid"/>, hinged at the back.
/// </summary>
public static class ChestClips
{
    public const string Lid = "Lid";

    /// <summary>Hops, swells and trembles, and flies open.</summary>
    public static readonly Clip Open = new("Chest opens", 1.5f)
    {
        [""] =
        {
            Move =
            {
                { 0.06f, 0 }, { 0.15f, 0.6f, Ease.OutQuad }, { 0.24f, 0, Ease.InQuad }, { 0.66f, 0 },
                { 0.74f, 0.4f, Ease.OutQuad }, { 0.82f, 0, Ease.InQuad },
            },
            Turn =
            {
                { 0.06f, 0 }, { 0.15f, 0, 0, 9 }, { 0.24f, 0 }, { 0.32f, 0 }, { 0.35f, 0, 0, 7 }, { 0.39f, 0, 0, -8 },
                { 0.43f, 0, 0, 9 },
                { 0.47f, 0, 0, -10 }, { 0.51f, 0, 0, 10 }, { 0.55f, 0, 0, -11 }, { 0.59f, 0, 0, 6 }, { 0.62f, 0 },
            },
            Size =
            {
                { 0, 1 }, { 0.06f, 1.18f, 0.7f, 1.18f }, { 0.13f, 0.86f, 1.24f, 0.86f }, { 0.24f, 0.95f, 1.08f, 0.95f },
                { 0.27f, 1.22f, 0.7f, 1.22f, Ease.OutQuad }, { 0.33f, 1, 1.04f, 1 }, { 0.54f, 1.16f, 1.14f, 1.16f },
                { 0.64f, 1.36f, 0.58f, 1.36f },
                { 0.7f, 0.78f, 1.46f, 0.78f, Ease.OutQuad }, { 0.83f, 1.2f, 0.76f, 1.2f },
                { 0.91f, 0.96f, 1.05f, 0.96f }, { 1, 1 },
            },
        },
        [Lid] =
        {
            Turn =
            {
                { 0.13f, 0 }, { 0.2f, -24, 0, 0, Ease.OutQuad }, { 0.25f, 0, 0, 0, Ease.InQuad }, { 0.32f, 0 },
                { 0.37f, -18 }, { 0.41f, -5 },
                { 0.45f, -26 }, { 0.49f, -9 }, { 0.54f, -34 }, { 0.58f, -16 }, { 0.64f, -2 },
                { 0.72f, -132, 0, 0, Ease.OutQuad }, { 0.8f, -98 }, { 0.88f, -114 }, { 0.95f, -108 },
            },
        },
    };

    /// <summary>Seconds until it comes down from its hop.</summary>
    public static readonly float Lands = Open.Seconds * 0.24f;

    /// <summary>Seconds until light comes through the crack.</summary>
    public static readonly float Strains = Open.Seconds * 0.36f;

    public static readonly float Bursts = Open.Seconds * 0.655f;

    /// <summary>Flies open without much ado.</summary>
    public static readonly Clip Burst = new("Chest bursts", 0.6f)
    {
        [""] =
        {
            Size =
            {
                { 0, 1.36f, 0.58f, 1.36f }, { 0.17f, 0.78f, 1.46f, 0.78f, Ease.OutQuad }, { 0.53f, 1.2f, 0.76f, 1.2f },
                { 0.75f, 0.96f, 1.05f, 0.96f }, { 1, 1 },
            },
        },
        [Lid] = { Turn = { { 0, -2 }, { 0.22f, -132, 0, 0, Ease.OutQuad }, { 0.44f, -98 }, { 0.67f, -114 }, { 0.86f, -108 } } },
    };

    /// <summary>Shuts with a clap and is gone.</summary>
    public static readonly Clip Leave = new("Chest leaves", 0.45f)
    {
        [Lid] = { Turn = { { 0, -108 }, { 0.3f, 0, 0, 0, Ease.InQuad } } },
        [""] =
        {
            Size =
            {
                { 0.3f, 1 }, { 0.4f, 1.2f, 0.72f, 1.2f, Ease.OutQuad }, { 0.6f, 1.06f }, { 1, 0.01f, Ease.InQuad },
            },
        },
    };
}
