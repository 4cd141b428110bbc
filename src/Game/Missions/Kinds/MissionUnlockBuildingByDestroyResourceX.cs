using Game.Buildings;
using Game.Harvest;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Missions;

/// <summary>Clear the plot of a building.</summary>
[Kind(MissionTypes.UnlockBuildingByDestroyResourceX, To.Building)]
public sealed class MissionUnlockBuildingByDestroyResourceX(SignalBus signalBus, IBuildingsProvider buildingsProvider,
    ICharactersController charactersController, GameLoop loop) : CountingMission
{
    /// <summary>The player first reads what he is to do.</summary>
    private const float LookDelay = 1;

    private GameEntity? _building;

    private OcUnlockBuildingByDestroyResources Plot => _building!.UnlockBuildingByDestroyResources.Value;

    public override void SetProgress(float progress)
    {
    }

    public override void Dispose()
    {
        if (_building is { HasUnlockBuildingByDestroyResources: true })
            Plot.ShowBacklight(false);
        base.Dispose();
    }

    protected override int? ReadRequired()
    {
        _building = buildingsProvider.GetBuildingEntityByBuildingDataId(MissionData.ParamX);
        return _building is { HasUnlockBuildingByDestroyResources: true } ? Plot.Resources.Count : null;
    }

    protected override void Begin()
    {
        signalBus.Subscribe<SignalCollectedResourceDestroy>(Look).AddTo(Disposable);
        Look();
        if (IsComplete)
            return;
        Plot.ShowBacklight(true);
        loop.Timers.AfterUnscaled(LookDelay, () => Show(Indicator, isAsked: false)).AddTo(Disposable);
    }

    private void Look()
    {
        var left = Plot.Resources.Where(static thing => thing.Exists() && thing.CanCollect).ToArray();
        Count = _building!.BuildingView.BuildingView.Level > 0 ? Required : Required - left.Length;
        Report();
        if (IsComplete)
            return;
        var hero = charactersController.PlayerMain is { } unit && unit.Exists() ? unit.Transform.Position : Vector3.Zero;
        CreateIndicator(left.MinBy(thing => Vector3.DistanceSquared(hero, thing.Transform.Position))?.Transform);
    }
}
