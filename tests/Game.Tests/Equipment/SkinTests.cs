/*
 * Checks how skins are unlocked and worn: paid with coins, with a ticket in place of an
 * advertisement, or by a number of advertisements watched. The constructor fills the skin table
 * and fakes a purse that always has enough coins and holds one ticket. Tests call the controller
 * and read the purse's fields or the shared record.
 */
using Game.Equipment;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Tests.Tables;
using Game.Units;

namespace Game.Tests.Equipment;

/// <summary>
/// Uses a jester skin for coins, a cape for one advertisement, and a crown for five that were watched anywhere.
/// </summary>
public sealed class SkinTests : TinyGame
{
    private readonly GameDataVo _record = new();
    private readonly SkinsController _skins;
    private int _ticketCount = 1;
    private long _spentCoins;

    public SkinTests()
    {
        FillTable<SkinsData>(static table => table.TableData.AddRange(
        [
            new() { SkinID = "jester", Model = "HeroJester", UnlockCurrency = "Coin", UnlockCurrencyValue = 100 },
            new() { SkinID = "cape", Model = "HeroCape", UnlockRW = 1 },
            new() { SkinID = "crown", Model = "HeroCrown", UnlockRW = 5 },
        ]));
        // HasCurrency is always true, so a second purchase can't fail for lack of coins. Tickets
        // do run out, because spending one lowers the count that HasTickets reads.
        var currencies = Fake.For<ICurrencyController>(
            (nameof(ICurrencyController.HasCurrency), true),
            (nameof(ICurrencyController.HasTickets), () => _ticketCount > 0),
            (nameof(ICurrencyController.SpendTicketReward), () => _ticketCount--),
            (nameof(ICurrencyController.SpendCurrency), (CurrencyAmount amount, bool _) => _spentCoins += amount.Amount));
        _skins = new SkinsController(new SignalBus(), GameData, Fake.For<ICharactersController>(), currencies,
            Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record)));
    }

    [Fact]
    public void A_skin_is_paid_once()
    {
        _skins.SkinUnlockForCurrency("jester");
        // The second call must notice that the skin is already owned: the total stays at 100
        // instead of 200.
        _skins.SkinUnlockForCurrency("jester");

        Assert.Equal(100, _spentCoins);
        Assert.True(_skins.IsAvailable("jester"));
    }

    [Fact]
    public void One_ticket_is_as_good_as_one_advertisement()
    {
        Log.ToConsole = false;
        Assert.False(_skins.SkinUnlockIfRwCondition("cape"));

        _skins.SkinSpendTicket("cape");
        Assert.True(_skins.SkinUnlockIfRwCondition("cape"));

        // The cape took the only ticket, so this call must not add a view for the crown.
        _skins.SkinSpendTicket("crown");
        Assert.Equal(0, _skins.GetRwAccumulatedViews("crown"));
    }

    [Fact]
    public void Advertisements_count_wherever_they_were_watched()
    {
        // The crown needs five views. The common count alone decides here, as none was recorded
        // for the crown itself: four are too few, five are enough.
        _record.RwCommonAccumulatedViews = 4;
        Assert.False(_skins.SkinUnlockIfRwCondition("crown"));

        _record.RwCommonAccumulatedViews = 5;
        Assert.True(_skins.SkinUnlockIfRwCondition("crown"));
    }

    [Fact]
    public void What_the_hero_wears_is_remembered()
    {
        Assert.Equal("", _skins.GetCurrentSkinId());

        _skins.ApplySkin("cape");
        // The record keeps the name of the model, not the id of the skin, so the id has to be
        // found through the table.
        Assert.Equal("HeroCape", _record.PlayerMainSkinName);
        Assert.Equal("cape", _skins.GetCurrentSkinId());

        // A number added after the model's name doesn't keep the skin from being found.
        Assert.Equal("crown", _skins.GetIdFromModel("HeroCrown (2)"));
    }
}
