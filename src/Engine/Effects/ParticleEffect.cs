using Engine.Drawing;

namespace Engine.Effects;

/// <summary>
/// Settings of a particle effect, shared by all emitters that play it. Lengths are in world units, angles in degrees,
/// times in seconds. Particles leave along the Y axis of the emitter's object.
/// </summary>
public sealed record ParticleEffect
{
    /// <summary>The shape of a particle. Without a mesh it is a soft disc that faces the camera.</summary>
    public Mesh? Mesh { get; init; }

    public Material Material { get; init; } = Material.Plain;

    /// <summary>Number of particles that are emitted at once at the start.</summary>
    public int Burst { get; init; }

    /// <summary>Number of particles that are emitted per second.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds for which particles are emitted.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    public Spread Life { get; init; } = 1;

    public Spread Size { get; init; } = 0.2f;

    /// <summary>Size at the end of a particle's life, as a multiple of its initial size.</summary>
    public float Growth { get; init; } = 1;

    public Spread Speed { get; init; } = 1;

    /// <summary>Half angle of the cone in which particles leave: 0 is a jet, 90 a hemisphere, 180 all directions.</summary>
    public float Angle { get; init; } = 25;

    /// <summary>Half size of the box around the emitter in which particles appear.</summary>
    public Vector3 Area { get; init; }

    /// <summary>Radius of a flat circle on which particles appear and from which they move outwards; 0 for none.</summary>
    public float Ring { get; init; }

    /// <summary>Downward acceleration in units per second squared. Negative values let smoke rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Fraction of the speed that a particle loses per second.</summary>
    public float Drag { get; init; }

    /// <summary>
    /// Fraction of the speed that a particle keeps when it hits the ground below the emitter. With null it falls
    /// through.
    /// </summary>
    public float? Bounce { get; init; }

    /// <summary>Speed of rotation, in degrees per second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Initial colours, of which each particle gets a random one.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    /// <summary>Colour at the end of a particle's life. Null keeps the initial colour.</summary>
    public Color? LastColor { get; init; }

    /// <summary>Fraction of its life in which a disc fades in. A mesh grows instead.</summary>
    public float FadeIn { get; init; }

    /// <summary>Fraction of its life in which a disc fades out. A mesh shrinks instead.</summary>
    public float FadeOut { get; init; } = 0.4f;

    /// <summary>From 0, a hard edge, to 1, which fades from the centre.</summary>
    public float Softness { get; init; } = 0.5f;

    /// <summary>From 0, normal transparency, to 1, additive blending.</summary>
    public float Additive { get; init; }

    /// <summary>1 turns a disc into a star with four points.</summary>
    public float Star { get; init; }

    /// <summary>Seconds of movement by which a disc is stretched; 0 for round discs.</summary>
    public float Streak { get; init; }

    /// <summary>
    /// Whether the effect fades out while its emitter is below the screen. Otherwise, smoke would rise from nothing.
    /// </summary>
    public bool NeedsVisibleSource { get; init; }

    /// <summary>Whether particles move with the emitter instead of staying at their position in the world.</summary>
    public bool UsesLocalSpace { get; init; }
}
