using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Places;
using Game.Equipment;
using Game.Rewards;
using Game.Units;
using Game.World;
using R3;

namespace Content.Outposts;

/// <summary>
/// A sword in a stone. Who stays beside it draws it, strikes harder and stands longer, as long as he is on the island.
/// </summary>
public static class WeaponStand
{
    /// <summary>Seconds for which it sticks fast, and from one pull to the next.</summary>
    private const float Struggle = 1.2f, Pull = 0.6f;

    /// <summary>Units from its middle to each side, and to where he stands who is sent there: the player sees both.</summary>
    private const float Reach = 1.7f, Beside = 1.5f;

    public static SceneObject Build(Assets assets)
    {
        var sword = new SceneObject("Sword")
        {
            Components = { new ClipPlayer() },
            Children =
            {
                new SceneObject("Blade")
                {
                    Transform =
                    {
                        LocalPosition = new Vector3(0, 1.75f, 0),
                        LocalEulerAngles = new Vector3(180, 0, 0),
                        LocalScale = new Vector3(1.3f),
                    },
                    Components = { new MeshRenderer(Gear.Sword[Gear.Sword.Last]) { Material = Surfaces.Collectable } },
                },
            },
        };
        var patience = new TriggerZone { UseStopToActivateTimer = true, StopToActivateTime = Struggle };
        var zone = ZoneStone.Area("Weapon zone", patience, new Vector2(2 * Reach), middle: new(-Beside, 0));
        zone.OnConsider.Subscribe(_ => PullAt(sword));
        zone.OnActivateEvent = () => new Moment(zone.Object).At(0).Sound("StarShow")
            .Show(MomentEffects.StarBorn, sword.Transform.Position + Vector3.UnitY);
        return Outpost.Build("WeaponStand", [sword], [new OcRwWeapon
        {
            ActivateTriggerZone = zone,
            WeaponData = assets.Get<WeaponData>("Game/Weapons/SwordCrown"),
        }], [Outpost.Solid(Props.WeaponStand), zone.Object.At(Beside, 0)]);
    }

    private static void PullAt(SceneObject sword)
    {
        if (sword.Stage.Loop.Module<HeroOnStage>().Hero is not { } hero
            || hero.GetInChildren<StateAnimator>() is not { } body)
            return;
        Turning.Towards(hero.Transform, sword.Transform.Position - hero.Transform.Position, 1);
        var moment = new Moment(sword);
        for (var at = 0f; at < Struggle; at += Pull)
            moment.At(at).React([body.Object], "fishPull").Do(sword, Verbs.Shake).Sound("ScaffoldShakes");
    }
}
