using System.Globalization;
using Game.Buildings;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// A mission to build or upgrade a building. The arrow points to the zone where it is paid, or to the source of missing goods
/// until the player can pay everything. The card of the mission lists the missing goods, and then shows the remaining time.
/// </summary>
public abstract class BuildingMission(IBuildingsProvider buildingsProvider) : CountingMission
{
    protected GameEntity? Building => field ??= buildingsProvider.GetBuildingEntityByBuildingDataId(MissionData.ParamX);

    protected BuildingView? View => Building?.Building;

    protected abstract Observable<Unit> PriceChanges { get; }

    protected abstract Observable<TimerStartForBuilding> TimerStarts { get; }

    /// <summary>The work on the building, or null if there is none.</summary>
    protected abstract ConstructionWork? Work { get; }

    /// <summary>The zone where the price is paid.</summary>
    protected abstract TriggerZone? Zone { get; }

    private Transform Site => Zone is { Object.IsActiveInHierarchy: true } zone ? zone.Transform : View!.Transform;

    public override string GetCaption() =>
        string.Format(CultureInfo.InvariantCulture, CaptionTemplate, View?.GetCaptionLocalize(NameLevel) ?? "");

    /// <summary>Returns what the player still has to pay, even before the mission starts.</summary>
    public IReadOnlyList<CurrencyAmount> GetUnpaidPrices()
    {
        if (View is not { } view || view.Level >= Required)
            return [];

        // Another mission comes first, for the level before.
        if (view.Level < Required - 1)
            return GetPrices();

        return view.HasBuildProcess || view.HasUpgradeProcess ? [] : GetPricesLeft();
    }

    /// <summary>Returns the full price in the missing currency of which the player has the least.</summary>
    public override CurrencyAmount? GetRewardForUiOffer()
    {
        var missing = GetPricesLeft()
            .Where(price => CurrencyController.GetAmount(price.Id) < price.Amount)
            .MinBy(price => CurrencyController.GetAmount(price.Id));
        return missing is null ? null : GetPrices().FirstOrDefault(price => price.Id == missing.Id);
    }

    /// <summary>Shows the building, even while the arrow leads to the goods for it.</summary>
    public override Tween? FlyToTarget(Action? complete) => FlyToTarget(Site, complete);

    // The progress is the level of the building.
    public override void SetProgress(float progress)
    {
    }

    /// <summary>The level whose name is shown, as buildings can have another name at higher levels.</summary>
    protected abstract int NameLevel { get; }

    protected abstract IReadOnlyList<CurrencyAmount> GetPrices();

    protected abstract IReadOnlyList<CurrencyAmount> GetPricesLeft();

    protected void TryCreateIndicator()
    {
        if (!IsComplete)
            PointToPayment(Work is null ? GetPricesLeft() : [], Site);
    }

    protected void WatchPayment()
    {
        SubscribeChangeIndicatorOffset(Building!);
        PriceChanges.Merge(CurrencyChanges).Subscribe(_ => UpdateLeftResources()).AddTo(Disposable);
        View!.Loop.Timers.Every(PileCheckSeconds, TryCreateIndicator).AddTo(Disposable);
        TimerStarts.Where(start => start.Entity == Building)
            .Subscribe(start => ShowTimer(start.CompleteDateTime, start.TotalTime)).AddTo(Disposable);

        UpdateLeftResources();
        if (Work is { IsDone: false } work)
            ShowTimer(work.End, work.Seconds);
    }

    private void UpdateLeftResources()
    {
        if (Work is not null)
            return;

        ShowResources(GetPricesLeft(), Zone);
        TryCreateIndicator();
    }

    private void ShowTimer(DateTime end, int seconds)
    {
        HideResources();
        StartTimer(end, seconds);
        TryCreateIndicator();
    }
}
