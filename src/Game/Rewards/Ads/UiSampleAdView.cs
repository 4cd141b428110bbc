namespace Game.Rewards;

/// <summary>A card in the place of an advertisement. It ends as a rest does.</summary>
public sealed class UiSampleAdView : UiRestView
{
    public required Text TextCaption { get; init; }

    /// <summary>The name of the placement: testers look for it.</summary>
    public required Text TextPlace { get; init; }
}
