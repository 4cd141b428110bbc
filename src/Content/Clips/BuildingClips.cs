namespace Content.Clips;

/// <summary>
/// How buildings react. The clips move the object that plays them, so it should contain nothing but the model.
/// </summary>
public static class BuildingClips
{
    /// <summary>Event: a new building stands here. The listener takes over the animation.</summary>
    public const string Built = "Built";

    /// <summary>Falls from the sky, is squashed and springs back.</summary>
    public static readonly Clip Build = new("Build", 0.75f)
    {
        Events = { { 0, Built } },
        [""] =
        {
            Move = { { 0, 5.5f }, { 0.4f, 0, Ease.InQuad }, { 0.56f, 0.35f }, { 0.7f, 0, Ease.InQuad } },
            Size =
            {
                { 0, 0.82f, 1.2f, 0.82f }, { 0.4f, 0.92f, 1.12f, 0.92f }, { 0.47f, 1.18f, 0.72f, 1.18f },
                { 0.58f, 0.95f, 1.1f, 0.95f }, { 0.74f, 1.07f, 0.9f, 1.07f }, { 0.87f, 0.98f, 1.03f, 0.98f }, { 1, 1 },
            },
        },
    };

    /// <summary>Event: the building has reached the next level.</summary>
    public const string LevelReached = "Raised";

    public static readonly Clip Upgrade = new("Upgrade", 0.7f)
    {
        Events = { { 0, LevelReached } },
        [""] =
        {
            Move = { { 0, 0 }, { 0.16f, 0 }, { 0.36f, 0.7f }, { 0.56f, 0, Ease.InQuad } },
            Turn = { { 0.16f, 0 }, { 0.36f, 0, 8, 0 }, { 0.56f, 0 } },
            Size =
            {
                { 0, 1 }, { 0.14f, 1.15f, 0.76f, 1.15f }, { 0.34f, 0.92f, 1.16f, 0.92f }, { 0.62f, 1.13f, 0.8f, 1.13f },
                { 0.78f, 0.97f, 1.06f, 0.97f }, { 1, 1 },
            },
        },
    };

    /// <summary>Shakes a damaged building. It isn't squashed, since wood and stone keep their shape.</summary>
    public static readonly Clip Damage = new("Damage", 0.34f)
    {
        [""] = { Turn = { { 0, 0 }, { 0.2f, 2, 0, 2.5f }, { 0.45f, -1.5f, 0, -2 }, { 0.7f, 1, 0, 1 }, { 1, 0 } } },
    };

    public static readonly Clip Destroyed = new("Destroyed", 1.1f)
    {
        [""] =
        {
            Move = { { 0, 0 }, { 0.2f, 0 }, { 1, -5.5f, Ease.InQuad } },
            Turn = { { 0, 0 }, { 0.1f, 2, 0, 3 }, { 0.2f, -2, 0, -4 }, { 0.3f, 3, 0, 4 }, { 1, -12, 4, 18 } },
        },
    };

    public static readonly Clip Cheer = new("Victory", 0.5f)
    {
        [""] = { Size = { { 0, 1 }, { 0.25f, 1.05f, 0.94f, 1.05f }, { 0.6f, 0.97f, 1.05f, 0.97f }, { 1, 1 } } },
    };

    /// <summary>Plays while something aims at the building, or while the player can select it.</summary>
    public static readonly Clip Chosen = new("Chosen", 0.9f, loops: true)
    {
        [""] =
        {
            Size = { { 0, 1 }, { 0.5f, 1.03f, 1.05f, 1.03f }, { 1, 1 } },
            Tint = { { 0, Color.White }, { 0.5f, Color.Hex("#FFE9A0") }, { 1, Color.White } },
        },
    };

    public static readonly Clip Stand = new("Stand", 1, loops: true);

    /// <summary>The preview on a building plot jumps up and disappears.</summary>
    public static readonly Clip Unlock = new("LockUnlock", 0.6f)
    {
        [""] =
        {
            Move = { { 0, 0 }, { 0.2f, 0 }, { 0.55f, 1.2f, Ease.OutQuad }, { 1, 0.9f } },
            Turn = { { 0.2f, 0 }, { 1, 0, 200, 0 } },
            Size = { { 0, 1 }, { 0.18f, 1.2f, 0.7f, 1.2f }, { 0.55f, 1.15f }, { 1, 0.01f, Ease.InQuad } },
        },
    };

    /// <summary>Responds to the triggers that the game sends to buildings.</summary>
    public static StateAnimator Animator() =>
    [
        new AnimatorLayer("Building")
        {
            new("idle", Stand) { Triggers = ["unitHighlightOff"] },
            new("unitHighlightOn", Chosen) { HoldsLastPose = true },
            new("victory", Cheer) { Blend = 0 },
            new("damage", Damage) { Blend = 0 },
            new("upgrade", Upgrade) { Blend = 0 },
            new("build", Build) { Blend = 0 },
            new("proud", ObjectClips.Puff) { Blend = 0 },
            new("destroyed", Destroyed) { Blend = 0, HoldsLastPose = true },
        },
    ];
}
