using Engine.Drawing;

namespace Engine.Tweens;

/// <summary>Tweens for alpha and fill. They are killed together with the component that they change.</summary>
public static class LookTweens
{
    public static Tween FadeTo(this IHasAlpha target, float alpha, float seconds) =>
        Change.Value(() => target.Alpha, alpha, seconds, value => target.Alpha = value).TiedTo(target);

    /// <summary>Fills at a constant speed.</summary>
    public static Tween FillTo(this IHasFill target, float fill, float seconds) =>
        Change.Value(() => target.Fill, fill, seconds, value => target.Fill = value).Eased(Ease.Linear).TiedTo(target);
}
