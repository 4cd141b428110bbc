using Game.Ui;

namespace Game.Rewards;

/// <summary>Sign that shows the price of a porter, or the remaining time of a hired one.</summary>
public sealed class UiBotHiringView : UiView, IPriceIcons
{
    public SceneObject RootOffer { get; set; } = null!;

    public SceneObject RootTimer { get; set; } = null!;

    public Image IconResources { get; set; } = null!;

    public SceneObject RootIconCurrencyVideo { get; set; } = null!;

    public SceneObject RootIconCurrencyTicket { get; set; } = null!;

    public SceneObject RootLoaderAd { get; set; } = null!;

    public SceneObject? RootIsFree { get; set; }

    public Image IconProgressBar { get; set; } = null!;

    public Text TextTimer { get; set; } = null!;

    public Image IconResourcesTimer { get; set; } = null!;

    public Image IconProgressBarTimer { get; set; } = null!;
}
