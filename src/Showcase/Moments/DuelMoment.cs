using Content.Moments;
using Content.Units;
using Game.Units;

namespace Showcase.Moments;

/// <summary>Close-up of single attacks with a sword, a bow and a club. Two of the enemies are killed.</summary>
public sealed class DuelMoment : Exhibit
{
    public override string Group => "Moments";

    public override float PictureAfter => 0.5f;

    public override void Build(Scene scene)
    {
        var stage = new HomeStage(scene, "", clearing: new Vector2(0, -9));
        var x = 0f;
        var z = -8.6f;
        var hero = AddFlinch(stage.AddPerson(Figures.Militia, x - 4.6f, z + 0.5f, HomeStage.Ground(x, z + 0.5f)), isOurs: true);
        var raider = AddFlinch(stage.AddPerson(Figures.Raider, x - 3.3f, z + 0.5f, HomeStage.Ground(x - 5, z + 0.5f)));
        var archer = AddFlinch(stage.AddPerson(Figures.Archer, x - 4.8f, z - 2, HomeStage.Ground(x + 3, z - 2)), isOurs: true);
        var hunter = AddFlinch(stage.AddPerson(Figures.Hunter, x + 0.4f, z - 2, HomeStage.Ground(x - 3, z - 2)));
        var brute = AddFlinch(stage.AddPerson(Figures.Brute, x + 4.5f, z + 0.6f, HomeStage.Ground(x + 2, z + 0.2f)));
        AddFlinch(stage.AddPerson(Figures.Guard, x + 2.3f, z + 0.2f, brute.Transform.Position), isOurs: true);
        AddFlinch(stage.AddPerson(Figures.Militia, x + 3.2f, z - 1.3f, brute.Transform.Position), isOurs: true);

        stage.AddCamera(x - 0.2f, z - 0.5f, 12.5f);
        OnAttack(hero, () =>
        {
            HitEffects.Swing(hero, raider.Transform.Position, isOurs: true);
            HitEffects.Fell(raider, hero.Transform.Position);
        });
        OnAttack(archer, () => Arrows.Loose(archer, hunter, isOurs: true,
            () => HitEffects.Fell(hunter, archer.Transform.Position)));
        OnAttack(brute, () => HitEffects.Shatter(brute));

        new Moment(hero).At(0.1).React([hero], "attack").At(0.5).React([archer], "attack").At(0.55).React([brute], "attack");

        static void OnAttack(SceneObject unit, Action react) => unit.Get<StateAnimator>()!.EventReached += animationEvent =>
        {
            if (animationEvent.Name == AnimationHelper.AttackEvent)
                react();
        };
    }

    private static SceneObject AddFlinch(SceneObject unit, bool isOurs = false)
    {
        unit.Add(isOurs ? new Flinch { Glow = Flinch.Ours } : new Flinch());
        return unit;
    }
}
