/*
 * Shows a list of barracks from which soldiers can be ordered while the hero is on a gathering
 * ground. Entering the ground shows the view after a delay, and leaving it hides the view. Showing
 * runs Fill, which makes one item per barracks that is ready, and a refresh in every frame keeps
 * counts, buttons and progress current. Orders are written straight to the entity's production
 * queue.
 */
using Game.Battle;
using Game.Ui;
using Game.UiViews;
using R3;

namespace Showcase.Screens;

/// <summary>Orders soldiers one by one for the gathering ground that the hero stands on.</summary>
public sealed class UiSquadSelectViewPresenter(GameContext context, IProductionCharacterExecuteSystem training,
    IProduceZoneAddedReactiveSystem grounds) : UiPresenter<UiSquadSelectView>
{
    /// <summary>The camera is on its way meanwhile.</summary>
    private const double DelaySeconds = 0.8;

    /// <summary>
    /// Barracks that are being destroyed drop out of the group.
    /// </summary>
    private readonly Group<GameEntity> _barracks = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.ProductionCharacter).NoneOf(GameMatcher.Destroyed));

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        OnShow.Subscribe(_ => Fill()).AddTo(Disposables);
        grounds.OnInitZone.Subscribe(ground =>
        {
            // The view moves into the ground's own canvas if it has one, taking its place from
            // there. Otherwise it stays where it is.
            if (ground.ProduceZone.Data.Canvas is { } canvas)
                _view.Object.SetParent(canvas, keepWorldPlace: false);
        }).AddTo(Disposables);
        grounds.OnActivateZone.Subscribe(ground => ground.ProduceZone.Data.CameraDelay =
            _view.Loop.Timers.After(DelaySeconds, Show).EndWith(_view.Object)).AddTo(Disposables);
        grounds.OnDeactivateZone.Where(_ => IsShow()).Subscribe(_ => Hide()).AddTo(Disposables);
        // Runs for as long as the view object exists, also while it is hidden. Refresh returns at
        // once then.
        _view.Loop.Timers.EveryFrame(Refresh).EndWith(_view.Object);
    }

    private void Fill()
    {
        _view.CollectionCharacterSelectItem.Clear();
        using var _ = _barracks.GetEntities(out var barracks);
        // Readiness is tested only here, so barracks that become ready while the view is open
        // appear at the next showing.
        foreach (var entity in barracks.Where(training.ReadyForProduction))
        {
            var item = _view.CollectionCharacterSelectItem.AddItem();
            item.Entity = entity;
            item.ButtonSelect.Clicked.Subscribe(_ =>
            {
                // Checked again at the click, because things may have changed since the button was
                // last refreshed. Each accepted click adds one soldier to the queue.
                if (training.Check(entity))
                    entity.ProductionCharacter.QueueProduction++;
            }).EndWith(item.Object);
        }

        Refresh();
    }

    private void Refresh()
    {
        if (!IsShow())
            return;
        foreach (var item in _view.CollectionCharacterSelectItem.GetItems())
            Refresh(item);
    }

    private void Refresh(UiCharacterSelectItem item)
    {
        var (entity, orders) = (item.Entity, item.Entity.ProductionCharacter);
        var soldier = orders.Data.Character.Sample.CharacterData!;
        item.ImageIconCharacter.Picture = soldier.Icon;
        // A soldier without a price leaves the price display untouched.
        if (soldier.Price is { } price)
            item.Price.Set(price.Currency, price.Amount);
        (item.TextLevel.Value, item.TextCount.Value) =
            ($"{entity.BuildingView.BuildingView.Level}", $"{orders.QueueProduction}");
        item.Orders.Active = orders.QueueProduction > 0;
        // One check drives both: the button can be pressed and the slider is visible only while
        // another order is allowed.
        item.ButtonSelect.Interactable = item.Slider.Object.Active = training.Check(entity);
        item.Slider.Value = training.GetProgress(entity);
    }
}
