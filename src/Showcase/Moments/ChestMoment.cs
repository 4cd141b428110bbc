using System.Numerics;
using Content.Models;
using Content.Moments;
using Content.Units;
using Engine.Animation;
using Engine.Scenes;

namespace Showcase.Moments;

/// <summary>A chest in the yard is opened.</summary>
public sealed class ChestMoment : Exhibit
{
    private Scene _scene = null!;
    private HudStage _hud = null!;
    private SceneObject _hero = null!;

    public override string Group => "Moments";

    public override float PictureAfter => 0.3f;

    public override void Build(Scene scene)
    {
        _scene = scene;
        var stage = new HomeStage(scene, "");
        _hud = new HudStage(scene, ("RegularCoins", 240), ("Gem", 12), ("Wood", 31));
        _hero = stage.Person(Figures.Warden, -1.5f, -14.6f, HomeStage.Ground(0.6f, -13.4f));
        stage.Look(0, -12.6f, 17);
        Play();
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Open", Play, 4)];

    private void Play()
    {
        var chest = ChestOpened.Make();
        chest.Transform.LocalPosition = HomeStage.Ground(0.6f, -13.4f);
        chest.Transform.LocalEulerAngles = new Vector3(0, 172, 0);
        chest.Transform.LocalScale = new Vector3(1.5f);
        _scene.Add(chest);
        ChestItem Coin() => new(Goods.Coin, 1.7f, () => _hud.Place("RegularCoins"), () => _hud.Add("RegularCoins", 25));
        ChestItem Gem() => new(Goods.Gem, 1.7f, () => _hud.Place("Gem"), () => _hud.Add("Gem", 1));
        ChestOpened.Play(chest,
        [
            new(Tools.Greatsword, 1.2f, () => _hero.Transform.Position + Vector3.UnitY,
                () => _hero.Get<StateAnimator>()!.SetTrigger("buffGet")),
            Gem(), Coin(), Gem(), Coin(), Coin(), Coin(), Coin(),
        ]);
    }
}
