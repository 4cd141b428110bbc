using Engine.Scenes;
using Game.World;
using R3;

namespace Game.Units;

public static class InputProviderExtensions
{
    /// <summary>Nothing is taken there from who only looks round.</summary>
    /// <param name="isMeant">Standing there is enough. If not, he has to press the sign.</param>
    public static void AskAt(this IInputProvider input, TriggerZone zone, Func<bool> isMeant)
    {
        zone.IsMeant = isMeant;
        zone.IsPressed = () => input.Chosen == zone;
        zone.CanvasTriggerZone?.ButtonPay?.Clicked.Subscribe(_ => input.Choose(zone)).EndWith(zone);
    }
}
