using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>What a building needs to be built or raised in its own time.</summary>
/// <param name="Range">The hero can hurry the work from here.</param>
/// <param name="Starts">When the work on each building began, by its guid, in the saved game.</param>
/// <param name="SetIsRunning">The building knows that it is being worked on.</param>
/// <param name="Seconds">How long it takes; null if there is nothing to build, though a saved game may say so.</param>
/// <param name="TakeOver">Called when the player takes it over. Whoever is called ends the work.</param>
public sealed record ConstructionSite(GameEntity Entity, UiTimerBuildingView Timer, TriggerZone? Range,
    Dictionary<string, DateTime> Starts, Action<bool> SetIsRunning, Func<int?> Seconds,
    Action<ConstructionSite> TakeOver)
{
    public BuildingView View => Entity.BuildingView.BuildingView;

    /// <summary>The building takes its place.</summary>
    public void End()
    {
        Starts.Remove(View.Guid);
        SetIsRunning(false);
        if (Range is { } range)
            range.Object.Active = false;
        View.ShowConstructionView(false);
    }
}

/// <summary>
/// Lets buildings take their time. The start is saved, so the work goes on while the game is closed; when it is done, the
/// player takes the building over.
/// </summary>
public sealed class ConstructionTimer(ITimeProvider timeProvider, GameData gameData, SignalBus signalBus,
    IUiTimerSpeedUpPopupViewPresenter speedUp)
{
    private readonly Subject<TimerStartForBuilding> _onStartTimer = new();
    private readonly Dictionary<BuildingView, ConstructionSite> _sites = [];

    public Observable<TimerStartForBuilding> OnStartTimer => _onStartTimer;

    /// <summary>Null for a building that is there at once.</summary>
    /// <param name="describe">Called until there is a site.</param>
    public ConstructionSite? SiteOf(GameEntity entity, Func<GameEntity, ConstructionSite?> describe)
    {
        var view = entity.BuildingView.BuildingView;
        if (!_sites.TryGetValue(view, out var site) && (site = describe(entity)) is not null)
        {
            _sites.Add(view, site);
            Connect(site);
        }

        return site;
    }

    /// <summary>Null if nobody works there.</summary>
    public ConstructionWork? WorkOn(ConstructionSite? site)
    {
        if (site is null || !timeProvider.TryGetStart(site.Starts, site.View.Guid, out var start)
            || site.Seconds() is not { } seconds)
            return null;
        var end = start.AddSeconds(seconds);
        return new ConstructionWork(end, seconds, IsDone: end <= timeProvider.UtcNow);
    }

    /// <summary>Tells the same as <see cref="WorkOn"/> in single values.</summary>
    /// <returns>Whether nobody works there; then the work counts as done just now.</returns>
    public bool IsComplete(ConstructionSite? site, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime)
    {
        var work = WorkOn(site);
        (completeDateTime, totalTime, isTimerComplete) =
            work ?? new ConstructionWork(timeProvider.UtcNow, Seconds: 0, IsDone: true);
        return work is null;
    }

    public void Begin(ConstructionSite site)
    {
        // Whoever orders it once more doesn't begin anew.
        site.Starts.TryAdd(site.View.Guid, timeProvider.UtcNow);
        site.SetIsRunning(true);
        Restore(site);
        signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>Goes on with what was begun earlier.</summary>
    public bool Restore(ConstructionSite site)
    {
        if (WorkOn(site) is not { } work)
        {
            site.View.ShowConstructionView(false);
            site.SetIsRunning(false);
            return false;
        }

        if (site.Range is { } range)
            range.Object.Active = true;
        site.View.ShowConstructionView(true);
        if (work.IsDone)
        {
            OfferClaim(site);
            return true;
        }

        site.Timer.Object.Active = true;
        site.Timer.ButtonClaim.Object.Active = false;
        ShowSpeedUp(site);
        site.Timer.StartTimer(work.End, work.Seconds, () => OfferClaim(site));
        _onStartTimer.OnNext(new TimerStartForBuilding(work.End, work.Seconds, site.Entity));
        return true;
    }

    private void Connect(ConstructionSite site)
    {
        site.Timer.ButtonSpeedup.Clicked.Subscribe(_ => OfferSpeedUp(site)).EndWith(site.View);
        if (site.Range is not { } range)
            return;
        range.OnActivate.Merge(range.OnDeactivate).Subscribe(_ => ShowSpeedUp(site)).EndWith(range);
    }

    private void ShowSpeedUp(ConstructionSite site) =>
        site.Timer.ShowSpeedup(site.Range is { IsActive: true } && WorkOn(site) is { IsDone: false });

    private void OfferSpeedUp(ConstructionSite site)
    {
        var id = site.View.Guid;
        speedUp.Open(id, AdPlacement.AdRewardedTimeSkipBuild, seconds =>
        {
            if (!site.Starts.TryGetValue(site.View.Guid, out var start))
                return;
            site.Starts[site.View.Guid] = start.AddSeconds(-seconds);
            signalBus.Fire<SignalSaveGame>();
            Restore(site);
            if (WorkOn(site) is not { IsDone: false } left)
                speedUp.Close();
            else if (speedUp.IsActive(id))
                speedUp.StartTimer(left.End, left.Seconds);
        });
        if (WorkOn(site) is { } work)
            speedUp.StartTimer(work.End, work.Seconds);
    }

    private void OfferClaim(ConstructionSite site)
    {
        site.View.ShowConstructionViewComplete();
        if (gameData.buildTimeAutocomplete)
        {
            Finish(site);
            return;
        }

        var (timer, claim) = (site.Timer, site.Timer.ButtonClaim);
        timer.Object.Active = true;
        if (claim.Object.Active)
            return;
        claim.Object.Active = true;
        timer.ShowSpeedup(false);
        claim.Clicked.Take(1).Subscribe(_ => timer.ShowAnimationButtonClaim(() => Finish(site)));
    }

    /// <summary>The player takes the building over, however much there was to do.</summary>
    public static void Finish(ConstructionSite site)
    {
        site.Timer.ButtonClaim.Object.Active = false;
        site.Timer.Object.Active = false;
        site.View.ShowFxBuildClaim();
        site.TakeOver(site);
    }
}
