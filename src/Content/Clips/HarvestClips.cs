namespace Content.Clips;

/// <summary>How trees and rocks react to tools. The clips move the object that plays them.</summary>
public static class HarvestClips
{
    public static readonly Clip Hit = new("Object Hit", 0.45f)
    {
        [""] =
        {
            Turn = { { 0, 0 }, { 0.16f, 0, 0, 9, Ease.OutQuad }, { 0.4f, 0, 0, -6 }, { 0.65f, 0, 0, 3 }, { 1, 0 } },
            Size = { { 0, 1 }, { 0.14f, 1.14f, 0.82f, 1.14f, Ease.OutQuad }, { 0.36f, 0.94f, 1.08f, 0.94f },
                { 0.62f, 1.03f, 0.97f, 1.03f }, { 1, 1 } },
        },
    };

    /// <summary>Reaction of stone, which moves less and vibrates longer.</summary>
    public static readonly Clip Jolt = new("Stone Hit", 0.4f)
    {
        [""] =
        {
            Turn =
            {
                { 0, 0 }, { 0.1f, 0, 0, 4, Ease.OutQuad }, { 0.25f, 0, 0, -3 }, { 0.4f, 0, 0, 2 }, { 0.6f, 0, 0, -1 },
                { 1, 0 },
            },
            Size = { { 0, 1 }, { 0.12f, 1.06f, 0.92f, 1.06f, Ease.OutQuad }, { 0.35f, 0.99f, 1.02f, 0.99f }, { 0.6f, 1 } },
        },
    };

    /// <summary>Grows out of the ground.</summary>
    public static readonly Clip Respawn = new("Object Respawn", 0.6f)
    {
        [""] =
        {
            Turn = { { 0, 0, -60, 0 }, { 0.6f, 0 } },
            Size = { { 0, 0.01f }, { 0.45f, 0.86f, 1.22f, 0.86f, Ease.OutQuad }, { 0.65f, 1.1f, 0.9f, 1.1f },
                { 0.82f, 0.98f, 1.04f, 0.98f }, { 1, 1 } },
        },
    };

    public static readonly Clip Hide = new("Hide", 0.25f)
    {
        [""] = { Size = { { 0, 1 }, { 0.25f, 1.1f, 0.9f, 1.1f }, { 1, 0.01f, Ease.InQuad } } },
    };

    /// <summary>Swells for a moment to attract attention.</summary>
    public static readonly Clip Focus = new("Focus", 0.8f)
    {
        [""] = { Size = { { 0, 1 }, { 0.3f, 1.07f }, { 0.6f, 0.98f }, { 1, 1 } } },
    };

    /// <summary>Responds to the triggers that the game sends to objects that can be harvested.</summary>
    /// <param name="hit">Played for each blow.</param>
    public static StateAnimator Animator(Clip hit) =>
    [
        new AnimatorLayer("Harvest")
        {
            new("idle", BuildingClips.Stand) { Triggers = ["objectHitStop"] },
            new("focus", Focus),
            new("objectHit", hit) { Blend = 0 },
            new("objectRespawn", Respawn) { Blend = 0 },
            new("hide", Hide) { Blend = 0, HoldsLastPose = true },
        },
    ];
}
