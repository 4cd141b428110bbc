using System.Numerics;
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Game.Models.Indicators;

namespace Content.Screens;

/// <summary>What points the player to things of the world.</summary>
internal static class Arrows
{
    private static readonly Template Large = Make("Large arrow", 150, Tone.Reward);
    private static readonly Template Small = Make("Small arrow", 110, Tone.Neutral);

    public static TargetIndicatorView Tutorial() => On(new TargetIndicatorView { Arrow = Large });

    public static TargetIndicatorUnlockView Common() => On(new TargetIndicatorUnlockView { Arrow = Small });

    private static T On<T>(T indicator) where T : SceneComponent
    {
        _ = new SceneObject { Components = { indicator } };
        return indicator;
    }

    /// <summary>Its tip is where it is put.</summary>
    private static Template Make(string name, float size, Tone tone) => new(name, () => new Box().Sized(0, 0)
        .With(Rimmed(Labels.Sign(Signs.ArrowRight, size, tone.Color)).At(Side.Center, Side.Right, 0, 0)
            .And(new Nudge()))
        .Object);

    /// <summary>Seen on sand as well as on grass.</summary>
    private static Image Rimmed(Image sign)
    {
        (sign.Outline, sign.OutlineColor) = (sign.Rect.Width * 0.09f, Tone.Ink);
        return sign;
    }

    /// <summary>Taps at what it points to.</summary>
    private sealed class Nudge : SceneComponent
    {
        protected override void OnUpdate() => this.RectOf().AnchoredPosition =
            new Vector2(-26 * MathF.Abs(MathF.Sin((float)Clock.UnscaledTime * 4)), 0);
    }
}
