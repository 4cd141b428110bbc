using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>Where something is taken from the hero, he gives it by standing there.</summary>
public sealed class TakingZones(IInputProvider input)
{
    /// <summary>Whoever stands there and clicks on the open sign, or presses Enter, needn't wait.</summary>
    public void Connect(TriggerZone zone)
    {
        (zone.IsTaking, zone.IsChosen) = (true, () => input.Chosen == zone);
        zone.CanvasTriggerZone?.ButtonPay?.Clicked.Subscribe(_ =>
        {
            // While the camera shows him something else he only wants to see it end.
            if (input.IsMoveBlocked)
                return;
            input.Choose(zone);
            zone.Agree();
        }).EndWith(zone);
    }
}
