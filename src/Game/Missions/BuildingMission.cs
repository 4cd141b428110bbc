using System.Globalization;
using Game.Buildings;
using Game.Goods;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// The next step of one building: the arrow points to where it is paid, the card lists what is missing, and then how long
/// the work takes.
/// </summary>
public abstract class BuildingMission(IBuildingsProvider buildingsProvider) : CountingMission
{
    protected GameEntity? Building => field ??= buildingsProvider.GetBuildingEntityByBuildingDataId(MissionData.ParamX);

    protected BuildingView? View => Building?.BuildingView.BuildingView;

    protected abstract Observable<Unit> PriceChanges { get; }

    protected abstract Observable<TimerStartForBuilding> TimerStarts { get; }

    /// <summary>Null if nobody works on the building.</summary>
    protected abstract ConstructionWork? Work { get; }

    /// <summary>Where it is paid.</summary>
    protected abstract TriggerZone? Zone { get; }

    private Transform Place => Zone is { Object.IsActiveInHierarchy: true } zone ? zone.Transform : View!.Transform;

    public override string GetCaption() =>
        string.Format(CultureInfo.InvariantCulture, CaptionTemplate, View?.GetCaptionLocalize(NameLevel) ?? "");

    /// <summary>The whole price of what the player has least of, and not enough.</summary>
    public override CurrencyAmount? GetRewardForUiOffer() => GetPricesLeft()
        .Where(left => CurrencyController.GetAmount(left.Id) < left.Amount)
        .MinBy(left => CurrencyController.GetAmount(left.Id)) is { } missing
            ? GetPrices().FirstOrDefault(price => price.Id == missing.Id)
            : null;

    // The building itself is the progress.
    public override void SetProgress(float progress)
    {
    }

    /// <summary>Buildings may be called differently at higher levels.</summary>
    protected abstract int NameLevel { get; }

    protected abstract IReadOnlyList<CurrencyAmount> GetPrices();

    protected abstract IReadOnlyList<CurrencyAmount> GetPricesLeft();

    protected void Point()
    {
        if (!IsComplete)
            CreateIndicator(Place);
    }

    protected void WatchStep()
    {
        SubscribeChangeIndicatorOffset(Building!);
        PriceChanges.Merge(PurseChanges).Subscribe(_ => ShowPrices()).AddTo(Disposable);
        TimerStarts.Where(start => start.Entity == Building)
            .Subscribe(start => ShowTimer(start.CompleteDateTime, start.TotalTime)).AddTo(Disposable);
        ShowPrices();
        Point();
        if (Work is { IsDone: false } work)
            ShowTimer(work.End, work.Seconds);
    }

    private void ShowPrices()
    {
        if (Work is null)
            ShowResources(GetPricesLeft(), Zone);
    }

    private void ShowTimer(DateTime end, int seconds)
    {
        HideResources();
        StartTimer(end, seconds);
        Point();
    }
}
