using Game.App;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>A building that takes time to be built or upgraded.</summary>
/// <param name="SpeedUpZone">The zone in which the hero can speed up the construction.</param>
/// <param name="StartTimes">Start times of all constructions by the guid of the building. Part of the saved game.</param>
/// <param name="SetIsRunning">Tells the building whether it is under construction.</param>
/// <param name="GetSeconds">
/// Returns the construction time in seconds. Null if there is nothing to build, even though the saved game has a start time.
/// </param>
/// <param name="OnClaim">Called when the player claims the building. It has to call End, at once or later.</param>
public sealed record ConstructionSite(
    GameEntity Entity,
    UiTimerBuildingView TimerView,
    TriggerZone? SpeedUpZone,
    Dictionary<string, DateTime> StartTimes,
    Action<bool> SetIsRunning,
    Func<int?> GetSeconds,
    Action<ConstructionSite> OnClaim)
{
    public BuildingView View => Entity.Building;

    /// <summary>Ends the construction and replaces the scaffolding by the building.</summary>
    public void End()
    {
        StartTimes.Remove(View.Guid);
        SetIsRunning(false);
        SpeedUpZone?.Object.Active = false;
        View.ShowConstructionView(false);
    }
}

/// <summary>
/// Runs constructions that take time. The start times are saved, so constructions continue while the game is closed. When
/// one is finished, the player can claim the building.
/// </summary>
public sealed class ConstructionTimer(ITimeProvider timeProvider, GameData gameData, SignalBus signalBus,
    IUiTimerSpeedUpPopupViewPresenter speedUpPopup)
{
    private readonly Subject<TimerStartForBuilding> _onStartTimer = new();
    private readonly Dictionary<BuildingView, ConstructionSite> _sites = [];

    public Observable<TimerStartForBuilding> OnStartTimer => _onStartTimer;

    /// <summary>Returns the construction site of a building, or null if it is finished at once.</summary>
    /// <param name="createSite">Called every time until it doesn't return null.</param>
    public ConstructionSite? GetSite(GameEntity entity, Func<GameEntity, ConstructionSite?> createSite)
    {
        var view = entity.Building;
        if (_sites.TryGetValue(view, out var knownSite))
            return knownSite;

        if (createSite(entity) is not { } newSite)
            return null;

        _sites.Add(view, newSite);
        Connect(newSite);
        return newSite;
    }

    /// <summary>Returns the current construction, or null if there is none.</summary>
    public ConstructionWork? GetConstruction(ConstructionSite? site)
    {
        if (site is null || !timeProvider.TryGetStart(site.StartTimes, site.View.Guid, out var start)
            || site.GetSeconds() is not { } seconds)
        {
            return null;
        }

        var end = start.AddSeconds(seconds);
        return new ConstructionWork(end, seconds, IsDone: end <= timeProvider.UtcNow);
    }

    /// <summary>Returns the values of <see cref="GetConstruction"/> separately.</summary>
    /// <returns>True if there is no construction. The values are then those of one that is finished now.</returns>
    public bool IsComplete(ConstructionSite? site, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime)
    {
        var work = GetConstruction(site);
        (completeDateTime, totalTime, isTimerComplete) =
            work ?? new ConstructionWork(timeProvider.UtcNow, Seconds: 0, IsDone: true);
        return work is null;
    }

    public void Begin(ConstructionSite site)
    {
        // TryAdd, since a second call must not restart the construction.
        site.StartTimes.TryAdd(site.View.Guid, timeProvider.UtcNow);
        site.SetIsRunning(true);
        TryContinue(site);
        signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>Continues a construction that was started before. Returns false if there is none.</summary>
    public bool TryContinue(ConstructionSite site)
    {
        if (GetConstruction(site) is not { } work)
        {
            site.View.ShowConstructionView(false);
            site.SetIsRunning(false);
            return false;
        }

        site.SpeedUpZone?.Object.Active = true;
        site.View.ShowConstructionView(true);
        if (work.IsDone)
        {
            OfferClaim(site);
            return true;
        }

        site.TimerView.Object.Active = true;
        site.TimerView.ButtonClaim.Object.Active = false;
        ShowSpeedUp(site);
        site.TimerView.StartTimer(work.End, work.Seconds, () => OfferClaim(site));
        _onStartTimer.OnNext(new TimerStartForBuilding(work.End, work.Seconds, site.Entity));
        return true;
    }

    private void Connect(ConstructionSite site)
    {
        site.TimerView.ButtonSpeedup.Clicked.Subscribe(_ => OfferSpeedUp(site)).EndWith(site.View);
        if (site.SpeedUpZone is not { } uiZone)
            return;

        uiZone.OnActivate.Merge(uiZone.OnDeactivate).Subscribe(_ => ShowSpeedUp(site)).EndWith(uiZone);
    }

    private void ShowSpeedUp(ConstructionSite site) =>
        site.TimerView.ShowSpeedup(site.SpeedUpZone is { IsActive: true } && GetConstruction(site) is { IsDone: false });

    private void OfferSpeedUp(ConstructionSite site)
    {
        var id = site.View.Guid;
        speedUpPopup.Open(id, AdPlacement.AdRewardedTimeSkipBuild, SkipTime);
        if (GetConstruction(site) is { } work)
            speedUpPopup.StartTimer(work.End, work.Seconds);

        void SkipTime(int seconds)
        {
            if (!site.StartTimes.TryGetValue(id, out var start))
                return;

            site.StartTimes[id] = start.AddSeconds(-seconds);
            signalBus.Fire<SignalSaveGame>();
            TryContinue(site);
            if (GetConstruction(site) is not { IsDone: false } remainingWork)
                speedUpPopup.Close();
            else if (speedUpPopup.IsActive(id))
                speedUpPopup.StartTimer(remainingWork.End, remainingWork.Seconds);
        }
    }

    private void OfferClaim(ConstructionSite site)
    {
        site.View.ShowConstructionViewComplete();
        if (gameData.buildTimeAutocomplete)
        {
            Finish(site);
            return;
        }

        var timerView = site.TimerView;
        var claimButton = timerView.ButtonClaim;
        timerView.Object.Active = true;
        if (claimButton.Object.Active)
            return;

        claimButton.Object.Active = true;
        timerView.ShowSpeedup(false);
        claimButton.Clicked.Take(1).Subscribe(_ => timerView.ShowAnimationButtonClaim(() => Finish(site)));
    }

    /// <summary>Claims the building, even if the construction isn't finished.</summary>
    public static void Finish(ConstructionSite site)
    {
        site.TimerView.ButtonClaim.Object.Active = false;
        site.TimerView.Object.Active = false;
        site.View.ShowFxBuildClaim();
        site.OnClaim(site);
    }
}
