using Game.Guide;
using Game.Ui;
using Game.World;

namespace Game.Missions;

/// <summary>
/// Something to be made of what the hero owns. Whoever has nothing fit for it, or can't pay, is led to the chests that
/// he has keys for, and then to where both are won.
/// </summary>
public abstract class EquipmentMission(IUiCharacterUpgradeViewPresenter equipment, IFeatureUnlockController features,
    IUiIndicatorService indicators)
    : WindowEventMission(() => equipment.Open(EFeatureUnlockType.Equipment), features, EFeatureUnlockType.Equipment, indicators)
{
    [Inject]
    private readonly IUiShopViewPresenter _shop = null!;

    [Inject]
    private readonly ShipToIslands _ship = null!;

    protected abstract bool CanBeDone { get; }

    private bool HasKey => CurrencyController.CurrencyData.Values.Any(currency =>
        currency.IsKey && CurrencyController.GetAmount(currency) > 0);

    public override Tween? FlyToTarget(Action? complete)
    {
        if (CanBeDone)
            return base.FlyToTarget(complete);
        if (!HasKey)
            return _ship.Find() is { } place ? FlyToTarget(place, complete) : base.FlyToTarget(complete);
        Light(MissionTypes.OpenXChests);
        _shop.Open();
        _shop.ScrollToChests();
        complete?.Invoke();
        return null;
    }
}
