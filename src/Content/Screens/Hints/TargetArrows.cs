using Content.Clips;
using Content.Theme;
using Game.World;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>The arrows that point to targets in the level.</summary>
internal static class TargetArrows
{
    private static readonly Template Large = CreateTemplate("Large arrow", 42);
    private static readonly Template Small = CreateTemplate("Small arrow", 34);

    public static TargetIndicatorView Tutorial() => AddToObject(new TargetIndicatorView { Arrow = Large });

    public static TargetIndicatorUnlockView Common() => AddToObject(new TargetIndicatorUnlockView { Arrow = Small });

    /// <summary>An arrow that points to the right. Its origin is at the tip.</summary>
    public static Box RightArrow(float size) => new Box().Sized(0, 0)
        .With(OutlinedArrow(size, Color.White, Tone.Ink.WithAlpha(0.5f), 0.13f).At(Side.Center, Side.Right, 0, 0)
            .And(Nudge()).With(OutlinedArrow(size, Tone.Reward.Color, Color.White, 0.09f)));

    private static T AddToObject<T>(T indicator) where T : SceneComponent
    {
        _ = new SceneObject { Components = { indicator } };
        return indicator;
    }

    private static Template CreateTemplate(string name, float size) =>
        new(name, () => RightArrow(size).And(new FadeGroup()).Object);

    /// <summary>An arrow with an outline. Two of them, a light and a dark one, are visible on any background.</summary>
    private static Image OutlinedArrow(float size, Color color, Color outlineColor, float width)
    {
        var sign = Labels.Icon(UiIcons.Pointer, size, color);
        sign.Outline = size * width;
        sign.OutlineColor = outlineColor;
        return sign;
    }

    /// <summary>A slow movement towards the target. The arrow is always visible, so it must not distract.</summary>
    private static ZindleAnimator Nudge() => Motions.Always(3, new PositionCurveXYZNode { CurveX = Moves.Swing(0, -8) });
}
