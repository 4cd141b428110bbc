using Engine.Scenes;
using Game.World;
using R3;

namespace Game.Units;

public static class InputProviderExtensions
{
    /// <summary>Nothing is taken there from who only looks round.</summary>
    /// <param name="hasNothing">There is nothing to press for him.</param>
    public static void AskAt(this IInputProvider input, TriggerZone zone, Func<bool>? hasNothing = null)
    {
        zone.IsPressed = () => input.Chosen == zone || hasNothing?.Invoke() == true;
        zone.CanvasTriggerZone?.ButtonPay?.Clicked.Subscribe(_ => input.Choose(zone)).EndWith(zone);
    }
}
