using Content.Effects;
using Content.Models;
using Content.Models.Raiders;
using Game.Units;

namespace Content.Levels;

/// <summary>Fires, rays of light, mist, and other permanent effects.</summary>
public static class Lights
{
    /// <summary>Name of the object that <see cref="AddRain"/> adds. The rain stops when the battle is over.</summary>
    public const string RainName = "Rain";

    /// <summary>
    /// How much the fire's glow brightens what is behind it, from 0 to 1. With more, a bright sky would turn white.
    /// </summary>
    private const float FireShine = 0.3f;

    /// <summary>The light of a fire on the ground.</summary>
    public static GroundLight Warm(float x, float z) =>
        new(new Vector2(x, z), 3.6f, new Color(1.45f, 1.1f, 0.7f), 0.8f);

    /// <summary>A shaded area on the ground.</summary>
    public static GroundLight Dark(float x, float z, float radius, float strength = 1) =>
        new(new Vector2(x, z), radius, new Color(0.5f, 0.66f, 0.84f), strength);

    /// <param name="on">The object that the light belongs to. They are hidden and destroyed together.</param>
    public static void AddGlow(this LevelBuilder level, Vector3 position, Halo halo, SceneObject? on = null) =>
        level.Scene.AddWithParent(new SceneObject("Glow")
        {
            Transform = { LocalPosition = position },
            Components = { halo },
        }, on);

    /// <summary>Adds an effect that never ends.</summary>
    /// <param name="height">Height above the ground.</param>
    /// <param name="on">The object that the effect belongs to. They are hidden and destroyed together.</param>
    public static void AddEffect(this LevelBuilder level, ParticleEffect effect, float x, float height, float z,
        SceneObject? on = null) =>
        level.Scene.AddWithParent(new SceneObject("Effect")
        {
            Transform = { LocalPosition = level.GroundPosition(x, z) + new Vector3(0, height, 0) },
            Components = { new ParticleEmitter(effect) },
        }, on);

    /// <summary>Adds an effect that covers a whole island, in two halves.</summary>
    /// <param name="height">Height above the ground.</param>
    internal static void AddToWholeIsland(this LevelBuilder level, ParticleEffect effect, float height = 6)
    {
        level.AddEffect(effect, 0, height, -9);
        level.AddEffect(effect, 0, height, 12);
    }

    /// <param name="on">The object that the fire belongs to. They are hidden and destroyed together.</param>
    public static void AddFire(this LevelBuilder level, float x, float z, float height, float size = 1, bool isBig = false,
        SceneObject? on = null)
    {
        var position = level.GroundPosition(x, z) + new Vector3(0, height, 0);
        level.Scene.AddWithParent(new SceneObject("Fire")
        {
            Transform = { LocalPosition = position, LocalScale = new Vector3(size) },
            Components =
            {
                new MeshRenderer(CampGear.Flame)
                    { Material = new Material { Emission = 1, Sway = 0.6f }, CastsShadow = false },
                new ParticleEmitter(WildEffects.Embers with { Rate = isBig ? 16 : 7 }),
            },
        }, on);

        var glow = new Halo(1.5f * size, 1.5f * size, Color.Hex("#FF9A3C").WithAlpha(0.34f))
        {
            Flicker = 0.15f,
            CameraOffset = 0.9f * size,
            Shine = FireShine,
        };
        level.AddGlow(position + new Vector3(0, 0.45f * size, 0), glow, on);
    }

    /// <returns>The bowl. Its children are the fire.</returns>
    public static SceneObject AddBrazier(this LevelBuilder level, float x, float z, float size = 1)
    {
        var bowl = level.Put(CampGear.BrazierBowl, x, z, 0, size);
        level.AddFire(x, z, 1.32f * size, 0.8f * size, on: bowl);
        return bowl;
    }

    public static void AddCampfire(this LevelBuilder level, float x, float z)
    {
        var hearth = level.Put(CampGear.Hearth, x, z, 20);

        // The obstacle keeps people from walking into the fire between the poles above it, where they would get stuck.
        // Formations may lead across it, since each soldier walks around it.
        hearth.Add(new NavigationObstacle { Radius = 0.5f, Areas = CharactersHelper.GetPathMaskWalkable });
        level.AddFire(x, z, 0.1f, 1.05f, on: hearth);
    }

    /// <summary>Adds a lamp with a warm spot of light on the ground below it.</summary>
    public static void AddStreetLamp(this LevelBuilder level, float x, float z)
    {
        var lamp = level.Put(Stonework.Lantern, x, z, 200);
        level.AddGlow(level.GroundPosition(x, z) + new Vector3(0, 2.35f, 0),
            new Halo(1.3f, 1.3f, Color.Hex("#FFC86A").WithAlpha(0.5f)) { Flicker = 0.1f }, lamp);

        // Mist of this colour looks like light on the ground.
        level.AddMist(x, z, width: 2.2f, depth: 2, "#FFD48A", strength: 0.3f);
    }

    /// <summary>The light of a lamp on the ground in a dark night.</summary>
    public static GroundLight Lamp(Vector2 position) => new(position, 4.6f, new Color(2.1f, 1.5f, 0.8f), 0.9f);

    /// <summary>Adds a lamp for a dark night. Its light on the ground is painted with <see cref="Lamp"/>.</summary>
    public static void AddNightLamp(this LevelBuilder level, float x, float z)
    {
        var lamp = level.Put(Stonework.Lantern, x, z, 200, material: new Material { Emission = 0.3f });
        level.AddGlow(level.GroundPosition(x, z) + new Vector3(-0.15f, 2.32f, -0.42f),
            new Halo(1.3f, 1.3f, Color.Hex("#FFCE70").WithAlpha(0.6f)) { Flicker = 0.1f, CameraOffset = 0.4f }, lamp);
    }

    /// <summary>Adds a lit window in a wall that faces south. It isn't an obstacle.</summary>
    public static void AddLitWindow(this LevelBuilder level, float x, float z, float height)
    {
        var position = level.GroundPosition(x, z) + new Vector3(0, height, 0);
        var pane = Baked.Once("Lit window", static () => Shapes.Box(0.5f, 0.6f, 0.1f, 0)
            .Paint(Color.Hex("#FF9A3A"), Color.Hex("#FFE08A")), Finish.Bright);
        level.Scene.Add(new SceneObject("Lit window")
        {
            Transform = { LocalPosition = position },
            Components = { new MeshRenderer(pane) { Material = Surfaces.Glowing, CastsShadow = false } },
        });
        level.AddGlow(position + new Vector3(0, 0.3f, -0.15f), new Halo(1.5f, 1.5f, Color.Hex("#FFA84A").WithAlpha(0.5f)));
    }

    /// <summary>Adds rays of light that fall through the treetops.</summary>
    /// <param name="toSun">Direction towards the sun.</param>
    public static void AddRays(this LevelBuilder level, Vector3 toSun, float x, float z, float size, float strength)
    {
        toSun = Vector3.Normalize(toSun);
        var middle = level.Land.OnGround(new Vector2(x, z)) + toSun * 3.9f * size;
        ReadOnlySpan<(float Offset, float WidthFactor, float StrengthFactor)> rays =
            [(-0.8f, 0.42f, 0.8f), (0.15f, 0.75f, 1), (1.05f, 0.34f, 0.7f)];
        foreach (var (offset, widthFactor, strengthFactor) in rays)
        {
            var color = Color.Hex("#FFE7A8").WithAlpha(strength * strengthFactor);
            var ray = new Halo(widthFactor * size, 5 * size, color) { Along = toSun, Shine = 0.75f, Softness = 0.85f };
            level.AddGlow(middle + new Vector3(offset * size, 0, offset * 0.3f), ray);
        }
    }

    /// <param name="height">Height above the ground. If it is higher than people's knees, the mist makes them look pale.</param>
    public static void AddMist(this LevelBuilder level, float x, float z, float width, float depth, string color,
        float strength, float height = 0.13f)
    {
        var stain = new Stain(level.Land, new Vector2(width, depth), Color.Hex(color).WithAlpha(strength)) { Lift = height };
        level.Scene.Add(new SceneObject("Mist")
        {
            Transform = { LocalPosition = level.GroundPosition(x, z) },
            Components = { stain },
        });
    }

    /// <summary>Adds breaking waves.</summary>
    public static void AddSurf(this LevelBuilder level, float x, float z, float width) =>
        level.Scene.Add(new SceneObject("Surf")
        {
            Transform = { LocalPosition = new Vector3(x, 0.1f, z) },
            Components = { new ParticleEmitter(WildEffects.Surf with { Rate = 60 + 25 * width, Ring = width }) },
        });

    /// <param name="slant">Angle of the rain in degrees.</param>
    public static void AddRain(this LevelBuilder level, float x, float z, float slant) =>
        level.Scene.Add(new SceneObject(RainName)
        {
            Transform = { LocalPosition = new Vector3(x, 10, z), LocalRotation = Rotations.Euler(0, 0, slant) },
            Components = { new ParticleEmitter(WildEffects.Rain) },
        });

    /// <summary>Adds a spot of light or foam on the water.</summary>
    /// <param name="shine">How much the colour brightens the water, from 0 to 1. At 0 it covers the water.</param>
    public static void AddWaterLight(this LevelBuilder level, float x, float z, float width, float depth, string color,
        float strength, float shine, float softness = 1)
    {
        var light = new Halo(width, depth, Color.Hex(color).WithAlpha(strength))
        {
            LiesFlat = true,
            Shine = shine,
            Softness = softness,
        };
        level.AddGlow(new Vector3(x, 0.05f, z), light);
    }

    private static void AddWithParent(this Scene scene, SceneObject sceneObject, SceneObject? on)
    {
        scene.Add(sceneObject);
        if (on is not null)
            sceneObject.SetParent(on, keepWorldPlace: true);
    }
}
