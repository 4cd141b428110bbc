using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>Sets up trigger zones in which the hero pays or delivers something by standing there.</summary>
public sealed class PaymentZones(IInputProvider input)
{
    /// <summary>Lets the player click the sign or press Enter to pay at once, instead of waiting in the zone.</summary>
    public void Connect(TriggerZone zone)
    {
        (zone.TakesGoods, zone.IsChosen) = (true, () => input.Chosen == zone);
        zone.CanvasTriggerZone?.ButtonPay?.Clicked.Subscribe(_ =>
        {
            // While the camera shows something else, a click only ends that.
            if (input.IsMoveBlocked)
                return;
            input.Choose(zone);
            zone.SkipWait();
        }).EndWith(zone);
    }
}
