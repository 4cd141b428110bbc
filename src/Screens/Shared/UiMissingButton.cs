using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Names a currency of which the player has too little for a price. A click shows where to get it.</summary>
public sealed class UiMissingButton : UiView
{
    public Button Button { get; set; } = null!;

    public Text Text { get; set; } = null!;

    /// <summary>Called when the button is clicked.</summary>
    public Action? ShowSource { get; set; }

    protected override void OnCreated() => Button.Clicked.Subscribe(_ => ShowSource?.Invoke()).EndWith(this);
}
