using Game.Buildings;
using Game.Tests.Ui;

namespace Game.Tests.Guide;

public sealed class OfferButtonTests : IDisposable
{
    private readonly ScreenStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>After a payment, the sign with the price disappears, and returns with the price of the next level.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_offer_that_ended_with_its_sign_can_be_made_again(bool isOfferHiddenFirst)
    {
        var offer = new UiCanvasResourcesButtonRwItem { FadeGroup = new FadeGroup() };
        offer.Sized(100, 60).And(offer.FadeGroup);
        offer.Body = offer.RectOf();
        var sign = _stage.Canvas.Object.Add(new SceneObject("Sign"));
        sign.Add(offer.Object);

        offer.SetActive(false, useAnimation: false);
        offer.SetActive(true, useAnimation: true);
        _stage.Play(1);

        // The offer is hidden while its sign is still visible, or afterwards.
        sign.Active = isOfferHiddenFirst;
        offer.SetActive(false, useAnimation: true);
        sign.Active = false;
        _stage.Play();

        sign.Active = true;
        _stage.Play();
        Assert.False(offer.IsShow());

        offer.SetActive(true, useAnimation: true);
        _stage.Play(1);
        Assert.True(offer.IsShow());
        Assert.Equal(1, offer.FadeGroup.Alpha);
    }
}
