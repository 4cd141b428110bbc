using Engine.Scenes;
using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>A bundle with its price: in its own window, or in the shop.</summary>
public sealed class UiOfferView : UiView
{
    public Text TextTitle { get; set; } = null!;

    public Text? TextDescription { get; set; }

    public Button ButtonBuy { get; set; } = null!;

    public Text TextPriceReal { get; set; } = null!;

    /// <summary>Only offers for a while have it.</summary>
    public SceneObject RootTimer { get; set; } = null!;

    public Text TextTimer { get; set; } = null!;

    public UiCollection<UiProductItemView> ProductCollection { get; set; } = null!;
}

/// <summary>Something that is in the bundle.</summary>
public sealed class UiProductItemView : UiView
{
    public SlotRewardCommonView Slot { get; set; } = null!;

    public Text? NameText { get; set; }
}
