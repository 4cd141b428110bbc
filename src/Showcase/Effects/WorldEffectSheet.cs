using System.Numerics;
using Content.Effects;
using Content.Models;
using Engine.Drawing;
using Engine.Scenes;
using Zindle.Vfx;

namespace Showcase.Effects;

/// <summary>The game's own effects on a tree, from the pool that the game uses.</summary>
public sealed class WorldEffectSheet : Exhibit
{
    public override string Group => "Effects";

    public override float PictureAfter => 0.25f;

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 7, 1.5f);
        scene.Add(new SceneObject("Tree") { Components = { new MeshRenderer(Trees.Oak[0]) } });
        Play(WorldEffects.Built);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
        WorldEffects.All.Select(effect => new ExhibitStep(effect.Name, () => Play(effect), effect.Sample.LifeTime));

    private static void Play(Template<VfxObject> template)
    {
        var effect = VfxPool.Instance.Spawn(template);
        effect.Transform.Position = new Vector3(0, 0, -0.4f);
        effect.Play();
    }
}
