using Zindle.Vfx;

namespace Content.Effects;

/// <summary>Effects are put together from particles and lights, each at its height.</summary>
internal static class EffectLayers
{
    /// <summary>The light of all that is new.</summary>
    public static readonly Color Warm = Color.Hex("#FFE9A0");

    /// <summary>Dust where the raiders live, in the light of their evening.</summary>
    public static readonly Color[] EveningDust = [Color.Hex("#B9A6C2").WithAlpha(0.9f), Color.Hex("#D8C8D6").WithAlpha(0.9f)];

    /// <param name="seconds">Until nothing of it is to be seen any more.</param>
    public static Template<VfxObject> Make(string name, float seconds, Func<Layer[]> layers) => new(name, () =>
    {
        var root = new SceneObject { Components = { new VfxObject { LifeTime = seconds } } };
        foreach (var layer in layers())
        {
            if (layer.Part is ParticleEmitter emitter)
                emitter.Height = layer.Height;
            root.Children.Add(new SceneObject("Layer")
            {
                Transform = { LocalPosition = new Vector3(0, layer.Height, 0), LocalEulerAngles = new Vector3(layer.Tilt, 0, 0) },
                Components = { layer.Part },
            });
        }

        return root;
    });

    /// <summary>Runs outwards over the ground.</summary>
    /// <param name="hole">From 0 to 1: a large one makes a thin ring.</param>
    public static Gleam Ring(float radius, float seconds, Color color, float delay = 0, float hole = 0.72f,
        float from = 0.15f) =>
        new()
        {
            Size = new Vector2(radius),
            Hole = hole,
            Seconds = seconds,
            Delay = delay,
            Color = color,
            Growth = new Curve { { 0, from }, { 1, 1, Ease.OutCubic } },
            Strength = new Curve { { 0, 0 }, { 0.08f, 1 }, { 0.45f, 0.8f }, { 1, 0 } },
            Shine = 0.55f,
        };

    /// <param name="Tilt">Degrees by which particles leave forward instead of upward.</param>
    public readonly record struct Layer(float Height, Visual Part, float Tilt = 0);
}
