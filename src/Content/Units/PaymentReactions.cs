using Game.App;
using Game.Goods;
using Game.Tables;
using Game.World;
using R3;

namespace Content.Units;

/// <summary>Makes the hero smile and reach out when he gets coins, and hand something out when he pays.</summary>
internal sealed class PaymentReactions : InjectedSceneComponent
{
    private const float SmileSeconds = 2.2f;

    public void Construct(ICurrencyController currencyController)
    {
        currencyController.OnCurrencyAdd.Subscribe(gain =>
        {
            if (gain.Id != GameData.REGULAR_COINS || Loop.Module<HeroLocator>().Hero is not { } hero)
                return;

            hero.GetInChildren<Expression>()?.Show(Mood.Happy, SmileSeconds);
            hero.GetInChildren<GoodsGestures>()?.Catch();
        }).EndWith(this);

        currencyController.OnCurrencySpend.Subscribe(_ =>
            Loop.Module<HeroLocator>().Hero?.GetInChildren<GoodsGestures>()?.HandOut()).EndWith(this);
    }
}
