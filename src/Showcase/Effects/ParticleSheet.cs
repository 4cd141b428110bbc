/*
 * Lays out the particle effects in a grid and keeps them playing. Build finds them by reflection
 * over the public static fields of Particles, so a new effect appears without a change here, and
 * Repeater restarts each one when it has ended.
 */
using System.Reflection;
using Content.Effects;

namespace Showcase.Effects;

/// <summary>All particle effects side by side, repeated endlessly.</summary>
public sealed class ParticleSheet : Exhibit
{
    /// <summary>
    /// The offset of 2.5 in Build centres exactly six columns, from -5.5 to 5.5, and must change
    /// with this number.
    /// </summary>
    private const int Columns = 6;

    public override string Group => "Effects";

    public override float PictureAfter => 2.3f;

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 8.5f, 1);
        // Each public static field has to hold an effect, because the cast below fails on another
        // type.
        var effects = typeof(Particles).GetFields(BindingFlags.Public | BindingFlags.Static);
        for (var i = 0; i < effects.Length; i++)
        {
            var column = i % Columns;
            var row = i / Columns;
            scene.Add(new SceneObject(effects[i].Name)
            {
                Transform = { LocalPosition = new Vector3((column - 2.5f) * 2.2f, 0.2f, (0.6f - row) * 2.7f) },
                Components = { new ParticleEmitter((ParticleEffect)effects[i].GetValue(null)!), new Repeater() },
            });
        }
    }

    private sealed class Repeater : SceneComponent
    {
        protected override void OnUpdate()
        {
            if (Get<ParticleEmitter>() is { IsAlive: false } emitter)
                emitter.Play();
        }
    }
}
