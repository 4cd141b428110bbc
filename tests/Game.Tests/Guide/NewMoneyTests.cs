/*
 * Checks which explanation NewMoney offers next for the currencies in a purse. Next only names a
 * text, and SetTold marks it as told in the saved record. All objects that Meet creates within a
 * test share the purse and record, so a second one acts like a later session.
 */
using Engine.Composition;
using Game.Goods;
using Game.Guide;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using Support;

namespace Game.Tests.Guide;

public sealed class NewMoneyTests
{
    /// <summary>
    /// Only Gem qualifies at first: regular coins are left out, Wood has no text and Crown is at
    /// zero.
    /// </summary>
    private readonly Dictionary<string, long> _purse = new()
    {
        [GameData.REGULAR_COINS] = 5,
        ["Wood"] = 3,
        ["Crown"] = 0,
        ["Gem"] = 1,
    };

    private readonly GameDataVo _record = new();

    [Fact]
    public void Each_kind_of_money_is_explained_once_as_soon_as_he_has_some()
    {
        var money = Meet();
        Assert.Equal("currency_use_Gem", money.Next());
        money.SetTold("currency_use_Gem");
        Assert.Null(money.Next());

        _purse["Crown"] = 4;
        Assert.Equal("currency_use_Crown", money.Next());
        // Asking alone doesn't mark the text as told, so a new object offers Crown again, but no
        // longer Gem.
        Assert.Equal("currency_use_Crown", Meet().Next());

        money.SetTold("currency_use_Crown");
        Assert.Null(Meet().Next());
    }

    [Fact]
    public void Nobody_is_lectured_on_an_island() => Assert.Null(Meet(isIsland: true).Next());

    private NewMoney Meet(bool isIsland = false) => new(
        StandIn.For<ICurrencyController>((nameof(ICurrencyController.Currencies), _purse),
            (nameof(ICurrencyController.GetAmount), (object id) => _purse[(string)id])),
        StandIn.For<ILocalizationProvider>(
            (nameof(ILocalizationProvider.HasKey), (string key) => key != "currency_use_Wood")),
        StandIn.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record)),
        StandIn.For<ISceneController>((nameof(ISceneController.IsTravelLevel), isIsland)), new SignalBus());
}
