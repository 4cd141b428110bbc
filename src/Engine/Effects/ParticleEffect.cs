using Engine.Drawing;

namespace Engine.Effects;

/// <summary>
/// The recipe of a cloud of particles. Recipes are shared by all emitters that show them. Lengths are units, angles
/// degrees, times seconds; directions are those of the emitter's object, whose Y axis they leave along.
/// </summary>
public sealed record ParticleEffect
{
    /// <summary>What flies. Without a mesh it is a soft disc that faces the camera.</summary>
    public Mesh? Mesh { get; init; }

    /// <summary>Of the mesh.</summary>
    public Material Material { get; init; } = Material.Plain;

    /// <summary>How many come at once when the effect is played.</summary>
    public int Burst { get; init; }

    /// <summary>How many follow each second.</summary>
    public float Rate { get; init; }

    /// <summary>For how long they follow; for ever unless it is set.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    public Spread Life { get; init; } = 1;

    public Spread Size { get; init; } = 0.2f;

    /// <summary>What the size has become at the end of a life.</summary>
    public float Growth { get; init; } = 1;

    public Spread Speed { get; init; } = 1;

    /// <summary>Of the cone they leave in: 0 is a jet, 90 a dome, 180 all directions.</summary>
    public float Angle { get; init; } = 25;

    /// <summary>Half of the box around the emitter in which they appear.</summary>
    public Vector3 Area { get; init; }

    /// <summary>Appear on the rim of a flat circle and leave outwards as well.</summary>
    public float Ring { get; init; }

    /// <summary>Downward pull in units per second squared; smoke has less than none.</summary>
    public float Gravity { get; init; }

    /// <summary>The share of the speed that the air takes each second.</summary>
    public float Drag { get; init; }

    /// <summary>How much of its speed a particle keeps when it hits the ground below the emitter; none fall through.</summary>
    public float? Bounce { get; init; }

    /// <summary>Degrees per second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Each particle has one of them.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    /// <summary>What all colours turn into; they stay without it.</summary>
    public Color? LastColor { get; init; }

    /// <summary>The share of a life in which a disc appears, and in which it fades. Meshes shrink instead.</summary>
    public float FadeIn { get; init; }

    public float FadeOut { get; init; } = 0.4f;

    /// <summary>0 has a hard rim, 1 fades from the middle on.</summary>
    public float Softness { get; init; } = 0.5f;

    /// <summary>0 covers what is behind, 1 adds its light to it.</summary>
    public float Shine { get; init; }

    /// <summary>1 makes a star with four points from the disc.</summary>
    public float Star { get; init; }

    /// <summary>Seconds of its way along which a disc is drawn out.</summary>
    public float Streak { get; init; }

    /// <summary>Particles move with the emitter, instead of staying where they are in the world.</summary>
    public bool Follows { get; init; }
}
