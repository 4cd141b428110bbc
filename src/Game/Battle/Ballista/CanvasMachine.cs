using Game.Rewards;
using Game.World;

namespace Game.Battle;

/// <summary>The sign of a ballista. It shows the price for using it, or the remaining cooldown.</summary>
public sealed class CanvasMachine : CanvasTriggerZone
{
    public required UiCanvasMachineView View { get; init; }
}

public sealed record UiCanvasMachineView : IPriceIcons
{
    /// <summary>Shown while the price is an advertisement or a ticket.</summary>
    public required SceneObject RewardedRoot { get; init; }

    /// <summary>Shown while it is free.</summary>
    public required SceneObject FreeRoot { get; init; }

    public required SceneObject RootIconCurrencyVideo { get; init; }

    public required SceneObject RootIconCurrencyTicket { get; init; }

    public required SceneObject RootLoaderAd { get; init; }

    public required Text TextCooldown { get; init; }

    public Image? ImageProgressBarZone { get; init; }
}
