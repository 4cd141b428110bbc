using Engine.Drawing;

namespace Engine.Tweens;

/// <summary>Fading, filling and colouring. They end silently with the component that they change.</summary>
public static class LookTweens
{
    public static Tween FadeTo(this IHasAlpha target, float alpha, float seconds) =>
        Change.Value(() => target.Alpha, alpha, seconds, value => target.Alpha = value).Of(target);

    /// <summary>Fills evenly, as progress does.</summary>
    public static Tween FillTo(this IHasFill target, float fill, float seconds) =>
        Change.Value(() => target.Fill, fill, seconds, value => target.Fill = value).Eased(Ease.Linear).Of(target);

    public static Tween ColorTo(this IHasColor target, Color color, float seconds) =>
        Change.Value(() => target.Color, color, seconds, value => target.Color = value).Of(target);
}
