using System.Numerics;
using Engine.Composition;
using Engine.Loop;
using Engine.Scenes;
using Game.Battle;
using Game.Units;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// An arrow shows what to do on an island: call to arms, open a gate, burn the infirmary, find the next raiders, pull down what is left,
/// take the castle.
/// </summary>
public sealed class BattleGuide(SignalBus signalBus, ISceneController sceneController, ICharactersController charactersController,
    ITargetIndicatorsController indicators, IUiBattleActivateViewPresenter battle,
    ITargetBuildingProvider buildings, Scene scene, GameLoop loop) : IInitialize
{
    private const double SecondsBetween = 0.4;

    /// <summary>Units within which the player sees the raiders himself.</summary>
    private const float InSight = 9;

    /// <summary>The same for a sign on the ground: he stands before it.</summary>
    private const float Arrived = 3;

    private const float OverHeads = 2.2f;

    private bool _hasBegun;
    private Winch? _winch;

    /// <summary>How many places on the way to the winch this hero has passed. Whoever takes his place begins anew.</summary>
    private (SceneComponent? Hero, int Passed) _way;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelStart>(Begin);
    }

    private void Begin()
    {
        battle.OnBattleActivate.Subscribe(_ => _hasBegun = true);
        _winch = loop.Stage.Find<Winch>();
        var mark = scene.Add(new SceneObject("Next target"));
        var arrow = indicators.CreateIndicatorCommon(mark.Transform);
        loop.Timers.Every(SecondsBetween, () => Point(mark.Transform, arrow)).EndWith(mark);
    }

    private void Point(Transform mark, TargetIndicatorBase arrow)
    {
        var target = charactersController.PlayerMain is { } hero && hero.Exists() ? Next(hero.Transform.Position) : null;
        arrow.Show(target is not null);
        if (target is { } place)
            mark.Position = place;
    }

    private Vector3? Next(Vector3 hero)
    {
        if (!_hasBegun)
            return Beyond(Arrived, loop.Stage.Find<StartBattleTriggerZone>()?.TriggerZone);
        // His army waits before the gate.
        if (_winch is { TriggerZone.Object.IsActiveInHierarchy: true } winch)
            return Round(winch, hero) ?? Beyond(Arrived, winch.TriggerZone);
        var standing = buildings.GetEnemyTarget(isEnemy: true);
        // Until it burns, the fallen come back.
        if (Nearest(standing.Where(static building => building.Entity.HasBuildingSquadRepair)) is { } infirmary)
            return Beyond(Arrived, infirmary, OverHeads);
        if (Nearest(charactersController.Enemies) is { } raider)
            return Beyond(InSight, raider, OverHeads);
        // The castle can't be taken before.
        return Nearest(standing) is { } building
            ? Beyond(Arrived, building, OverHeads)
            : Beyond(Arrived, loop.Stage.Find<CompleteLevelTriggerZone>()?.TriggerZone);

        SceneComponent? Nearest(IEnumerable<SceneComponent> targets) => targets
            .Where(static target => target is { Object.IsActiveInHierarchy: true })
            .MinBy(target => Vector3.DistanceSquared(target.Transform.Position, hero));

        Vector3? Beyond(float distance, SceneComponent? target, float up = 0) =>
            target is { Object.IsActiveInHierarchy: true } && Vector3.Distance(target.Transform.Position, hero) > distance
                ? target.Transform.Position + new Vector3(0, up, 0)
                : null;
    }

    /// <summary>Straight ahead stands the wall: he has to be led round it.</summary>
    private Vector3? Round(Winch winch, Vector3 hero)
    {
        if (_way.Hero != charactersController.PlayerMain)
            _way = (charactersController.PlayerMain, 0);
        // He may have found a shorter way.
        for (var i = winch.Way.Count - 1; i >= _way.Passed; i--)
        {
            if (Vector3.Distance(winch.Way[i], hero) < Arrived)
                _way.Passed = i + 1;
        }

        return _way.Passed < winch.Way.Count ? winch.Way[_way.Passed] : null;
    }
}
