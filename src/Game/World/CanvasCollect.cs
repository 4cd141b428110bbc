namespace Game.World;

/// <summary>The sign of a pile, which shows how much can be collected.</summary>
public sealed class CanvasCollect : CanvasTriggerZone
{
    public required UiCanvasCollectView View { get; init; }
}

public sealed record UiCanvasCollectView(Text TextTriggerZone, Image ImageIcon);
