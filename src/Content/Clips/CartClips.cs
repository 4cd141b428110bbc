/*
 * Holds the cart's own movements and the animator that plays them, together with the standing clip
 * of buildings and the respawn clip of harvested objects.
 */
namespace Content.Clips;

/// <summary>How the cart with a load of goods waits, bursts and comes back.</summary>
public static class CartClips
{
    /// <summary>Sways under its load.</summary>
    private static readonly Clip Creak = new("Creak", 0.9f, loops: true)
    {
        [""] =
        {
            Turn = { { 0, 0 }, { 0.25f, 0, 0, 2.5f }, { 0.5f, 0 }, { 0.75f, 0, 0, -2.5f }, { 1, 0 } },
            Size = { { 0, 1 }, { 0.25f, 1.03f, 0.96f, 1.03f }, { 0.5f, 1 }, { 0.75f, 1.03f, 0.96f, 1.03f }, { 1, 1 } },
        },
    };

    /// <summary>
    /// Ends at a hundredth of full size. The animator holds that pose, so the cart stays out of
    /// sight until another state begins. The respawn clip starts at the same size, so it can follow
    /// without blending.
    /// </summary>
    private static readonly Clip Burst = new("Object Rewarded Resources Destroy", 0.7f)
    {
        [""] =
        {
            Turn = { { 0, 0 }, { 0.2f, 0, 0, 8 }, { 0.4f, 0, 0, -8 }, { 0.6f, 0, 0, 6 }, { 0.75f, 0 } },
            Size =
            {
                { 0, 1 }, { 0.6f, 0.9f, 1.15f, 0.9f }, { 0.85f, 1.35f, 0.7f, 1.35f, Ease.OutQuad }, { 1, 0.01f, Ease.InQuad },
            },
        },
    };

    public static StateAnimator Animator() =>
    [
        new AnimatorLayer("Cart")
        {
            new("idle", BuildingClips.Stand) { Triggers = ["objectIdle"] },
            new("objectTrigger", Creak),
            new("objectDestroy", Burst) { Blend = 0, HoldsLastPose = true },
            new("objectRespawn", HarvestClips.Respawn) { Blend = 0 },
        },
    ];
}
