namespace Content.Clips;

/// <summary>
/// Animations that work for any object. Each clip moves the object that plays it, whose origin has to be at its base.
/// Moments are composed of these clips, and new ones belong here.
/// </summary>
public static class ObjectClips
{
    /// <summary>Falls into place, is squashed, bounces a little and stands still.</summary>
    public static readonly Clip DropIn = new("Drop in", 0.66f)
    {
        [""] =
        {
            Move =
            {
                { 0, 4.2f }, { 0.36f, 0, Ease.InQuad }, { 0.54f, 0.22f, Ease.OutQuad }, { 0.68f, 0, Ease.InQuad },
            },
            Size =
            {
                { 0, 0.86f, 1.16f, 0.86f }, { 0.35f, 0.88f, 1.2f, 0.88f }, { 0.42f, 1.2f, 0.68f, 1.2f, Ease.OutQuad },
                { 0.56f, 0.94f, 1.1f, 0.94f }, { 0.72f, 1.07f, 0.91f, 1.07f }, { 0.86f, 0.98f, 1.03f, 0.98f }, { 1, 1 },
            },
        },
    };

    /// <summary>Pops up, too large at first.</summary>
    public static readonly Clip Pop = new("Pop", 0.4f)
    {
        [""] =
        {
            Move = { { 0, 0 }, { 0.35f, 0.35f, Ease.OutQuad }, { 0.65f, 0, Ease.InQuad } },
            Size =
            {
                { 0, 0.7f }, { 0.3f, 0.85f, 1.4f, 0.85f, Ease.OutQuad }, { 0.62f, 1.22f, 0.78f, 1.22f },
                { 0.82f, 0.94f, 1.08f, 0.94f },
                { 1, 1 },
            },
        },
    };

    /// <summary>Is squashed a little by something that lands on it or leans against it.</summary>
    public static readonly Clip Settle = new("Settle", 0.4f)
    {
        [""] =
        {
            Size =
            {
                { 0, 1 }, { 0.18f, 1.1f, 0.84f, 1.1f, Ease.OutQuad }, { 0.45f, 0.96f, 1.06f, 0.96f },
                { 0.72f, 1.02f, 0.98f, 1.02f }, { 1, 1 },
            },
        },
    };

    /// <summary>Puffs itself up with pride and relaxes.</summary>
    public static readonly Clip Puff = new("Puff up", 0.5f)
    {
        [""] =
        {
            Size =
            {
                { 0, 1 }, { 0.16f, 1.07f, 0.9f, 1.07f }, { 0.42f, 0.95f, 1.14f, 0.95f, Ease.OutQuad },
                { 0.7f, 1.04f, 0.95f, 1.04f }, { 1, 1 },
            },
        },
    };

    /// <summary>Trembles harder and harder and ends up squashed, as a sign that something is about to happen.</summary>
    public static readonly Clip Shake = new("Shake", 0.42f)
    {
        [""] =
        {
            Turn =
            {
                { 0, 0 }, { 0.12f, 0, 0, 2.5f }, { 0.26f, 1, 0, -3.5f }, { 0.4f, -1, 0, 4.5f }, { 0.54f, 2, 0, -5.5f },
                { 0.68f, -2, 0, 6 },
                { 0.82f, 2, 0, -6 }, { 0.92f, 1, 0, 3 }, { 1, 0 },
            },
            Size = { { 0, 1 }, { 0.6f, 1.04f, 0.94f, 1.04f }, { 1, 1.14f, 0.76f, 1.14f } },
        },
    };

    /// <summary>A tree leans back, falls forward along Z, bounces, and comes to rest on its crown.</summary>
    public static readonly Clip Timber = new("Timber", 0.95f)
    {
        [""] =
        {
            Turn =
            {
                { 0, 0 }, { 0.2f, -7, 0, 0, Ease.OutQuad }, { 0.66f, 69, 0, 0, Ease.InQuad },
                { 0.78f, 60, 0, 0, Ease.OutQuad }, { 0.9f, 70, 0, 0, Ease.InQuad },
            },
            Size = { { 0, 1 }, { 0.66f, 1 }, { 0.72f, 1.06f, 1, 0.8f }, { 0.9f, 1 } },
        },
    };

    /// <summary>A gate leans out of its frame, slams down along Z and stays there.</summary>
    public static readonly Clip Slam = new("Slam", 0.7f)
    {
        [""] =
        {
            Turn =
            {
                { 0, 0 }, { 0.14f, 9, 0, 3, Ease.OutQuad }, { 0.62f, 86, 0, 5, Ease.InQuad },
                { 0.78f, 78, 0, 5, Ease.OutQuad }, { 0.94f, 86, 0, 5, Ease.InQuad },
            },
        },
    };

    /// <summary>Grows out of the ground, a little too high at first.</summary>
    public static readonly Clip Rise = new("Rise", 0.7f)
    {
        [""] =
        {
            Size =
            {
                { 0, 1.1f, 0.02f, 1.1f }, { 0.42f, 0.88f, 1.16f, 0.88f, Ease.OutCubic }, { 0.64f, 1.08f, 0.92f, 1.08f },
                { 0.84f, 0.98f, 1.03f, 0.98f }, { 1, 1 },
            },
        },
    };

    /// <summary>Ducks, leaps and lands.</summary>
    public static readonly Clip Hop = new("Hop", 0.42f)
    {
        [""] =
        {
            Move = { { 0.2f, 0 }, { 0.5f, 0.6f, Ease.OutQuad }, { 0.76f, 0, Ease.InQuad } },
            Turn = { { 0.2f, 0 }, { 0.5f, 0, 0, 7 }, { 0.76f, 0 } },
            Size =
            {
                { 0, 1 }, { 0.18f, 1.16f, 0.76f, 1.16f }, { 0.4f, 0.88f, 1.18f, 0.88f }, { 0.74f, 0.94f, 1.1f, 0.94f },
                { 0.82f, 1.18f, 0.76f, 1.18f, Ease.OutQuad }, { 1, 1 },
            },
        },
    };

    /// <summary>A cloth rolls down from its upper edge.</summary>
    public static readonly Clip Unroll = new("Unroll", 0.55f)
    {
        [""] =
        {
            Size =
            {
                { 0, 1, 0.03f, 1 }, { 0.45f, 1, 1.16f, 1, Ease.InQuad }, { 0.65f, 1, 0.93f, 1 }, { 0.83f, 1, 1.04f, 1 },
                { 1, 1 },
            },
            Turn = { { 0, 0 }, { 0.45f, -8 }, { 0.65f, 7 }, { 0.83f, -3 }, { 1, 0 } },
        },
    };

    /// <summary>A pennant shoots out from its pole along X and flutters.</summary>
    public static readonly Clip Unfurl = new("Unfurl", 0.5f)
    {
        [""] =
        {
            Size =
            {
                { 0, 0.03f, 0.7f, 1 }, { 0.35f, 1.25f, 0.92f, 1, Ease.OutQuad }, { 0.55f, 0.9f, 1.06f, 1 },
                { 0.77f, 1.06f, 0.98f, 1 }, { 1, 1 },
            },
            Turn = { { 0, 0, 30, 0 }, { 0.35f, 0, -18, 0 }, { 0.55f, 0, 12, 0 }, { 0.77f, 0, -5, 0 }, { 1, 0 } },
        },
    };

    /// <summary>Event: the object is about to bend, and can still be turned in the right direction.</summary>
    public const string Struck = "Struck";

    /// <summary>Bends along Z under a blow and swings back. For trees, posts and signs.</summary>
    public static readonly Clip Bend = new("Bend", 0.55f)
    {
        Events = { { 0, Struck } },
        [""] =
        {
            Turn =
            {
                { 0, 0 }, { 0.12f, 15, 0, 0, Ease.OutQuad }, { 0.34f, -9 }, { 0.56f, 5 }, { 0.78f, -2 }, { 1, 0 },
            },
            Size =
            {
                { 0, 1 }, { 0.1f, 1.12f, 0.86f, 1.12f, Ease.OutQuad }, { 0.32f, 0.95f, 1.07f, 0.95f },
                { 0.6f, 1.02f, 0.98f, 1.02f }, { 1, 1 },
            },
        },
    };

    /// <summary>Swells once more and shrinks. The caller has to remove the object afterwards.</summary>
    public static readonly Clip Vanish = new("Vanish", 0.16f)
    {
        [""] = { Size = { { 0, 1 }, { 0.5f, 1.12f }, { 1, 0.7f, Ease.InQuad } } },
    };
}
