namespace Content.Clips;

/// <summary>
/// How a chest opens and disappears. It needs a part named <see cref="Lid"/> with its hinge at the back.
/// </summary>
public static class ChestClips
{
    public const string Lid = "Lid";

    /// <summary>Flies open.</summary>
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

    /// <summary>Slams shut and disappears.</summary>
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
