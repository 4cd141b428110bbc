using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>
/// How parts of screens appear, go and give way, also while a window holds the game. The keys are those that the screens
/// ask for.
/// </summary>
internal static class Motions
{
    /// <summary>Something that counts: it comes into sight, pops when it changes, and gives way.</summary>
    public static ZindleAnimator Counter() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips("show")
        {
            { "show", Appears },
            { "hide", Goes },
            { "pop", Scale(1.35f, 1, 0.3f, Ease.OutBack) },
        },
    };

    /// <summary>Appears whenever its object is switched on, and gives way before it is switched off.</summary>
    public static ZindleAnimator Part() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips("show")
        {
            { "show", Appears },
            { "hide", Goes },
        },
    };

    /// <summary>The same for what may bring something: then that is seen once more.</summary>
    public static ZindleAnimator Announcement() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips("show")
        {
            { "show", Appears },
            { "hide", Goes },
            { "hideReward", Sized(0.8f, new() { { 0, 1 }, { 0.4f, 1.25f, Ease.OutBack }, { 0.7f, 1.25f }, { 1, 0, Ease.InBack } }) },
        },
    };

    /// <summary>An entry of a list: it can call attention, and leaves when it is done.</summary>
    public static ZindleAnimator Entry() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips
        {
            { "pop", Scale(1.08f, 1, 0.35f, Ease.OutBack) },
            { "collapse", Goes },
        },
    };

    /// <summary>Something that turns up in the world and goes again.</summary>
    public static ZindleAnimator Find() => new()
    {
        Clips = new ZindleAnimatorClips("show")
        {
            { "show", Appears },
            { "objectHide", Goes },
        },
    };

    /// <summary>A button that gives something away is seen to do it.</summary>
    public static ZindleAnimator Press() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips
        {
            { "buttonPress", Scale(0.86f, 1, 0.4f, Ease.OutElastic) },
        },
    };

    /// <summary>Goods that go over the counter.</summary>
    public static ZindleAnimator Purchase() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips
        {
            { UiShopView.PurchaseClip, Scale(1.15f, 1, 0.3f, Ease.OutBack) },
        },
    };

    /// <summary>Something to choose from a list.</summary>
    public static ZindleAnimator Choice() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips
        {
            { "select", Scale(0.9f, 1, 0.3f, Ease.OutBack) },
            { "unlock", Scale(1.3f, 1, 0.5f, Ease.OutElastic) },
        },
    };

    /// <summary>The door to a window: it appears, and can call the player.</summary>
    public static ZindleAnimator Door() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips
        {
            { "show", Appears },
            { "accent", Endless(0.9f, Beat) },
            { "normal", Scale(1, 1, 0.1f, Ease.Linear) },
        },
    };

    /// <summary>Taps again and again.</summary>
    public static ZindleAnimator Beckoning() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips("loop")
        {
            {
                "loop", Endless(1, new ScaleXYZNode
                {
                    CurveOverall = new() { { 0, 1 }, { 0.5f, 0.82f, Ease.InOutSine }, { 1, 1, Ease.InOutSine } },
                })
            },
        },
    };

    /// <summary>The edge of something large that wants to be seen.</summary>
    public static ZindleAnimator Breathing() => new()
    {
        IsUnscaled = true,
        Clips = new ZindleAnimatorClips("loop")
        {
            {
                "loop", Endless(1.2f, new ScaleXYZNode
                {
                    CurveOverall = new() { { 0, 1 }, { 0.5f, 0.96f, Ease.InOutSine }, { 1, 1, Ease.InOutSine } },
                })
            },
        },
    };

    private static ScaleXYZNode Beat => new()
    {
        CurveOverall = new() { { 0, 1 }, { 0.3f, 1.12f, Ease.OutQuad }, { 1, 1, Ease.OutBack } },
    };

    private static ZindleAnimationClip Appears => Sized(Popping.SecondsIn, Popping.In);

    private static ZindleAnimationClip Goes => Sized(Popping.SecondsOut, Popping.Out);

    private static ZindleAnimationClip Endless(float seconds, IZindleAnimationNode node) =>
        new() { Duration = seconds, Loop = true, Nodes = { node } };

    private static ZindleAnimationClip Sized(float seconds, Curve size) =>
        new() { Duration = seconds, Nodes = { new ScaleXYZNode { CurveOverall = size } } };

    private static ZindleAnimationClip Scale(float from, float to, float seconds, Ease ease) => new()
    {
        Duration = seconds,
        Ease = ease,
        Nodes = { new ScaleXYZNode { RangeOverall = (from, to) } },
    };
}
