using System.Diagnostics.CodeAnalysis;
using Game.Ui;

namespace Game.Guide;

/// <summary>A highlight around a button.</summary>
public sealed class UiTutorialBacklightIndicatorView : UiView
{
    /// <summary>Where the hand points.</summary>
    public RectTransform? HandPointRectTransform { get; set; }

    public RectTransform? HandRectTransform { get; set; }

    /// <summary>Whether the hand stays visible when the highlights are hidden temporarily.</summary>
    public bool IsHandAlwaysShow { get; init; }

    [MemberNotNullWhen(true, nameof(HandPointRectTransform))]
    public bool NotNullHandPointRectTransform() => HandPointRectTransform is not null;
}
