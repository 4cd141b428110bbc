using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Winch that opens a gate when the hero stands next to it. The gate can't be destroyed in any other way.</summary>
public sealed class Winch : InjectedSceneComponent
{
    /// <summary>
    /// Seconds without an attack by the hero after which the archers on the gate shoot at soldiers as far as
    /// <see cref="LongRange"/>. Otherwise, soldiers who were sent into battle alone would wait there forever.
    /// </summary>
    private const float PatienceSeconds = 60;

    /// <summary>In world units.</summary>
    private const float LongRange = 25;

    private ICharactersController _charactersController = null!;
    private float _secondsWithoutHero;
    private float? _range;

    public required TriggerZone TriggerZone { get; init; }

    public required OcBuildingTarget Gate { get; init; }

    public void Construct(ICharactersController charactersController) => _charactersController = charactersController;

    protected override void OnCreated() => TriggerZone.OnActivateEvent += Open;

    protected override void OnUpdate()
    {
        if (Gate.Exists() && Gate.CurrentHealth > 0)
        {
            WatchSoldiers();
            return;
        }

        TriggerZone.Show(false);
        Enabled = false;
    }

    private void WatchSoldiers()
    {
        var areAlone = _charactersController is { HasBattleBegun: true, PlayerMain: not { IsFighting: true } }
            && _charactersController.Players.Any(static unit => unit is { IsMainPlayer: false, CanBattle: true });
        _secondsWithoutHero = areAlone ? _secondsWithoutHero + Clock.Delta : 0;
        // The range is 0 when all archers have fallen.
        if (Gate.Get<OcBuildingAttack>() is not { AttackDistance: > 0 } archers)
            return;
        _range ??= archers.AttackDistance;
        archers.SparesHero = _secondsWithoutHero >= PatienceSeconds;
        archers.AttackDistance = archers.SparesHero ? LongRange : _range.Value;
    }

    private void Open() => Gate.ApplyDamage(new DamageData(Gate.MaxHealth, null), isBaseTarget: true);
}
