using System.Diagnostics.CodeAnalysis;
using Game.Ui;

namespace Game.Guide;

/// <summary>A light around a button.</summary>
public sealed class UiTutorialBacklightIndicatorView : UiView
{
    /// <summary>What the hand touches.</summary>
    public RectTransform? HandPointRectTransform { get; set; }

    public RectTransform? HandRectTransform { get; set; }

    /// <summary>The hand stays when the lights are hidden for a while.</summary>
    public bool IsHandAlwaysShow { get; init; }

    [MemberNotNullWhen(true, nameof(HandPointRectTransform))]
    public bool NotNullHandPointRectTransform() => HandPointRectTransform is not null;
}
