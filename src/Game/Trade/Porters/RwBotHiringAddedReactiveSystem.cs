/*
 * Switches each hiring post between two states, offer and work, and keeps its sign, timers and
 * porters in step. UpdatePost picks the state from the building level and the saved time of the
 * last hire, so a hire that is still running resumes after loading. From the offer, waiting in the
 * zone leads through AskOrHire to Hire, which saves the time and calls StartWork. When the
 * countdown completes, StartOffer runs again.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Trade;

/// <summary>
/// Lets the player hire a porter for a limited time. If that is free, a window asks for confirmation. Otherwise the price is
/// shown on the sign, and the hero only has to wait in the zone.
/// </summary>
public sealed class RwBotHiringAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    ICurrencyController currencyController,
    IAdController adController,
    IUiPorterOfferPresenter porterOffer,
    ITimerMainLevelController timerMainLevelController,
    IGameDataController gameDataController,
    AdsData adsData)
    : ABuildingRoleSystem(gameContext, GameMatcher.RwBotHiring), IInitializeSystem
{
    /// <summary>
    /// One hold serves all posts, which is why StopWaiting needs no entity.
    /// </summary>
    private readonly ZoneHold _hold = new();

    /// <summary>
    /// Last hire of each post, keyed by the Guid of its building.
    /// </summary>
    private Dictionary<string, RwBotHiringVo> Records => gameDataController.CurrentGameData.LevelVo.RwBotHiring;

    private long WorkTime => (long)adsData.RwTransportersDuration;

    private RewardOffer Reward => new(AdPlacement.AdRewardedHireTransporter, adController, signalBus);

    /// <summary>Whether the player has to watch an advertisement to hire the porter.</summary>
    private bool IsForAdvertisement => !Reward.IsFree && !currencyController.HasTickets();

    /// <summary>
    /// A free hire is completed here: AskOrHire only opens the window, and OnReward passes on the
    /// entity to hire for.
    /// </summary>
    public void Initialize() => porterOffer.OnReward.Subscribe(Hire);

    protected override void Connect(GameEntity entity)
    {
        var post = entity.RwBotHiring.Data;
        var building = entity.Building;
        building.OnLevelChange.Subscribe(_ => UpdatePost(entity)).EndWith(building);
        post.ActivateTriggerZone?.OnActivate.Subscribe(_ => StartWaiting(entity)).EndWith(building);
        post.ActivateTriggerZone?.OnDeactivate.Subscribe(_ => StopWaiting()).EndWith(building);
        post.ActivateUiTriggerZone?.OnActivate.Subscribe(_ => ShowInfo(post, !post.IsAtWork)).EndWith(building);
        post.ActivateUiTriggerZone?.OnDeactivate.Subscribe(_ => ShowInfo(post, false)).EndWith(building);

        if (entity.HasProductionResourcesTransportBot)
            Prepare(post, entity.ProductionResourcesTransportBot.Data);

        // Sets the state for the current level and saved hire, without waiting for a level change.
        UpdatePost(entity);
    }

    private static void Prepare(OcRwBotHiring post, OcProductionTransporterBot home)
    {
        // Without a spawn point in the level view, the home keeps the one it has.
        if (post.GetRwBotHiringLevelView()?.RootSpawnPoint is { } spawnPoint)
            home.SetSpawnPoint(spawnPoint.Transform);

        // Porters that are added while the time is running start to work at once.
        home.OnAddBot.Subscribe(porter => porter.SetCanBattle(post.IsAtWork)).EndWith(post);

        var sourcePile = home.CollectionZones.ElementAtOrDefault(0);
        var productPile = GetProductPile(home);
        BindIcons(sourcePile, post.UiRewardedCastlebotInfoView?.IconResourceSource);
        BindIcons(productPile, post.UiRewardedCastlebotInfoView?.IconResourceTarget);

        // The sign shows what the player gets in the end: the product of the workshop, if there is one.
        var signView = post.UiBotHiringView;
        BindIcons(productPile ?? sourcePile, signView?.IconResources, signView?.IconResourcesTimer);
    }

    /// <summary>Returns the pile of the first workshop to which the porter brings goods.</summary>
    private static OcCollectionZone? GetProductPile(OcProductionTransporterBot home)
    {
        // Only the first workshop counts. With an empty list the result is null, and the sign
        // shows the source pile instead.
        if (home.ResourceConverter is not [var workshop, ..])
            return null;

        return workshop is { HasEntity: true, Entity.HasBuildingCollectionZone: true }
            ? workshop.Entity.BuildingCollectionZone.Data
            : null;
    }

    /// <summary>Shows the goods of a pile in these icons. They can change with the level of the building.</summary>
    private static void BindIcons(OcCollectionZone? pile, params Image?[] icons)
    {
        if (pile is null)
            return;

        Show();
        pile.OnSetIconResource.Subscribe(_ => Show()).EndWith(pile);

        void Show()
        {
            // Views are optional, so icons can be null and are skipped. An icon keeps its picture
            // while the pile has none to offer.
            foreach (var icon in icons.OfType<Image>())
                icon.Picture = pile.IconResource ?? icon.Picture;
        }
    }

    private void UpdatePost(GameEntity entity)
    {
        var post = entity.RwBotHiring.Data;
        var building = entity.Building;
        var isOpen = building.Level > 0 && adsData.RwTransportersEnabled;

        // The view knows only closed (0) and open (1) here, whatever the actual building level is.
        building.LevelView.SetLevel(isOpen ? 1 : 0);
        post.ActivateTriggerZone?.Object.Active = isOpen;
        post.ActivateUiTriggerZone?.Object.Active = isOpen;
        post.UiBotHiringView?.Show(isOpen);
        if (!isOpen)
            return;

        // With a work time of 600, a hire 450 seconds ago leaves 150 and work resumes. One 700
        // seconds ago gives -100, which leads to the offer, as does a missing record.
        var remainingSeconds = Records.TryGetValue(building.Guid, out var record)
            ? WorkTime - timerMainLevelController.SecondsSince(record.LastUsedTime)
            : 0;
        if (remainingSeconds > 0)
            StartWork(entity, remainingSeconds);
        else
            StartOffer(entity);
    }

    private void StartOffer(GameEntity entity)
    {
        var post = entity.RwBotHiring.Data;
        var isReported = false;
        SetIsAtWork(entity, false);
        // A level change can start the offer again, so the previous refresh has to end first, or
        // two would run side by side.
        post.UpdateUiOfferDisposable?.Dispose();
        post.UpdateUiOfferDisposable = post.Loop.Timers.Every(1, Refresh).EndWith(post);
        Refresh();

        void Refresh()
        {
            // Repeated every second because tickets and the state of advertisements can change
            // while the offer stands. The report is made at most once per offer, at the first
            // refresh where an advertisement is needed.
            post.UiBotHiringView?.ShowCost(currencyController, adController, AdPlacement.AdRewardedHireTransporter);
            if (isReported || !IsForAdvertisement)
                return;

            isReported = true;
            Reward.ReportVisible();
        }
    }

    /// <summary>
    /// Called when the hero has entered the zone. He has to wait there for a moment to hire the porter.
    /// </summary>
    private void StartWaiting(GameEntity entity)
    {
        var post = entity.RwBotHiring.Data;
        // A second hire during work would charge the player again and overwrite the running
        // record.
        if (post.IsAtWork)
            return;

        _hold.Begin(post, adsData.RwTriggerActivateTime, ShowProgress, () => AskOrHire(entity), ReportClick);

        void ShowProgress(float progress) => post.UiBotHiringView?.IconProgressBar.Fill = progress;

        void ReportClick()
        {
            if (IsForAdvertisement)
                Reward.ReportClicked();
        }
    }

    private void AskOrHire(GameEntity entity)
    {
        // The order matters: a ticket is spent only if the hire isn't free, and an advertisement
        // is the last resort. IsForAdvertisement follows the same order.
        if (Reward.IsFree)
            porterOffer.Open(entity);
        else if (currencyController.TryPayTicket())
            Hire(entity);
        else
            Reward.Watch(RewardOffer.IfEarned(() => Hire(entity)));
    }

    /// <summary>
    /// Leaving the zone also closes the confirmation window, so a free hire has to be confirmed
    /// while the hero stands there.
    /// </summary>
    private void StopWaiting()
    {
        _hold.End();
        if (porterOffer.IsShow())
            porterOffer.Close();
    }

    private void Hire(GameEntity entity)
    {
        var record = new RwBotHiringVo { LastUsedTime = timerMainLevelController.TimePassedSeconds };
        // The record must be in place before the save signal, or the hire would be missing from
        // the save. It replaces an earlier record of the same building.
        Records[entity.Building.Guid] = record;
        signalBus.Fire<SignalSaveGame>();
        StartWork(entity, WorkTime);
    }

    /// <summary>
    /// Counts down the given seconds, which is the full work time after a hire or the remainder
    /// after loading. The bar starts empty in both cases.
    /// </summary>
    private void StartWork(GameEntity entity, long seconds)
    {
        var post = entity.RwBotHiring.Data;
        post.UpdateUiOfferDisposable?.Dispose();
        // A countdown left from an earlier call would otherwise run on beside the new one and
        // bring back the offer at its own end.
        post.ActivateTweenTimer?.Kill();
        post.ActivateTweenTimer = Change.Value(0f, 1f, seconds, progress => ShowTime(post, seconds, progress))
            .Eased(Ease.Linear).OnComplete(() => StartOffer(entity)).EndWith(post);
        SetIsAtWork(entity, true);
        ShowInfo(post, false);
    }

    /// <summary>
    /// Shows the matching half of the sign, clears the waiting progress, and starts or stops the
    /// porters that exist already. Porters added later get their state from the subscription in
    /// Prepare.
    /// </summary>
    private static void SetIsAtWork(GameEntity entity, bool isAtWork)
    {
        var post = entity.RwBotHiring.Data;
        post.IsAtWork = isAtWork;
        if (post.UiBotHiringView is { } view)
        {
            view.RootTimer.Active = isAtWork;
            view.RootOffer.Active = !isAtWork;
            view.IconProgressBar.Fill = 0;
        }

        if (!entity.HasProductionResourcesTransportBot)
            return;

        foreach (var porter in entity.ProductionResourcesTransportBot.Data.GetBots())
            porter.SetCanBattle(isAtWork);
    }

    private static void ShowTime(OcRwBotHiring post, long seconds, float progress)
    {
        if (post.UiBotHiringView is not { } view)
            return;

        view.IconProgressBarTimer.Fill = progress;
        // Rounding the elapsed time down makes the text change in whole seconds: at progress 0.26
        // of 120 seconds, 31.2 becomes 31 and 89 remain.
        view.TextTimer.Value = TimeProviderExtensions.GetTimerValue(seconds - MathF.Floor(progress * seconds));
    }

    private static void ShowInfo(OcRwBotHiring post, bool isVisible) =>
        post.UiRewardedCastlebotInfoView?.ShowAnimated(isVisible);
}
