using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>A hand that points at a button.</summary>
public sealed class UiAccentHandView : UiView
{
    public RectTransform Hand { get; set; } = null!;

    /// <summary>The whole screen.</summary>
    public Button ButtonClose { get; set; } = null!;
}
