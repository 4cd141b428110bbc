using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>How far a sale has come.</summary>
public sealed class UiTradeProgressView : UiView
{
    public Image ImageProgress { get; set; } = null!;
}
