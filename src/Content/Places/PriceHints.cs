using Content.Screens;
using Content.Theme;
using Game.Buildings;
using Game.Ui;
using Game.World;

namespace Content.Places;

/// <summary>
/// Hints beside a price that the hero can't pay: buttons that show where to get what is missing, and an offer to get it at
/// once.
/// </summary>
internal static class PriceHints
{
    private static readonly Template<UiCanvasResourcesMarketInfoItem> SourceTemplate = new("Source", () => CreateSource().Object);
    private static readonly Template<UiCanvasResourcesButtonRwItem> OfferTemplate = new("Offer", () => CreateOffer().Object);

    public static UiCollection<UiCanvasResourcesMarketInfoItem> Sources() =>
        new() { CollectionTemplate = SourceTemplate };

    public static UiCollection<UiCanvasResourcesButtonRwItem> Offers() => new() { CollectionTemplate = OfferTemplate };

    /// <param name="isAsked">Whether the hero is at this price. The hints of several prices at once would be confusing.</param>
    public static Row Beside(UiCollection<UiCanvasResourcesMarketInfoItem> sources,
        UiCollection<UiCanvasResourcesButtonRwItem> offers, Func<bool> isAsked)
    {
        var fade = new FadeGroup();
        return new Row { Spacing = 14, Alignment = Side.Center }.Fitting().At(Side.Bottom, Side.BottomLeft, 0, 0)
            .And(fade, new OnlyWhenAsked(fade, isAsked), new UiBuildingNeedResources()).With(
                new Row { Spacing = 14, Alignment = Side.Center }.Fitting().And(sources),
                new Row { Alignment = Side.Center }.Fitting().And(offers));
    }

    /// <summary>Builds a button that shows the player a source.</summary>
    private static UiCanvasResourcesMarketInfoItem CreateSource()
    {
        var view = new UiCanvasResourcesMarketInfoItem();
        return view.Sized(140, 108).And(Motions.Pop()).With(
            view.Button = Buttons.Of(Tone.Neutral, view.Icon = Elements.Icon(76)).Stretched().With(
                Labels.Icon(UiIcons.Search, 54).At(Side.BottomRight, 10, -8)));
    }

    private static UiCanvasResourcesButtonRwItem CreateOffer()
    {
        var view = new UiCanvasResourcesButtonRwItem { FadeGroup = new FadeGroup(), UiCurrencyView = Elements.Amount(46) };
        view.Sized(260, 108).And(view.FadeGroup).With(
            view.Button = Buttons.Of(Tone.Reward, view.UiCurrencyView).Stretched());
        view.Body = view.RectOf();
        return view;
    }

    private sealed class OnlyWhenAsked(FadeGroup fade, Func<bool> isAsked) : SceneComponent
    {
        /// <summary>Seconds until the hints appear, so that they don't when the hero only walks past.</summary>
        private const float DelaySeconds = 1.6f;

        private float _secondsAsked;

        protected override void OnUpdate()
        {
            _secondsAsked = isAsked() ? _secondsAsked + Clock.UnscaledDelta : 0;
            fade.Show(_secondsAsked > DelaySeconds);
        }
    }
}
