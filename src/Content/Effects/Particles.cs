/*
 * Holds the settings of the particle effects as shared static data; nothing is emitted here.
 * Emitters, such as those in WorldEffects, take an entry as it is or change a few values with a
 * `with` copy, and WildEffects derives further effects in the same way. Entries with a Burst throw
 * their particles at once, those with a Rate keep emitting. Positive Gravity pulls particles down,
 * negative Gravity lets them rise. Static fields are initialized from top to bottom, so colours,
 * meshes and base effects have to stay above the entries that use them.
 */
using Content.Models;
using static Engine.Modelling.Shapes;

namespace Content.Effects;

/// <summary>The particles from which the effects of the game are built.</summary>
public static class Particles
{
    /// <summary>
    /// Dust uses this colour and a shade of it, and Puff inherits both. Soul sets its own Colors,
    /// so a change here doesn't reach it.
    /// </summary>
    private static readonly Color DustColor = Color.Hex("#E6D3AE").WithAlpha(0.95f);
    /// <summary>
    /// Only DarkSmoke takes its colours from here. Smoke has lighter ones of its own, and
    /// WildEffects.Smoulder replaces those that it inherits from DarkSmoke.
    /// </summary>
    private static readonly Color SmokeColor = Color.Hex("#8F8A9E").WithAlpha(0.75f);
    /// <summary>
    /// One instance, used by Confetti, whose flakes glow a little through the Emission. The other
    /// effects with a mesh set no Material.
    /// </summary>
    private static readonly Material ConfettiMaterial = new() { Emission = 0.6f };

    /// <summary>
    /// Longest along Z, like a sliver of wood. This mesh and those below are painted white, so that
    /// the hue comes from the Colors of the effect and one mesh can serve several effects.
    /// </summary>
    private static readonly Mesh Chip = Box(0.09f, 0.06f, 0.2f, 0).Jitter(0.02f, 3).Paint(Color.White)
        .ToMesh("Chip", Finish.Bright);
    /// <summary>
    /// Stays angular, since it isn't smoothed as Tuft is. StoneChips uses it and hands it on to
    /// Rubble, so a change of shape shows in both.
    /// </summary>
    private static readonly Mesh Splinter = Icosphere(0.1f).Jitter(0.03f, 5).Paint(Color.White)
        .ToMesh("Splinter", Finish.Bright);
    /// <summary>
    /// The scale flattens the ball: 0.1 becomes 0.125 along X, 0.08 along Y and 0.1 along Z.
    /// Smoothing then hides the edges, which makes it look soft.
    /// </summary>
    private static readonly Mesh Tuft = Icosphere(0.1f).Scale(1.25f, 0.8f, 1).Smooth().Paint(Color.White)
        .ToMesh("Tuft", Finish.Bright);
    /// <summary>
    /// Only 0.015 thick against a length of 0.2, so it looks like paper. The bend keeps it from
    /// being a plain flat plate.
    /// </summary>
    private static readonly Mesh Flake = Box(0.13f, 0.015f, 0.2f, 0).Bend(30).Paint(Color.White)
        .ToMesh("Flake", Finish.Bright);
    /// <summary>
    /// The four points go round a rhombus 0.2 long and 0.1 wide. They have to stay in order along
    /// the outline, or its edges would cross. WildEffects.FallingLeaves and Petals inherit this
    /// mesh through Leaves.
    /// </summary>
    private static readonly Mesh Leaf = Extrude([new(-0.1f, 0), new(0, 0.05f), new(0.1f, 0), new(0, -0.05f)], 0.012f)
        .Paint(Color.White).ToMesh("Leaf", Finish.Bright);

    /// <summary>A ring of dust that spreads where something heavy lands.</summary>
    public static readonly ParticleEffect Dust = new()
    {
        Burst = 22,
        Ring = 0.9f,
        Angle = 20,
        Speed = (1.5f, 3.4f),
        Drag = 0.95f,
        Gravity = -0.7f,
        Life = (0.4f, 0.9f),
        Size = (0.5f, 1.1f),
        Growth = 0.8f,
        Colors = [DustColor, DustColor.Shade(0.88f)],
        FadeIn = 0.12f,
        FadeOut = 0.6f,
        Softness = 0.6f,
    };

    /// <summary>A small cloud of dust at the feet of a runner or below something that lands.</summary>
    public static readonly ParticleEffect Puff = Dust with
    {
        Burst = 5,
        Ring = 0.12f,
        Speed = (0.4f, 0.9f),
        Life = (0.3f, 0.5f),
        Size = (0.2f, 0.42f),
    };

    /// <summary>
    /// Chips that fly up, fall and bounce. Without drag, a chip that starts straight up at 4.5
    /// against a Gravity of 13 is back at its starting height after 2 × 4.5 / 13 = 0.7 seconds.
    /// Life lasts from 0.6 to 1.0, so only some chips live long enough to come down and bounce.
    /// </summary>
    public static readonly ParticleEffect WoodChips = new()
    {
        Mesh = Chip,
        Burst = 9,
        Angle = 55,
        Speed = (2.5f, 4.5f),
        Gravity = 13,
        Bounce = 0.4f,
        Life = (0.6f, 1.0f),
        Size = (0.7f, 1.3f),
        Spin = (-900, 900),
        Colors = [Palette.Wood, Palette.PaleWood, Palette.DarkWood],
        FadeOut = 0.25f,
    };

    /// <summary>
    /// Differs from WoodChips only in mesh and colours. Burst, speed, Gravity and Bounce are
    /// copied, so tuning the wood also changes the stone, and Rubble in turn wherever it sets no
    /// value of its own.
    /// </summary>
    public static readonly ParticleEffect StoneChips = WoodChips with
    {
        Mesh = Splinter,
        Colors = [Palette.Rock, Palette.Stone, Palette.Rock.Shade(0.8f)],
    };

    /// <summary>Tufts that fly off the shears and sink slowly.</summary>
    public static readonly ParticleEffect Wool = new()
    {
        Mesh = Tuft,
        Burst = 10,
        Area = new(0.3f, 0.1f, 0.3f),
        Angle = 70,
        Speed = (1.6f, 3.2f),
        Gravity = 4,
        Drag = 0.8f,
        Life = (0.7f, 1.1f),
        Size = (0.7f, 1.5f),
        Spin = (-200, 200),
        Colors = [Color.White, Color.Hex("#F3EDE2")],
        FadeOut = 0.25f,
    };

    /// <summary>Whole stones of a wall that collapses.</summary>
    public static readonly ParticleEffect Rubble = StoneChips with
    {
        Burst = 14,
        Angle = 70,
        Ring = 0.6f,
        Speed = (2.5f, 6),
        Size = (2.2f, 5),
        Life = (0.8f, 1.3f),
        Spin = (-500, 500),
        Colors = [Color.Hex("#8A7DA4"), Color.Hex("#A99CC0"), Palette.Rock],
    };

    /// <summary>Leaves that a blow shakes out of a tree.</summary>
    public static readonly ParticleEffect Leaves = new()
    {
        Mesh = Leaf,
        Burst = 7,
        Area = new(0.7f, 0.4f, 0.7f),
        Angle = 120,
        Speed = (0.4f, 1.4f),
        Gravity = 2.2f,
        Drag = 0.7f,
        Life = (0.9f, 1.5f),
        Size = (1, 1.7f),
        Spin = (-260, 260),
        Colors = [Palette.Leaves, Palette.LightLeaves],
        FadeOut = 0.2f,
    };

    /// <summary>
    /// A single burst, thrown up in a fairly narrow cone. Without drag, the fastest flake would
    /// climb 9² / (2 × 7) = 5.8 units; Drag keeps it lower. The Spin range is symmetrical about
    /// zero, so flakes tumble in both directions.
    /// </summary>
    public static readonly ParticleEffect Confetti = new()
    {
        Mesh = Flake,
        Material = ConfettiMaterial,
        Burst = 46,
        Angle = 34,
        Speed = (5, 9),
        Gravity = 7,
        Drag = 0.72f,
        Life = (1.3f, 2.2f),
        Size = (0.8f, 1.4f),
        Spin = (-700, 700),
        Colors = [Palette.Blue, Palette.Gold, Palette.Blossom, Color.Hex("#5FC943"), Color.Hex("#8C5BE8"), Palette.Cloth],
        FadeOut = 0.15f,
    };

    /// <summary>Small stars that flash and fade.</summary>
    public static readonly ParticleEffect Sparkles = new()
    {
        Burst = 14,
        Area = new(0.8f, 0.9f, 0.8f),
        Angle = 60,
        Speed = (0.4f, 1.4f),
        Drag = 0.6f,
        Life = (0.45f, 1.0f),
        Size = (0.25f, 0.6f),
        Growth = 0.3f,
        Spin = (-90, 90),
        Colors = [Color.Hex("#FFF3B8"), Color.White, Palette.Gold],
        FadeIn = 0.25f,
        Softness = 0.8f,
        Additive = 0.5f,
        Star = 1,
    };

    /// <summary>Sparks of a hit, stretched along their direction.</summary>
    public static readonly ParticleEffect Sparks = new()
    {
        Burst = 10,
        Angle = 85,
        Speed = (3, 7),
        Gravity = 6,
        Drag = 0.85f,
        Life = (0.15f, 0.35f),
        Size = (0.07f, 0.12f),
        Colors = [Color.Hex("#FFE9A0"), Color.Hex("#FFC24A")],
        LastColor = Color.Hex("#FF7A3C"),
        Softness = 0.5f,
        Additive = 0.4f,
        Streak = 0.07f,
    };

    /// <summary>Glittering chips.</summary>
    public static readonly ParticleEffect Glints = new()
    {
        Burst = 4,
        Angle = 50,
        Speed = (2, 4),
        Gravity = 9,
        Life = (0.25f, 0.5f),
        Size = (0.14f, 0.26f),
        Colors = [Color.Hex("#FFF3C4")],
        FadeIn = 0.3f,
        FadeOut = 0.5f,
        Softness = 0.5f,
        Additive = 0.6f,
        Star = 1,
    };

    /// <summary>The white flash in the middle of a hit.</summary>
    public static readonly ParticleEffect Flash = new()
    {
        Burst = 1,
        Speed = 0,
        Life = 0.14f,
        Size = 1.1f,
        Growth = 1.5f,
        Colors = [Color.Hex("#FFF6D8")],
        Softness = 0.5f,
        Additive = 0.6f,
        Star = 1,
    };

    /// <summary>Continuous smoke from a chimney.</summary>
    public static readonly ParticleEffect Smoke = new()
    {
        Rate = 4.5f,
        Angle = 18,
        Speed = (0.5f, 0.95f),
        Gravity = -0.25f,
        Life = (1.8f, 2.6f),
        Size = (0.2f, 0.45f),
        Growth = 2.6f,
        Colors = [Color.Hex("#EFEAF4").WithAlpha(0.6f), Color.Hex("#D6CFE0").WithAlpha(0.6f)],
        FadeIn = 0.12f,
        FadeOut = 0.7f,
        Softness = 0.8f,
    };

    /// <summary>Thick, dark smoke from something destroyed.</summary>
    public static readonly ParticleEffect DarkSmoke = Smoke with
    {
        Rate = 7,
        Size = (0.7f, 1.1f),
        Growth = 2.4f,
        Colors = [SmokeColor, SmokeColor.Shade(0.85f)],
    };

    /// <summary>
    /// A steady fire: a Rate of 36 and a mean Life of 0.575 keep about 36 × 0.575 = 21 flames
    /// alive. They start on a flat patch, as the Area has no height, and turn from yellow to red
    /// through LastColor. Fewer or shorter-lived flames would leave gaps.
    /// </summary>
    public static readonly ParticleEffect Flames = new()
    {
        Rate = 36,
        Area = new(0.18f, 0, 0.18f),
        Angle = 10,
        Speed = (0.8f, 1.5f),
        Life = (0.4f, 0.75f),
        Size = (0.3f, 0.55f),
        Growth = 0.25f,
        Colors = [Color.Hex("#FFD75A"), Color.Hex("#FFB03A")],
        LastColor = Color.Hex("#FF5A36"),
        FadeIn = 0.15f,
        Softness = 0.7f,
        Additive = 0.55f,
    };

    /// <summary>
    /// Drops that vanish at about the time they fall back: at the top speed of 4 against a Gravity
    /// of 11 this takes 2 × 4 / 11 = 0.73 seconds, and Life ends at 0.7. WildEffects.Surf turns
    /// this burst into a steady spray and keeps its colours.
    /// </summary>
    public static readonly ParticleEffect Splash = new()
    {
        Burst = 16,
        Ring = 0.2f,
        Angle = 25,
        Speed = (2, 4),
        Gravity = 11,
        Life = (0.4f, 0.7f),
        Size = (0.1f, 0.24f),
        Colors = [Color.Hex("#F4FFFF"), Color.Hex("#A9ECF2")],
        Softness = 0.3f,
        Streak = 0.03f,
    };

    /// <summary>Light that rises around a unit that has been healed or has become stronger.</summary>
    public static readonly ParticleEffect RisingLight = new()
    {
        Rate = 26,
        Duration = 0.7f,
        Ring = 0.5f,
        Angle = 0,
        Speed = (0.9f, 1.7f),
        Gravity = -2,
        Life = (0.5f, 0.9f),
        Size = (0.1f, 0.2f),
        Colors = [Color.Hex("#D9FF9C"), Color.Hex("#8BE36A")],
        FadeIn = 0.2f,
        Softness = 0.7f,
        Additive = 0.45f,
        Streak = 0.12f,
    };

    /// <summary>
    /// What remains of a fallen enemy for a moment. It is transparent, so that it doesn't hide other units.
    /// </summary>
    public static readonly ParticleEffect Soul = Puff with
    {
        Burst = 9,
        Gravity = -2.5f,
        Life = (0.5f, 0.9f),
        Size = (0.25f, 0.5f),
        Colors = [Color.Hex("#B9A6E8").WithAlpha(0.6f), Color.Hex("#DCD0F6").WithAlpha(0.6f)],
    };
}
