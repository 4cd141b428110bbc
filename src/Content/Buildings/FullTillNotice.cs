using Game.App;
using Game.Trade;
using Game.Ui;
using Game.Workshops;

namespace Content.Buildings;

/// <summary>Shows a sign while a shop has goods that nobody buys, because its till is full.</summary>
internal sealed class FullTillNotice(OcShopBase shop, UiBuildingFullWarningView sign) : InjectedSceneComponent
{
    public void Construct(ILocalizationSetter localizationSetter) => localizationSetter.InitLocalizable(sign);

    protected override void OnUpdate() => sign.Object.Active = shop.FullTill is not null && shop.Stock.Sum > 0;
}
