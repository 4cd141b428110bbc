using Zindle.Vfx;

namespace Content.Effects;

/// <summary>Builds effects from particles and lights at different heights.</summary>
internal static class EffectLayers
{
    /// <summary>Colour of the light around everything new.</summary>
    public static readonly Color Warm = Color.Hex("#FFE9A0");

    /// <summary>Violet dust, for the buildings of raiders.</summary>
    public static readonly Color[] EveningDust = [Color.Hex("#B9A6C2").WithAlpha(0.9f), Color.Hex("#D8C8D6").WithAlpha(0.9f)];

    /// <param name="seconds">Time until nothing of it is visible any more.</param>
    public static Template<VfxObject> Make(string name, float seconds, Func<Layer[]> layers) => new(name, () =>
    {
        var root = new SceneObject { Components = { new VfxObject { LifeTime = seconds } } };
        foreach (var layer in layers())
        {
            if (layer.Part is ParticleEmitter emitter)
                emitter.Height = layer.Height;
            root.Children.Add(new SceneObject("Layer")
            {
                Transform =
                {
                    LocalPosition = new Vector3(0, layer.Height, 0),
                    LocalEulerAngles = new Vector3(layer.Tilt, 0, 0),
                },
                Components = { layer.Part },
            });
        }

        return root;
    });

    /// <summary>A ring of light that expands over the ground.</summary>
    /// <param name="hole">Inner radius as a fraction of the outer one. A large value makes a thin ring.</param>
    /// <param name="from">Initial radius as a fraction of the final one.</param>
    public static SoftLight Ring(float radius, float seconds, Color color, float delay = 0, float hole = 0.72f,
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

    /// <param name="Tilt">Degrees by which particles fly forward instead of upward.</param>
    public readonly record struct Layer(float Height, Visual Part, float Tilt = 0);
}
