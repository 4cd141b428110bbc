using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Places;
using Game.Rewards;
using Game.Units;
using Game.World;
using R3;

namespace Content.Outposts;

/// <summary>
/// A sword in a stone. A hero who stays beside it pulls it out. He then has more health and deals more damage on this
/// island.
/// </summary>
public static class WeaponStand
{
    /// <summary>Seconds until the sword comes out.</summary>
    private const float TotalSeconds = 1.2f;

    /// <summary>Seconds between two pulls.</summary>
    private const float PullInterval = 0.6f;

    /// <summary>Half the width of the zone, in world units.</summary>
    private const float HalfWidth = 1.7f;

    /// <summary>
    /// Distance from the sword at which the hero stops when he is sent there, in world units. That way both are visible.
    /// </summary>
    private const float StandDistance = 1.5f;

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

        var trigger = new TriggerZone { UseStopToActivateTimer = true, StopToActivateTime = TotalSeconds };
        var zone = ZoneStone.Area("Weapon zone", trigger, new Vector2(2 * HalfWidth), center: new(-StandDistance, 0));
        zone.OnWaitStart.Subscribe(_ => PullSword(sword));
        zone.OnActivateEvent = () => new Moment(zone.Object).At(0).Sound("StarShow")
            .Show(MomentEffects.StarBorn, sword.Transform.Position + Vector3.UnitY);

        var weapon = new OcRwWeapon
        {
            ActivateTriggerZone = zone,
            WeaponData = assets.Get<WeaponData>("Game/Weapons/SwordCrown"),
        };
        return Outpost.Build("WeaponStand", [sword], [weapon],
            [Outpost.Solid(Props.WeaponStand), zone.Object.At(StandDistance, 0)]);
    }

    private static void PullSword(SceneObject sword)
    {
        if (sword.Stage.Loop.Module<HeroLocator>().Hero is not { } hero
            || hero.GetInChildren<StateAnimator>() is not { } body)
        {
            return;
        }

        Turning.Towards(hero.Transform, sword.Transform.Position - hero.Transform.Position, fraction: 1);
        var moment = new Moment(sword);
        for (var seconds = 0f; seconds < TotalSeconds; seconds += PullInterval)
        {
            moment.At(seconds).React([body.Object], UnitAnimations.FishPull)
                .Play(sword, ObjectClips.Shake).Sound("ScaffoldShakes");
        }
    }
}
