using Engine.Tweens;
using Game.Controllers.Features;
using Game.Models.Features;
using Game.Services.Indicators;
using Game.UiViews;

namespace Game.Models.Missions;

/// <summary>
/// Something to be made of what the hero owns. Whoever has nothing fit for it, or can't pay, is led to where both are won.
/// </summary>
public abstract class EquipmentMission(IUiCharacterUpgradeViewPresenter equipment, IFeatureUnlockController features,
    IUiIndicatorService indicators, Harbour harbour)
    : WindowEventMission(() => equipment.Open(EFeatureUnlockType.Equipment), features, EFeatureUnlockType.Equipment, indicators)
{
    protected abstract bool CanBeDone { get; }

    public override Tween? FlyToTarget(Action? complete) =>
        !CanBeDone && harbour.Find() is { } place ? FlyToTarget(place, complete) : base.FlyToTarget(complete);
}
