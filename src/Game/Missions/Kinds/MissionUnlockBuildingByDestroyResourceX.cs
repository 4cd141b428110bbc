using Game.Buildings;
using Game.Harvest;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>A mission to clear the plot of a building.</summary>
[Kind(MissionTypes.UnlockBuildingByDestroyResourceX, ReferenceKind.Building)]
public sealed class MissionUnlockBuildingByDestroyResourceX(SignalBus signalBus, IBuildingsProvider buildingsProvider,
    ICharactersController charactersController, PresentationQueue presentationQueue) : CountingMission
{
    /// <summary>Seconds before the camera shows the plot, so that the player can read the card first.</summary>
    private const float CameraDelay = 1;

    /// <summary>The building whose plot has to be cleared. Found when the required count is read.</summary>
    private GameEntity? _building;

    private OcUnlockBuildingByDestroyResources Plot => _building!.UnlockBuildingByDestroyResources.Value;

    // The progress is the number of objects that are already cleared away.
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
        signalBus.Subscribe<SignalCollectedResourceDestroy>(CheckPlot).AddTo(Disposable);
        CheckPlot();
        if (IsComplete)
            return;

        Plot.ShowBacklight(true);
        presentationQueue.Add(Presentation.News, () => MoveCameraTo(Indicator, isAsked: false), CameraDelay).AddTo(Disposable);
    }

    private void CheckPlot()
    {
        var remaining = Plot.Resources.Where(static resource => resource.Exists() && resource.CanCollect).ToArray();
        Count = _building!.Building.Level > 0 ? Required : Required - remaining.Length;
        Report();
        if (IsComplete)
            return;

        var hero = charactersController.PlayerMain;
        var position = hero.Exists() ? hero.Transform.Position : Vector3.Zero;
        var nearest = remaining.MinBy(resource => Vector3.DistanceSquared(position, resource.Transform.Position));
        CreateIndicator(nearest?.Transform);
    }
}
