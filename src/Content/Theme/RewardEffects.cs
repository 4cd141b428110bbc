using Content.Effects;

namespace Content.Theme;

/// <summary>Effects that celebrate a reward.</summary>
public static class RewardEffects
{
    private static readonly VectorIcon Paper = new("Paper", p => Shapes2D.Box(p, 0, 0, 0.7f, 0.42f, 0.1f));

    /// <summary>Rays of light behind a reward.</summary>
    public static Rays Light(float size) =>
        new Rays { Color = Color.Hex("#FFE9A8").WithAlpha(0.75f) }.Sized(size, size);

    /// <summary>Confetti in all directions, in the same colours as in the world.</summary>
    public static Burst Confetti(float speed = 1500) => new Burst
    {
        Icons = [Paper],
        Colors = Particles.Confetti.Colors,
        Count = 60,
        Size = 25,
        Speed = speed,
        Seconds = 2,
    }.Sized(0, 0);

    /// <summary>Confetti on both sides of the hero. It doesn't cover his face.</summary>
    public static Box Salute() => new Box().Stretched().With(
        Confetti(900).At(Side.Center, -560, 120), Confetti(640).At(Side.Center, -330, -190),
        Confetti(760).At(Side.Center, 480, -60), Confetti(900).At(Side.Center, 690, 210));

    /// <summary>A few small stars for an intermediate step. Confetti is for things that are finished.</summary>
    public static Burst Glints() => new Burst
    {
        Icons = [UiIcons.Star],
        Colors = [Tone.Reward.Color, Tone.Reward.Light],
        Count = 10,
        Speed = 320,
        Size = 22,
        Seconds = 0.9f,
    }.Sized(0, 0);
}
