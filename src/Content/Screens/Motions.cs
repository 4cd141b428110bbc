using Content.Clips;
using Game.Rewards;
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
    private static ZindleAnimationClip Appears => Moves.Size(Popping.SecondsIn, Popping.In);

    private static ZindleAnimationClip Pressed => Scale(0.86f, 1, 0.4f, Ease.OutElastic);

    private static ZindleAnimationClip Goes => Moves.Size(Popping.SecondsOut, Popping.Out);

    /// <summary>Something that counts: it comes into sight, pops when it changes, and gives way.</summary>
    public static ZindleAnimator Counter() =>
        Of(new("show") { { "show", Appears }, { "hide", Goes }, { "pop", Scale(1.35f, 1, 0.3f, Ease.OutBack) } });

    /// <summary>Appears whenever its object is switched on, and gives way before it is switched off.</summary>
    public static ZindleAnimator Part() => Of(new("show") { { "show", Appears }, { "hide", Goes } });

    /// <summary>The same for what may bring something: then that is seen once more.</summary>
    public static ZindleAnimator Announcement() => Of(new("show")
    {
        { "show", Appears },
        { "hide", Goes },
        {
            "hideReward", Moves.Size(0.8f, new()
            {
                { 0, 1 }, { 0.4f, 1.25f, Ease.OutBack }, { 0.7f, 1.25f }, { 1, 0, Ease.InBack },
            })
        },
        { "hideError", Moves.Size(0.5f, new() { { 0, 1 }, { 0.5f, 0.8f, Ease.OutQuad }, { 1, 0, Ease.InBack } }) },
    });

    /// <summary>An entry of a list: it can call attention, and leaves when it is done.</summary>
    public static ZindleAnimator Entry() => Of(new() { { "pop", Scale(1.08f, 1, 0.35f, Ease.OutBack) }, { "collapse", Goes } });

    /// <summary>Something that turns up in the world and goes again.</summary>
    public static ZindleAnimator Find() => new() { Clips = new("show") { { "show", Appears }, { "objectHide", Goes } } };

    /// <summary>Pops out whenever it is switched on, can be read, and fades.</summary>
    public static ZindleAnimator Passing(string clip, float seconds) => new()
    {
        Clips = new(clip)
        {
            {
                clip, Moves.Size(seconds, new() { { 0, 0.7f }, { Popping.SecondsIn / seconds, 1, Ease.OutBack } },
                    new() { { 0, 1 }, { 0.7f, 1 }, { 1, 0, Ease.InQuad } })
            },
        },
    };

    /// <summary>A button that gives something away is seen to do it.</summary>
    public static ZindleAnimator Press() => Of(new() { { RewardChoice.PressClip, Pressed } });

    /// <summary>The same for a gift that calls when it can be taken.</summary>
    public static ZindleAnimator Gift() => Of(new()
    {
        { "ready", Scale(1.06f, 1, 0.5f, Ease.OutBack) }, { RewardChoice.PressClip, Pressed },
    });

    /// <summary>Goods that go over the counter.</summary>
    public static ZindleAnimator Purchase() => Of(new() { { UiShopView.PurchaseClip, Scale(1.15f, 1, 0.3f, Ease.OutBack) } });

    /// <summary>Something to choose from a list.</summary>
    public static ZindleAnimator Choice() => Of(new()
    {
        { "select", Scale(0.9f, 1, 0.3f, Ease.OutBack) }, { "deselect", Scale(1.05f, 1, 0.15f, Ease.OutQuad) },
        { "unlock", Scale(1.3f, 1, 0.5f, Ease.OutElastic) },
    });

    /// <summary>The door to a window: it appears, and can call the player.</summary>
    public static ZindleAnimator Door() => Of(new()
    {
        { "show", Appears },
        { "accent", new() { Duration = 0.9f, Loop = true, Nodes = { Beat } } },
        { "normal", Scale(1, 1, 0.1f, Ease.Linear) },
    });

    /// <summary>Taps again and again.</summary>
    public static ZindleAnimator Beckoning() => Always(1, new ScaleXYZNode { CurveOverall = Moves.Swing(1, 0.82f) });

    /// <summary>The edge of something large that wants to be seen.</summary>
    public static ZindleAnimator Breathing() => Always(1.2f, new ScaleXYZNode { CurveOverall = Moves.Swing(1, 0.96f) });

    /// <summary>Rocks a picture on the waves, or in the wind.</summary>
    /// <param name="beginning"><see cref="Moves.Swing"/>.</param>
    /// <param name="rest">How high it lies, from the middle of what it lies in.</param>
    public static ZindleAnimator Afloat(float beginning, float height = 5, float rest = 0) => Always(3.6f,
        new PositionCurveXYZNode { CurveY = Moves.Swing(rest - height, rest + height, beginning) },
        new RotationXYZNode { CurveZ = Moves.Swing(-2, 2, beginning + 0.25f) });

    /// <inheritdoc cref="Moves.Always"/>
    public static ZindleAnimator Always(float seconds, params List<IZindleAnimationNode?> nodes) =>
        Of(Moves.Always(seconds, nodes));

    private static ScaleXYZNode Beat => new() { CurveOverall = new() { { 0, 1 }, { 0.3f, 1.12f, Ease.OutQuad }, { 1, 1, Ease.OutBack } } };

    public static ZindleAnimator Of(ZindleAnimatorClips clips) => new() { IsUnscaled = true, Clips = clips };

    private static ZindleAnimationClip Scale(float from, float to, float seconds, Ease ease) =>
        new() { Duration = seconds, Ease = ease, Nodes = { new ScaleXYZNode { RangeOverall = (from, to) } } };
}
