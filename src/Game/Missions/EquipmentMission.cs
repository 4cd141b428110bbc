using Game.Guide;
using Game.Ui;

namespace Game.Missions;

/// <summary>
/// A mission to merge or upgrade equipment. If the player has no suitable items or can't pay, he is sent to the chests if he
/// has a key, and otherwise to the ship, as he can win both on islands.
/// </summary>
public abstract class EquipmentMission(
    IUiCharacterUpgradeViewPresenter characterUpgradeWindow,
    IFeatureUnlockController featureUnlockController,
    IUiIndicatorService uiIndicatorService)
    : WindowEventMission(() => characterUpgradeWindow.Open(EFeatureUnlockType.Equipment), featureUnlockController,
        EFeatureUnlockType.Equipment, uiIndicatorService)
{
    [Inject]
    private readonly IUiShopViewPresenter _shop = null!;

    [Inject]
    private readonly ShipToIslands _ship = null!;

    /// <summary>Whether the player has suitable items and can pay.</summary>
    public abstract bool CanBeDone { get; }

    private bool HasKey => CurrencyController.CurrencyData.Values.Any(currency =>
        currency.IsKey && CurrencyController.GetAmount(currency) > 0);

    public override Tween? FlyToTarget(Action? complete)
    {
        if (CanBeDone)
            return base.FlyToTarget(complete);
        if (!HasKey)
            return _ship.Find() is { } shipZone ? FlyToTarget(shipZone, complete) : base.FlyToTarget(complete);

        HighlightButtons(MissionTypes.OpenXChests);
        _shop.Open();
        _shop.ScrollToChests();
        complete?.Invoke();
        return null;
    }
}
