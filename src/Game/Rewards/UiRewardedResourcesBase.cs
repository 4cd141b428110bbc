using Game.Ui;

namespace Game.Rewards;

/// <summary>Sign with the goods and the price of a cart.</summary>
public class UiRewardedResourcesBase : UiView, IPriceIcons
{
    private PartSwitch? _switch;

    /// <summary>The part that is shown and hidden.</summary>
    public SceneObject Body { get; set; } = null!;

    public SceneObject RootIconCurrencyVideo { get; set; } = null!;

    public SceneObject RootIconCurrencyTicket { get; set; } = null!;

    public SceneObject RootLoaderAd { get; set; } = null!;

    public Image IconReward { get; set; } = null!;

    public Text TextRewardAmount { get; set; } = null!;

    private PartSwitch Switch => _switch ??= new PartSwitch(Body);

    public void ShowWithAnimation() => Switch.Set(true);

    public void HideWithAnimation() => Switch.Set(false);

    public void HideWithOutAnimation() => Body.Active = false;
}
