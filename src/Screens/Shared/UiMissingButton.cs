using Game.Ui;

namespace Game.UiViews;

/// <summary>Names a currency of which the player has too little for a price. A click shows where to get it.</summary>
public sealed class UiMissingButton : UiView
{
    public Button Button { get; set; } = null!;

    public Text Text { get; set; } = null!;

    public string CurrencyId { get; set; } = "";

    /// <summary>Subscription of <see cref="SourceVisits"/> to the button.</summary>
    public IDisposable? Visit { get; set; }
}
