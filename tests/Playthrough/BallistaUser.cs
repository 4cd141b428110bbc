using Content.Tests.Play;
using Game.Battle;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>Fires the ballista whenever that costs nothing.</summary>
internal sealed class BallistaUser(HomePlayer player)
{
    private const string Zone = "Ballista zone";

    /// <summary>Number of shots that did damage.</summary>
    public int Hits { get; private set; }

    /// <summary>Whether the hero is at the ballista. He takes hold of it automatically when he comes near.</summary>
    public bool IsAiming => player.Has("Marker");

    public bool CanFire => player.Has(Zone) && player.All<OcBallista>().Exists(ballista => ballista.HasEntity
        && player.GetService<IBallistaAddedReactiveSystem>().CheckCooldown(ballista.Entity, out _));

    /// <summary>Walks to the ballista and fires all its shots.</summary>
    public void Fire()
    {
        player.WalkTo(player.PositionOf(Zone));
        if (player.Until(() => IsAiming, 6))
            Shoot();
    }

    /// <summary>
    /// Fires all shots, as the ballista can't be left before: first at the building nearest to the marker, then at the
    /// densest group of enemies.
    /// </summary>
    public void Shoot()
    {
        var building = GetBuildings().MinBy(target => Vector3.Distance(target.Transform.Position, player.PositionOf("Marker")));
        for (var bolts = player.All<OcBallista>()[0].BulletCount; bolts > 0; bolts--)
        {
            player.AimAt(building is { CurrentHealth: > 0 }
                ? building.Transform.Position
                : FindDensestGroup() ?? player.PositionOf("Marker") + Vector3.UnitZ);

            // The panel closes when the last enemy is defeated.
            if (!player.Until(() => player.Shown<UiBallistaView>() is { } panel && player.CanPress(panel.ButtonAttack), 5))
                return;

            var healthBefore = GetEnemyHealth();
            player.Press<UiBallistaView>(static panel => panel.ButtonAttack, atMost: 5);
            player.Play(2.5);
            if (GetEnemyHealth() < healthBefore)
                Hits++;
        }

        player.Until(() => !IsAiming, 10);
    }

    private Vector3? FindDensestGroup()
    {
        var ballista = player.All<OcBallista>()[0];
        var radius = ballista.AttackSettings!.SplashRange;
        List<Vector3> targets =
        [
            .. GetEnemies().Select(static enemy => enemy.Transform.Position),
            .. GetBuildings().Select(static building => building.Transform.Position),
        ];
        var reachable = targets.FindAll(CanHit);
        return reachable.Count == 0
            ? null
            : reachable.MaxBy(target => targets.Count(other => Vector3.Distance(target, other) < radius));

        bool CanHit(Vector3 target) => ballista.TargetBounds.Any(box =>
            MathF.Abs(target.X - box.Center.X) < box.Size.X / 2 && MathF.Abs(target.Z - box.Center.Z) < box.Size.Z / 2);
    }

    private float GetEnemyHealth() =>
        GetEnemies().Sum(static enemy => enemy.Health.Value) + GetBuildings().Sum(static target => target.CurrentHealth);

    private IEnumerable<CharacterView> GetEnemies() => player.All<CharacterView>()
        .Where(static unit => unit is { HasInit: true, IsEnemy: true, Object.Active: true });

    private IEnumerable<OcBuildingTarget> GetBuildings() => player.All<OcBuildingTarget>()
        .Where(static target => target is { CurrentHealth: > 0, Object.IsActiveInHierarchy: true });
}
