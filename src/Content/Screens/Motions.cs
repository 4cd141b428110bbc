using Content.Clips;
using Game.Rewards;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>
/// Animations for elements of the screens. The screens expect clips with these names. All but <see cref="LevelObject"/> and
/// <see cref="Temporary"/> also play while the game is paused.
/// </summary>
internal static class Motions
{
    private static ZindleAnimationClip Appears => Moves.Size(PopAnimations.SecondsIn, PopAnimations.In);

    private static ZindleAnimationClip Pressed => Scale(0.86f, 1, 0.4f, Ease.OutElastic);

    private static ZindleAnimationClip Disappears => Moves.Size(PopAnimations.SecondsOut, PopAnimations.Out);

    /// <summary>The animations of a counter: it appears, pops when its value changes, and disappears.</summary>
    public static ZindleAnimator Counter() =>
        Of(new("show") { { "show", Appears }, { "hide", Disappears }, { "pop", Scale(1.35f, 1, 0.3f, Ease.OutBack) } });

    /// <summary>Plays whenever the object is activated, and before it is deactivated.</summary>
    public static ZindleAnimator Pop() => Of(new("show") { { "show", Appears }, { "hide", Disappears } });

    /// <summary>
    /// The animations of an announcement at the top of the screen. It slides in from the edge, and is emphasised if it
    /// ends with a reward.
    /// </summary>
    public static ZindleAnimator Announcement() => Of(new("show")
    {
        {
            "show", new()
            {
                Duration = 0.4f,
                Ease = Ease.OutBack,
                Nodes =
                {
                    new RectTransformPivotNode { RangeX = (0.5f, 0.5f), RangeY = (-0.5f, 1) },
                    new ScaleXYZNode { RangeOverall = (1, 1) },
                },
            }
        },
        { "hide", Disappears },
        {
            "hideReward", Moves.Size(0.8f, new()
            {
                { 0, 1 }, { 0.4f, 1.25f, Ease.OutBack }, { 0.7f, 1.25f }, { 1, 0, Ease.InBack },
            })
        },
        { "hideError", Moves.Size(0.5f, new() { { 0, 1 }, { 0.5f, 0.8f, Ease.OutQuad }, { 1, 0, Ease.InBack } }) },
    });

    /// <summary>
    /// The animations of a list entry that can call attention and that disappears when it is completed.
    /// </summary>
    public static ZindleAnimator Entry() =>
        Of(new() { { "pop", Scale(1.08f, 1, 0.35f, Ease.OutBack) }, { "collapse", Disappears } });

    /// <summary>The animations of an object that appears in the level and disappears again.</summary>
    public static ZindleAnimator LevelObject() =>
        new() { Clips = new("show") { { "show", Appears }, { "objectHide", Disappears } } };

    /// <summary>
    /// An animation that makes an object appear whenever it is activated, stay long enough to be read, and fade out.
    /// </summary>
    public static ZindleAnimator Temporary(string clip, float seconds) => new()
    {
        Clips = new(clip)
        {
            {
                clip, Moves.Size(seconds, new() { { 0, 0.7f }, { PopAnimations.SecondsIn / seconds, 1, Ease.OutBack } },
                    alpha: new() { { 0, 1 }, { 0.7f, 1 }, { 1, 0, Ease.InQuad } })
            },
        },
    };

    /// <summary>The animation of a button that gives a reward.</summary>
    public static ZindleAnimator Press() => Of(new() { { RewardButtons.PressClip, Pressed } });

    /// <summary>The animations of a daily reward, which calls attention when it can be claimed.</summary>
    public static ZindleAnimator Gift() => Of(new()
    {
        { "ready", Scale(1.06f, 1, 0.5f, Ease.OutBack) }, { RewardButtons.PressClip, Pressed },
    });

    /// <summary>The animation of goods that are bought.</summary>
    public static ZindleAnimator Purchase() => Of(new() { { UiShopView.PurchaseClip, Scale(1.15f, 1, 0.3f, Ease.OutBack) } });

    /// <summary>The animations of a list entry that can be selected and unlocked.</summary>
    public static ZindleAnimator Choice() => Of(new()
    {
        { "select", Scale(0.9f, 1, 0.3f, Ease.OutBack) }, { "deselect", Scale(1.05f, 1, 0.15f, Ease.OutQuad) },
        { "unlock", Scale(1.3f, 1, 0.5f, Ease.OutElastic) },
    });

    /// <summary>The animations of a button that opens a window: it appears, and can be highlighted.</summary>
    public static ZindleAnimator WindowButton() => Of(new()
    {
        { "show", Appears },
        { "accent", new() { Duration = 0.9f, Loop = true, Nodes = { Beat } } },
        { "normal", Scale(1, 1, 0.1f, Ease.Linear) },
    });

    /// <summary>An animation that shrinks and grows repeatedly, like a tapping finger.</summary>
    public static ZindleAnimator Beckoning() => Always(1, new ScaleXYZNode { CurveOverall = Moves.Swing(1, 0.82f) });

    /// <summary>A slight change in size, for large highlights.</summary>
    public static ZindleAnimator Breathing() => Always(1.2f, new ScaleXYZNode { CurveOverall = Moves.Swing(1, 0.96f) });

    /// <summary>An animation that rocks an image as if it were floating on water.</summary>
    /// <param name="phase">Starting point of the movement, as in <see cref="Moves.Swing"/>.</param>
    /// <param name="rest">Vertical position around which the image moves, relative to the centre of its parent.</param>
    public static ZindleAnimator Afloat(float phase, float height = 5, float rest = 0) => Always(3.6f,
        new PositionCurveXYZNode { CurveY = Moves.Swing(rest - height, rest + height, phase) },
        new RotationXYZNode { CurveZ = Moves.Swing(-2, 2, phase + 0.25f) });

    /// <inheritdoc cref="Moves.Always"/>
    public static ZindleAnimator Always(float seconds, params List<IZindleAnimationNode?> nodes) =>
        Of(Moves.Always(seconds, nodes));

    private static ScaleXYZNode Beat => new()
    {
        CurveOverall = new() { { 0, 1 }, { 0.3f, 1.12f, Ease.OutQuad }, { 1, 1, Ease.OutBack } },
    };

    public static ZindleAnimator Of(ZindleAnimatorClips clips) => new() { IsUnscaled = true, Clips = clips };

    private static ZindleAnimationClip Scale(float from, float to, float seconds, Ease ease) =>
        new() { Duration = seconds, Ease = ease, Nodes = { new ScaleXYZNode { RangeOverall = (from, to) } } };
}
