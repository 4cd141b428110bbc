using System.Numerics;
using Content.Models;
using Content.Moments;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;

namespace Showcase.Moments;

/// <summary>Three blows, and the tree falls.</summary>
public sealed class HarvestMoment : Exhibit
{
    private const float Blow = 0.37f;

    private HudStage _hud = null!;
    private SceneObject _hero = null!;
    private SceneObject _tree = null!;
    private MeshRenderer _stump = null!;

    public override string Group => "Moments";

    public override float PictureAfter => 0.5f;

    public override void Build(Scene scene)
    {
        var stage = new HomeStage(scene, "", clear: new Vector2(4.4f, -5.6f));
        _hud = new HudStage(scene, ("RegularCoins", 240), ("Gem", 12), ("Wood", 31));
        var foot = HomeStage.Ground(4.4f, -5.6f);
        _tree = scene.Add(new SceneObject("Tree")
        {
            Transform = { LocalPosition = foot },
            Components = { new ClipPlayer() },
            Children = { new SceneObject("Mesh") { Transform = { LocalScale = new Vector3(1.15f) }, Components = { new MeshRenderer(Trees.Oak[0]) } } },
        });
        _stump = new MeshRenderer(Trees.Oak[Trees.Stump]) { Enabled = false };
        scene.Add(new SceneObject("Stump") { Transform = { LocalPosition = foot, LocalScale = new Vector3(1.15f) }, Components = { _stump } });
        _hero = stage.Person(Figures.Warden, 3.1f, -6.2f, foot, Tools.Axe);
        stage.Look(4.4f, -5.4f, 15);
        Play();
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Fell", Play, 4)];

    private void Play()
    {
        _stump.Enabled = false;
        _tree.Active = true;
        var animator = _hero.Get<StateAnimator>()!;
        var show = new Sequence().EndWith(_tree);
        for (var i = 0; i < 2; i++)
        {
            show.CallAt(i * 0.82, () => animator.SetTrigger("attackAxe"));
            var isLast = i == 1;
            show.CallAt(i * 0.82 + Blow, () =>
            {
                if (isLast)
                    TreeFelled.Fell(_tree, _stump, _hero.Transform, 4, () => _hud.Place("Wood"), () => _hud.Add("Wood", 1));
                else
                    TreeFelled.Strike(_tree, _hero.Transform.Position);
            });
        }
    }
}
