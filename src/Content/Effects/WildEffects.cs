/*
 * Supplies the settings for effects that run without end, either at one spot or across a whole
 * island. Those for a whole island have an Area of 15 to 17 by 10 to 12, while Embers, Fumes and
 * Steam cover a small patch. Most entries are `with` copies of Embers, Snow or an effect from
 * Particles, so a change to a base reaches every copy that doesn't set the same value. Copies of a
 * burst, such as FallingLeaves and Surf, set Burst to 0 and add a Rate. A base has to be declared
 * above its copies, because static fields are initialized in that order.
 */
namespace Content.Effects;

/// <summary>Continuous effects of the islands, such as rain, snow and embers.</summary>
public static class WildEffects
{
    /// <summary>Sparks that rise from a fire and drift away.</summary>
    public static readonly ParticleEffect Embers = new()
    {
        Rate = 7,
        Area = new Vector3(0.25f, 0.2f, 0.25f),
        Angle = 30,
        Speed = (0.7f, 1.7f),
        Gravity = -0.4f,
        Life = (0.9f, 2),
        Size = (0.07f, 0.15f),
        Growth = 0.4f,
        Colors = [Color.Hex("#FFD75A"), Color.Hex("#FF9A3C")],
        LastColor = Color.Hex("#FF5A26"),
        FadeIn = 0.1f,
        Softness = 0.5f,
        Additive = 0.7f,
    };

    /// <summary>Drifting sparks all over an island.</summary>
    public static readonly ParticleEffect EmberDrift = Embers with
    {
        Rate = 55,
        Area = new Vector3(17, 1.2f, 11),
        Speed = (0.3f, 0.9f),
        Life = (2.2f, 4),
        Size = (0.12f, 0.27f),
        FadeIn = 0.2f,
    };

    /// <summary>
    /// Slow points of light made from Embers. LastColor has to be null, since the inherited one
    /// would turn each firefly orange-red at the end of its life like a dying spark. The negative
    /// Gravity is still inherited, so they drift upwards a little. With a Rate of 16 and a mean
    /// Life of 2.8, about 45 are alive at once.
    /// </summary>
    public static readonly ParticleEffect Fireflies = Embers with
    {
        Rate = 16,
        Area = new Vector3(15, 0.8f, 10),
        Speed = (0.1f, 0.4f),
        Life = (2, 3.6f),
        Size = (0.1f, 0.2f),
        Colors = [Color.Hex("#FFF6A0"), Color.Hex("#E4FF9A")],
        LastColor = null,
        FadeIn = 0.3f,
    };

    /// <summary>Leaves that fall all over an island.</summary>
    public static readonly ParticleEffect FallingLeaves = Particles.Leaves with
    {
        Burst = 0,
        Rate = 7,
        Area = new Vector3(16, 1.5f, 10),
        Angle = 150,
        Speed = (0.2f, 0.7f),
        Gravity = 0.7f,
        Drag = 0.6f,
        Life = (2.6f, 4),
        Size = (1.3f, 2.1f),
    };

    /// <summary>Large flakes that fall slowly.</summary>
    public static readonly ParticleEffect Snow = new()
    {
        Rate = 48,
        Area = new Vector3(17, 1.5f, 11),
        Angle = 180,
        Speed = (0.2f, 0.6f),
        Gravity = 0.9f,
        Drag = 0.5f,
        Life = (3, 4.4f),
        Size = (0.08f, 0.17f),
        Colors = [Color.White, Color.Hex("#E6F0FF")],
        FadeIn = 0.15f,
        FadeOut = 0.25f,
        Softness = 0.6f,
        Additive = 0.25f,
    };

    /// <summary>Flakes of ash, some of which still glow.</summary>
    public static readonly ParticleEffect FallingAsh = Snow with
    {
        Rate = 40,
        Size = (0.09f, 0.2f),
        Colors = [Color.Hex("#D8CCD0").WithAlpha(0.8f), Color.Hex("#A89CA4").WithAlpha(0.8f), Color.Hex("#FF8A4A")],
        Additive = 0,
    };

    /// <summary>Dust that the wind blows off dry ground.</summary>
    public static readonly ParticleEffect Dust = Snow with
    {
        Rate = 26,
        Gravity = 0.5f,
        Speed = (0.5f, 1.3f),
        Size = (0.06f, 0.14f),
        Colors = [Color.Hex("#FFF0C8").WithAlpha(0.7f), Color.Hex("#FFD9A0").WithAlpha(0.6f)],
        Additive = 0.5f,
    };

    /// <summary>
    /// Blossom in place of leaves: smaller, lighter in colour and denser. Burst is already 0 in
    /// FallingLeaves and needn't be cleared again. Mesh, Spin and FadeOut come from
    /// Particles.Leaves by way of FallingLeaves, as do the slow fall and the Area from
    /// FallingLeaves itself. A mean Life of 3.3 gives about 16 × 3.3 = 53 petals at a time, against
    /// 7 × 3.3 = 23 leaves.
    /// </summary>
    public static readonly ParticleEffect Petals = FallingLeaves with
    {
        Rate = 16,
        Size = (0.8f, 1.3f),
        Colors = [Color.Hex("#FFE6F0"), Color.Hex("#FFB4D2"), Color.White],
    };

    /// <summary>Vapour above a healer's brew.</summary>
    public static readonly ParticleEffect Fumes = Embers with
    {
        Rate = 16,
        Area = new Vector3(0.5f, 0, 0.5f),
        Size = (0.1f, 0.24f),
        Colors = [Color.Hex("#B6FF9A"), Color.Hex("#7DFF6A")],
        LastColor = Color.Hex("#3FBF6A"),
    };

    /// <summary>Violet smoke over furnaces and craters.</summary>
    public static readonly ParticleEffect Smoulder = Particles.DarkSmoke with
    {
        Size = (0.45f, 0.8f),
        Colors = [Color.Hex("#8C7A9C").WithAlpha(0.7f), Color.Hex("#75648A").WithAlpha(0.7f)],
    };

    /// <summary>Steam where something hot meets water.</summary>
    public static readonly ParticleEffect Steam = Particles.Smoke with
    {
        Rate = 12,
        Area = new Vector3(1.6f, 0, 1.2f),
        Size = (0.5f, 0.95f),
        Colors = [Color.Hex("#FFF2F4").WithAlpha(0.42f), Color.Hex("#F0DCF0").WithAlpha(0.42f)],
    };

    /// <summary>Thin rain in a strong wind.</summary>
    public static readonly ParticleEffect Rain = new()
    {
        Rate = 260,
        Area = new Vector3(17, 0.5f, 12),
        Angle = 3,
        Speed = (15, 19),
        Life = (0.45f, 0.55f),
        Size = (0.03f, 0.045f),
        Colors = [Color.Hex("#DDEBFF").WithAlpha(0.5f), Color.Hex("#FFFFFF").WithAlpha(0.4f)],
        FadeIn = 0.05f,
        FadeOut = 0.1f,
        Softness = 0.6f,
        Additive = 0.4f,
        Streak = 0.05f,
    };

    /// <summary>Spray where waves break on a rock.</summary>
    public static readonly ParticleEffect Surf = Particles.Splash with
    {
        Burst = 0,
        Rate = 70,
        Ring = 0.7f,
        Angle = 22,
        Speed = (2.6f, 5.4f),
        Size = (0.07f, 0.2f),
        Streak = 0.05f,
        Life = (0.5f, 0.95f),
        Gravity = 9,
    };
}
