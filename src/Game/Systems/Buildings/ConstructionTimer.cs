using Engine.Composition;
using Engine.Scenes;
using Game.Controllers.Ads;
using Game.Models.Buildings;
using Game.Models.GameZones;
using Game.Settings;
using Game.Signals;
using Game.UiViews;
using ProjectContext;
using R3;

namespace Game.Systems.Buildings;

/// <summary>What a building needs to be built or raised in its own time.</summary>
/// <param name="Range">The hero can hurry the work from here.</param>
/// <param name="Starts">When the work on each building began, by its guid, in the saved game.</param>
/// <param name="SetIsRunning">The building knows that it is being worked on.</param>
/// <param name="Seconds">How long it takes; null if there is nothing to build, though a saved game may say so.</param>
/// <param name="Complete">Called when the player takes it over. Whoever is called ends the work.</param>
public sealed record ConstructionSite(GameEntity Entity, UiTimerBuildingView Timer, TriggerZone? Range,
    Dictionary<string, DateTime> Starts, Action<bool> SetIsRunning, Func<int?> Seconds, Action Complete)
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

    public Observable<TimerStartForBuilding> OnStartTimer => _onStartTimer;

    /// <returns>Whether nothing is being worked on.</returns>
    public bool IsIdle(ConstructionSite? site, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime)
    {
        (isTimerComplete, completeDateTime, totalTime) = (true, timeProvider.UtcNow, 0);
        if (site is null || !timeProvider.TryGetStart(site.Starts, site.View.Guid, out var start)
            || site.Seconds() is not { } seconds)
            return true;
        totalTime = seconds;
        completeDateTime = start.AddSeconds(totalTime);
        isTimerComplete = completeDateTime <= timeProvider.UtcNow;
        return false;
    }

    public void Begin(ConstructionSite site)
    {
        site.Starts[site.View.Guid] = timeProvider.UtcNow;
        site.SetIsRunning(true);
        Restore(site);
        signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>Goes on with what was begun earlier.</summary>
    public bool Restore(ConstructionSite site)
    {
        if (IsIdle(site, out var isTimerComplete, out var completeDateTime, out var totalTime))
        {
            site.View.ShowConstructionView(false);
            site.SetIsRunning(false);
            return false;
        }

        if (site.Range is { } range)
            range.Object.Active = true;
        site.View.ShowConstructionView(true);
        if (isTimerComplete)
        {
            OfferClaim(site);
            return true;
        }

        site.Timer.Object.Active = true;
        site.Timer.ButtonClaim.Object.Active = false;
        site.Timer.ShowSpeedup(site.Range is { IsActive: true });
        site.Timer.StartTimer(completeDateTime, totalTime, () => OfferClaim(site));
        _onStartTimer.OnNext(new TimerStartForBuilding(completeDateTime, totalTime, site.Entity));
        return true;
    }

    /// <summary>Once for each site: its button begins to work.</summary>
    public void Connect(ConstructionSite site)
    {
        site.Timer.ButtonSpeedup.Clicked.Subscribe(_ => OfferSpeedUp(site)).EndWith(site.View);
        site.Range?.OnActivate.Subscribe(_ => site.Timer.ShowSpeedup(!IsIdle(site, out var isOver, out var _, out var _)
            && !isOver)).EndWith(site.Range);
        site.Range?.OnDeactivate.Subscribe(_ => site.Timer.ShowSpeedup(false)).EndWith(site.Range);
    }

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
            if (IsIdle(site, out var isOver, out var end, out var total) || isOver)
                speedUp.Close();
            else if (speedUp.IsActive(id))
                speedUp.StartTimer(end, total);
        });
        if (!IsIdle(site, out _, out var completeDateTime, out var totalTime))
            speedUp.StartTimer(completeDateTime, totalTime);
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

    private static void Finish(ConstructionSite site)
    {
        site.Timer.ButtonClaim.Object.Active = false;
        site.Timer.Object.Active = false;
        site.View.ShowFxBuildClaim();
        site.Complete();
    }
}
