using Engine.Drawing;

namespace Engine.Tweens;

/// <summary>Fading and filling. They end silently with the component that they change.</summary>
public static class LookTweens
{
    public static Tween FadeTo(this IHasAlpha target, float alpha, float seconds) =>
        Change.Value(() => target.Alpha, alpha, seconds, value => target.Alpha = value).Of(target);

    /// <summary>Fills evenly, as progress does.</summary>
    public static Tween FillTo(this IHasFill target, float fill, float seconds) =>
        Change.Value(() => target.Fill, fill, seconds, value => target.Fill = value).Eased(Ease.Linear).Of(target);
}
