using Game.Rewards;

namespace Game.World;

/// <summary>What a visit to the ballista costs, or how long it still rests.</summary>
public sealed class CanvasMachine : CanvasTriggerZone
{
    public required UiCanvasMachineView View { get; init; }
}

public sealed record UiCanvasMachineView : ICostSign
{
    /// <summary>Shown while it takes an advertisement or a ticket.</summary>
    public required SceneObject RewardedRoot { get; init; }

    /// <summary>Shown while it costs nothing.</summary>
    public required SceneObject FreeRoot { get; init; }

    public required SceneObject RootIconCurrencyVideo { get; init; }

    public required SceneObject RootIconCurrencyTicket { get; init; }

    public required SceneObject RootLoaderAd { get; init; }

    public required Text TextCooldown { get; init; }

    public Image? ImageProgressBarZone { get; init; }
}
