/*
 * Shows a panel at the assembly area where barracks take orders for soldiers. Activating a zone
 * shows it after a delay, which rebuilds one item for each barracks that is ready for production;
 * deactivating the zone hides it. A click only raises the barracks' QueueProduction. The items
 * learn of changes by reading the state again in every frame, not through events.
 */
using Game.Battle;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Orders soldiers one by one while the hero stands in the zone where they gather.</summary>
public sealed class UiSquadSelectViewPresenter(
    GameContext gameContext,
    IProductionCharacterExecuteSystem soldierTraining,
    IProduceZoneAddedReactiveSystem assemblyAreas)
    : UiPresenter<UiSquadSelectView>
{
    /// <summary>Time for the camera to arrive.</summary>
    private const double DelaySeconds = 0.8;

    /// <summary>
    /// Barracks marked as Destroyed don't match, so Fill creates no items for them.
    /// </summary>
    private readonly Group<GameEntity> _barracks = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.ProductionCharacter).NoneOf(GameMatcher.Destroyed));

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        OnShow.Subscribe(_ => Fill()).AddTo(Disposables);
        assemblyAreas.OnInitZone.Subscribe(zone =>
        {
            // Moves the panel to the canvas of the zone. Without a canvas, it keeps its parent.
            if (zone.ProduceZone.Data.Canvas is { } canvas)
                _view.Object.SetParent(canvas, keepWorldPlace: false);
        }).AddTo(Disposables);
        assemblyAreas.OnActivateZone.Subscribe(ShowAfterCamera).AddTo(Disposables);
        assemblyAreas.OnDeactivateZone.Where(_ => IsShow()).Subscribe(_ => Hide()).AddTo(Disposables);
        _view.Loop.Timers.EveryFrame(Refresh).EndWith(_view.Object);
    }

    private void ShowAfterCamera(GameEntity zone)
    {
        // The pending call is kept on the zone, so code that has the zone can still stop it before
        // the panel appears.
        zone.ProduceZone.Data.CameraDelay = _view.Loop.Timers.After(DelaySeconds, Show).EndWith(_view.Object);
    }

    private void Fill()
    {
        _view.CollectionCharacterSelectItem.Clear();
        // The result is disposed of when the method ends. The click handlers therefore capture
        // single entities and not the list.
        using var _ = _barracks.GetEntities(out var barracks);
        foreach (var entity in barracks.Where(soldierTraining.ReadyForProduction))
        {
            var item = _view.CollectionCharacterSelectItem.AddItem();
            item.Entity = entity;
            item.ButtonSelect.Clicked.Subscribe(_ =>
            {
                // Checked again at the click, as the state may have changed since the last
                // refresh. Each accepted click orders one soldier.
                if (soldierTraining.Check(entity))
                    entity.ProductionCharacter.QueueProduction++;
            }).EndWith(item.Object);
        }

        Refresh();
    }

    private void Refresh()
    {
        // This runs in every frame, so a hidden panel costs next to nothing.
        if (!IsShow())
            return;

        foreach (var item in _view.CollectionCharacterSelectItem.GetItems())
            Refresh(item);
    }

    private void Refresh(UiCharacterSelectItem item)
    {
        var entity = item.Entity;
        var production = entity.ProductionCharacter;
        var soldier = production.Data.Character.Sample.CharacterData!;
        item.ImageIconCharacter.Picture = soldier.Icon;
        // A soldier without a price leaves the price display untouched.
        if (soldier.Price is { } price)
            item.Price.Set(price.Currency, price.Amount);

        item.TextLevel.Value = $"{entity.Building.Level}";
        item.TextCount.Value = $"{production.QueueProduction}";
        item.Orders.Active = production.QueueProduction > 0;

        // The same check as in the click handler, so the button can be pressed only when an order
        // would be accepted.
        var canTrain = soldierTraining.Check(entity);
        item.Slider.Object.Active = canTrain;
        item.ButtonSelect.Interactable = canTrain;
        item.Slider.Value = soldierTraining.GetProgress(entity);
    }
}
