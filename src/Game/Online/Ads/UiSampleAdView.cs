namespace Game.Online;

/// <summary>A card that is shown instead of a real advertisement. It can be closed early like a break.</summary>
public sealed class UiSampleAdView : UiBreakView
{
    public required Text TextCaption { get; init; }

    /// <summary>Shows the name of the place to testers.</summary>
    public required Text TextPlace { get; init; }
}
