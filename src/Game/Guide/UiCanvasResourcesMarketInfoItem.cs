using Engine.Ui;
using Game.Ui;

namespace Game.Guide;

/// <summary>Says where missing goods come from.</summary>
public sealed class UiCanvasResourcesMarketInfoItem : UiView
{
    public Button Button { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    /// <summary>The hero still lacks some of it.</summary>
    public Func<bool>? IsNeeded { get; set; }
}
