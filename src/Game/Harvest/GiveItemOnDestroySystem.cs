/*
 * Reacts to entities that become destroyed and hands their contents to the player. For each one,
 * Execute announces it through OnGive, applies items, skins and currencies through the reward
 * controller and plays equip animations where wanted. The same rewards are then shown, either as
 * indicators in the world or in a popup that can be delayed. The reward is granted at once in both
 * cases; a delay affects just the popup.
 */
using Game.Equipment;
using Game.Goods;
using Game.Rewards;
using Game.World;
using R3;

namespace Game.Harvest;

/// <summary>Gives the player the contents of objects that he collects.</summary>
// Has to run in the same frame, because destroyed entities are removed at its end.
[RunsAfter(typeof(DestroyWhenPlayerStayTimeSystem))]
public sealed class GiveItemOnDestroySystem(
    GameContext gameContext,
    IRewardController rewardController,
    SignalBus signalBus,
    PresentationQueue presentationQueue,
    IUiCharItemReceivedInfoViewPresenter receivedItemsPopup,
    IEquipmentAnimationService equipmentAnimationService) : ReactiveSystem<GameEntity>(gameContext), IDisposable
{
    private readonly Subject<GameEntity> _onGive = new();
    /// <summary>
    /// Holds the delayed popup that is waiting. Assigning another one disposes the previous one,
    /// and disposing the system cancels the last.
    /// </summary>
    private readonly SerialDisposable _delayedPopup = new();

    public Observable<GameEntity> OnGive => _onGive;

    public void Dispose() => _delayedPopup.Dispose();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Destroyed);

    protected override bool Filter(GameEntity entity) => entity is { IsDestroyed: true, HasGiveItemOnDestroy: true };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            // Observers are called before the rewards are applied, so they still see the player's
            // state without them.
            _onGive.OnNext(entity);
            var contents = entity.GiveItemOnDestroy.Values;
            var rewards = new RewardsListItem();
            // The list collects what is shown to the player. Currencies are copied here because
            // ApplyRewardCurrencies doesn't receive the list, while items and skins enter it
            // through the calls that apply them.
            rewards.Currencies.AddRange(contents.Currencies);
            rewardController.ApplyRewardItems(contents.Items, rewards);
            rewardController.ApplyRewardSkins(contents.Skins, rewards);
            rewardController.ApplyRewardCurrencies(contents.Currencies);

            foreach (var item in contents.Items.Where(static item => item.PlayEquipAnimation))
                equipmentAnimationService.PlayWeaponEquip(item.Name);
            if (contents.NotificationType == ENotificationType.Indicator)
                ShowIndicators(entity, contents, rewards);
            else
                ShowPopup(contents.ShowWindowDelay, rewards);
        }
    }

    private void ShowIndicators(GameEntity entity, GiveItemOnDestroyValues contents, RewardsListItem rewards)
    {
        // The entity's own transform is read only if no indicator transform is set. Filter doesn't
        // require one, so an entity without it needs IndicatorTransform.
        var position = (contents.IndicatorTransform ?? entity.Transform.Value).Position;
        foreach (var currency in rewards.Currencies)
            signalBus.Fire(SignalShowItemIndicator.Currency(currency, position));
        foreach (var (id, count) in rewards.Items)
            signalBus.Fire(new SignalShowItemIndicator(EItemCategoryType.Item, id, position, count));
        foreach (var (id, count) in rewards.Skins)
            signalBus.Fire(new SignalShowItemIndicator(EItemCategoryType.Skin, id, position, count));
    }

    private void ShowPopup(float delay, RewardsListItem rewards)
    {
        // A popup without delay isn't stored, so it neither replaces a waiting one nor is
        // cancelled by Dispose.
        var popup = presentationQueue.Add(Presentation.Card,
            () => receivedItemsPopup.OpenRewardsListItem(rewards, close: null), delay);

        // If several objects are collected within the delay, only the popup of the last one is shown.
        if (delay > 0)
            _delayedPopup.Disposable = popup;
    }
}
