/*
 * Plays effect templates above an oak that gives them scale. Build starts with the chopping
 * effect, and Steps finds the others by reflection, so a new public field in one of the three
 * effect classes becomes a step by itself.
 */
using Content.Effects;
using Content.Models;
using Content.Moments;
using Zindle.Vfx;

namespace Showcase.Effects;

/// <summary>All effects of the game, played at a tree.</summary>
public sealed class WorldEffectSheet : Exhibit
{
    public override string Group => "Effects";

    public override float PictureAfter => 0.25f;

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 7, 1.5f);
        scene.Add(new SceneObject("Tree") { Components = { new MeshRenderer(Trees.Oak[0]) } });
        Play(WorldEffects.ChopWood);
    }

    /// <summary>
    /// A field may hold one template or a sequence of them; a field of another type fails in the
    /// cast.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
        from kind in (Type[])[typeof(WorldEffects), typeof(MomentEffects), typeof(BattleEffects)]
        from field in kind.GetFields()
        from effect in field.GetValue(null) as IEnumerable<Template<VfxObject>> ?? [(Template<VfxObject>)field.GetValue(null)!]
        select new ExhibitStep(effect.Name, () => Play(effect), effect.Sample.LifeTime);

    private static void Play(Template<VfxObject> effect) => effect.Show(new Vector3(0, 0, -0.4f));
}
