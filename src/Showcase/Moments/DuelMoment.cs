/*
 * Places seven units in three groups, and one unit of each group attacks. OnAttack ties the
 * effects to the attack event of a unit's animator, while the Moment at the end only starts the
 * animations. The effects therefore follow the animation and have no times of their own. The
 * handlers are added before the Moment is set up, so no attack event is missed.
 */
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
        // The units and the camera are placed relative to this value, so a change moves them
        // together, but not the clearing.
        var z = -8.6f;
        var hero = AddSoldier(Figures.Militia, -4.6f, z + 0.5f, HomeStage.OnGround(0, z + 0.5f));
        var raider = AddRaider(Figures.Raider, -3.3f, z + 0.5f, HomeStage.OnGround(-5, z + 0.5f));
        var archer = AddSoldier(Figures.Archer, -4.8f, z - 2, HomeStage.OnGround(3, z - 2));
        var hunter = AddRaider(Figures.Hunter, 0.4f, z - 2, HomeStage.OnGround(-3, z - 2));
        var brute = AddRaider(Figures.Brute, 4.5f, z + 0.6f, HomeStage.OnGround(2, z + 0.2f));
        AddSoldier(Figures.Guard, 2.3f, z + 0.2f, brute.Transform.Position);
        AddSoldier(Figures.Militia, 3.2f, z - 1.3f, brute.Transform.Position);

        stage.AddCamera(-0.2f, z - 0.5f, 12.5f);
        OnAttack(hero, () =>
        {
            HitEffects.ShowSlash(hero, raider.Transform.Position, isOurs: true);
            HitEffects.ShowFall(raider, hero.Transform.Position);
        });
        // Here the attack event only releases the arrow. The hunter falls in the second callback,
        // when the arrow arrives.
        OnAttack(archer, () => Arrows.Shoot(archer, hunter, isOurs: true,
            () => HitEffects.ShowFall(hunter, archer.Transform.Position)));
        OnAttack(brute, () => HitEffects.ShowGroundHit(brute));

        new Moment(hero).At(0.1).React([hero], UnitAnimations.Attack)
            .At(0.5).React([archer], UnitAnimations.Attack)
            .At(0.55).React([brute], UnitAnimations.Attack);

        SceneObject AddSoldier(Figure figure, float x, float z, Vector3 looksAt)
        {
            var soldier = stage.AddPerson(figure, x, z, looksAt);
            soldier.Add(new Flinch { Glow = Flinch.Ours });
            return soldier;
        }

        SceneObject AddRaider(Figure figure, float x, float z, Vector3 looksAt)
        {
            var raider = stage.AddPerson(figure, x, z, looksAt);
            raider.Add(new Flinch());
            return raider;
        }

        // Checks the name, so that other events of the same animator have no effect. The unit must
        // have a StateAnimator.
        static void OnAttack(SceneObject unit, Action react) => unit.Get<StateAnimator>()!.EventReached += animationEvent =>
        {
            if (animationEvent.Name == AnimationHelper.AttackEvent)
                react();
        };
    }
}
