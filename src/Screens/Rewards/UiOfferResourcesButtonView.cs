using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>Offers goods at the edge of the screen, for a while.</summary>
public sealed class UiOfferResourcesButtonView : UiView
{
    private PartSwitch? _switch;

    public Button ButtonSelect { get; set; } = null!;

    public UiCurrencyView CurrencyView { get; set; } = null!;

    /// <summary>Runs out with the time that is left.</summary>
    public Slider Slider { get; set; } = null!;

    /// <summary>It appears and leaves to be seen.</summary>
    public bool IsWanted
    {
        get;
        set => (_switch ??= new PartSwitch(ButtonSelect.Object)).Set(field = value);
    }
}
