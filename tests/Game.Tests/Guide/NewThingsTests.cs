using Engine.Composition;
using Game.Equipment;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using Support;

namespace Game.Tests.Guide;

public sealed class NewThingsTests
{
    /// <summary>
    /// At first only Gem has something to tell: regular coins are left out, Wood has no text and
    /// Crown is at zero.
    /// </summary>
    private readonly Dictionary<string, long> _purse = new()
    {
        [GameData.REGULAR_COINS] = 5,
        ["Wood"] = 3,
        ["Crown"] = 0,
        ["Gem"] = 1,
    };

    private readonly GameDataVo _record = new();
    private int _rods;

    [Fact]
    public void Each_kind_of_money_and_each_tool_is_explained_once_as_soon_as_he_has_some()
    {
        var things = Meet();
        Assert.Equal("currency_use_Gem", things.Next());
        things.SetTold("currency_use_Gem");
        Assert.Null(things.Next());

        _purse["Crown"] = 4;
        Assert.Equal("currency_use_Crown", things.Next());
        // A text counts as told only after SetTold, so a new object repeats Crown, while Gem stays
        // told through the record.
        Assert.Equal("currency_use_Crown", Meet().Next());

        things.SetTold("currency_use_Crown");
        Assert.Null(Meet().Next());

        // All money has been explained by now, so only the new rod can be the answer.
        _rods = 1;
        Assert.Equal("item_use_Rod", Meet().Next());
    }

    [Fact]
    public void Nobody_is_lectured_on_an_island() => Assert.Null(Meet(isIsland: true).Next());

    private NewThings Meet(bool isIsland = false) => new(
        StandIn.For<ICurrencyController>((nameof(ICurrencyController.Currencies), _purse),
            (nameof(ICurrencyController.GetAmount), (object id) => _purse[(string)id])),
        StandIn.For<ICharactersController>(),
        StandIn.For<IInventoryItemsProvider>((nameof(IInventoryItemsProvider.GetItemsId), (string[])["Rod"]),
            (nameof(IInventoryItemsProvider.GetItemCountById), (object _) => _rods)),
        StandIn.For<ICollectedResourceController>(),
        StandIn.For<ILocalizationProvider>(
            (nameof(ILocalizationProvider.HasKey), (string key) => key != "currency_use_Wood")),
        StandIn.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record)),
        StandIn.For<ISceneController>((nameof(ISceneController.IsTravelLevel), isIsland)), new SignalBus());
}
