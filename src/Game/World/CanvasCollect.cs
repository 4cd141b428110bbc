namespace Game.World;

/// <summary>What there is to collect from a pile.</summary>
public sealed class CanvasCollect : CanvasTriggerZone
{
    public required UiCanvasCollectView View { get; init; }
}

public sealed record UiCanvasCollectView(Text TextTriggerZone, Image ImageIcon);
