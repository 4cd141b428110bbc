using Content.Screens;
using Content.Theme;
using Game.Guide;
using Game.Ui;
using Game.World;

namespace Content.Places;

/// <summary>Stand beside a price that the hero can't pay: the ways to what is missing, and an offer of it.</summary>
internal static class PriceHints
{
    private static readonly Template<UiCanvasResourcesMarketInfoItem> SourceTemplate = new("Source", () => Source().Object);
    private static readonly Template<UiCanvasResourcesButtonRwItem> OfferTemplate = new("Offer", () => Offer().Object);

    public static UiCollection<UiCanvasResourcesMarketInfoItem> Sources() =>
        new() { CollectionTemplate = SourceTemplate };

    public static UiCollection<UiCanvasResourcesButtonRwItem> Offers() => new() { CollectionTemplate = OfferTemplate };

    /// <param name="isAsked">Whether the hero stands at the price: all at once they would be a heap.</param>
    public static Row Beside(UiCollection<UiCanvasResourcesMarketInfoItem> sources,
        UiCollection<UiCanvasResourcesButtonRwItem> offers, Func<bool> isAsked)
    {
        var fade = new FadeGroup();
        return new Row { Spacing = 14, Alignment = Side.Center }.Fitting().At(Side.Bottom, Side.BottomLeft, 0, 0)
            .And(fade, new OnlyWhenAsked(fade, isAsked), new UiBuildingNeedResources()).With(
                new Row { Spacing = 14, Alignment = Side.Center }.Fitting().And(sources),
                new Row { Alignment = Side.Center }.Fitting().And(offers));
    }

    /// <summary>Leads the eye there.</summary>
    private static UiCanvasResourcesMarketInfoItem Source()
    {
        var view = new UiCanvasResourcesMarketInfoItem();
        return view.Sized(140, 108).And(Motions.Part()).With(
            view.Button = Buttons.Of(Tone.Neutral, view.Icon = Pieces.Icon(76)).Stretched().With(
                Labels.Sign(Signs.Search, 54).At(Side.BottomRight, 10, -8)));
    }

    private static UiCanvasResourcesButtonRwItem Offer()
    {
        var view = new UiCanvasResourcesButtonRwItem { FadeGroup = new FadeGroup(), UiCurrencyView = Pieces.Amount(46) };
        view.Sized(260, 108).And(view.FadeGroup).With(
            view.Button = Buttons.Of(Tone.Reward, view.UiCurrencyView).Stretched());
        view.Body = view.RectOf();
        return view;
    }

    private sealed class OnlyWhenAsked(FadeGroup fade, Func<bool> isAsked) : SceneComponent
    {
        /// <summary>Seconds: whoever just walks across the stone asks for nothing.</summary>
        private const float Patience = 1.6f;

        private float _asked;

        protected override void OnUpdate()
        {
            _asked = isAsked() ? _asked + Clock.UnscaledDelta : 0;
            fade.Show(_asked > Patience);
        }
    }
}
