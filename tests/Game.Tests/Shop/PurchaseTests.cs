/*
 * Checks that a bought pack is delivered exactly once, whatever interrupts the purchase. Two
 * things outlive a run: the saved game, kept as JSON in a string, and the ledger of purchases, a
 * real file in a temporary folder. Start plays a launch of the game by building a new loop and
 * level from both, and Buy sends one purchase through the store. Save takes the place of writing
 * the game; it can be made to fail, and it notes the state of both stores before and after.
 */
using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Tests.Tables;
using Game.Ui;
using Game.World;
using Newtonsoft.Json;

namespace Game.Tests.Shop;

/// <summary>Each run starts with the files that the previous one has left.</summary>
public sealed class PurchaseTests : IDisposable
{
    private const string Pack = "gems";

    private readonly string _folder = Directory.CreateTempSubdirectory("store-").FullName;
    private readonly List<string> _events = [];
    /// <summary>
    /// Snapshots of both stores in the order in which they were taken; the kill test uses the index
    /// as the number of steps done.
    /// </summary>
    private readonly List<(string Game, string Ledger)> _diskStates = [];
    /// <summary>
    /// Begins as an empty record, so the first Start has something to load.
    /// </summary>
    private string _savedGame = new GameDataVo().ToJson();
    private GameLoop? _loop;
    private GameDataVo _record = new();
    /// <summary>
    /// Start hands this to the new loop, so a change takes effect at the next launch.
    /// </summary>
    private DateTime _today = new(2030, 1, 1);
    private bool _canSave = true;

    private string Ledger => Path.Combine(_folder, "purchases.json");

    public void Dispose()
    {
        _loop?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// The discount is added to the price: 4.99 * 1.5 = 7.485, shown as 7.49, and 1200 * 1.25 =
    /// 1500. Without a discount or a price there is nothing to compare, and the text is empty.
    /// </summary>
    [Theory]
    [InlineData(4.99, 50, "7.49 EUR")]
    [InlineData(1200, 25, "1,500.00 EUR")]
    [InlineData(4.99, 0, "")]
    [InlineData(0, 100, "")]
    public void The_full_price_stands_beside_a_lower_one(double price, int discount, string fullPrice) =>
        Assert.Equal(fullPrice, new StoreProduct("", "", (decimal)price, "EUR").GetFullPrice(discount));

    [Fact]
    public void A_pack_is_given_saved_and_then_confirmed()
    {
        Buy(Start());
        Assert.Equal(["bought"], _events);
        Assert.Equal(50, CountSavedGems());
        Assert.Equal(Pack, Assert.Single(_record.PurchasesProductId));
        Assert.Contains("\"Pending\":[]", File.ReadAllText(Ledger));

        // Another launch must not deliver the confirmed pack a second time.
        Start();
        Assert.Equal(50, _record.Currencies["Gem"]);
    }

    [Fact]
    public void A_pack_can_be_bought_once_a_day()
    {
        var store = Start();
        Assert.True(store.GetProductById(Pack)!.IsAvailable);

        Buy(store);
        Assert.False(store.GetProductById(Pack)!.IsAvailable);

        // The second attempt on the same day ends as UserCancelled and adds no gems.
        Buy(store);
        Assert.Equal(["bought", "UserCancelled"], _events);
        Assert.Equal(50, CountSavedGems());
    }

    [Fact]
    public void Each_day_gives_a_pack_once_in_whatever_order_a_wrong_clock_brings_them()
    {
        // Days 1, 2 and 3 each sell once, and the returns to 1 and 2 are refused. Remembering just
        // the latest day would not be enough, nor would comparing with the previous launch.
        foreach (var day in new[] { 1, 2, 1, 3, 2 })
        {
            _today = new DateTime(2030, 1, day);
            Buy(Start());
        }

        Assert.Equal(["bought", "bought", "UserCancelled", "bought", "UserCancelled"], _events);
    }

    [Fact]
    public void A_purchase_is_delivered_at_the_next_start_if_the_game_was_killed_before_it_was_saved()
    {
        _canSave = false;
        Buy(Start());
        // The gems exist in memory only, as the failed save left the JSON unchanged.
        Assert.Equal(0, CountSavedGems());

        _canSave = true;
        // The saved game knows nothing of the purchase, so this delivery has to come from the
        // ledger.
        Start();
        Assert.Equal(50, CountSavedGems());
    }

    [Fact]
    public void A_purchase_survives_a_full_disk_and_a_change_of_level()
    {
        _canSave = false;
        Buy(Start());

        // The game goes on in another level.
        Start(_record);
        // The running record already has the gems, so the new level must not add them again
        // although the purchase isn't saved yet.
        Assert.Equal(50, _record.Currencies["Gem"]);

        _canSave = true;
        Start();
        Assert.Equal(50, CountSavedGems());
    }

    /// <summary>
    /// The game is killed before the purchase is recorded, after that, after the game is saved, and after the store has
    /// confirmed the purchase.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 50)]
    [InlineData(2, 50)]
    [InlineData(3, 50)]
    public void A_purchase_is_delivered_exactly_once_if_the_game_is_killed_at_any_step(int stepsBeforeKill, int expectedGems)
    {
        var store = Start();
        // This is state 0. Save adds state 1, with the purchase in the ledger but not in the game,
        // and state 2, with it in both. The call after Buy adds state 3, when the purchase is
        // confirmed.
        RecordDisk();
        Buy(store);
        RecordDisk();

        // Restores the files as they were at that moment.
        (_savedGame, var ledger) = _diskStates[stepsBeforeKill];
        File.WriteAllText(Ledger, ledger);

        // The first launch delivers what is pending, and the second would show a repeated
        // delivery.
        for (var restart = 0; restart < 2; restart++)
        {
            store = Start();
            Assert.Equal(expectedGems, _record.Currencies.GetValueOrDefault("Gem"));
        }

        // After state 0 this is the first sale of the day, and after the others it is refused, so
        // the total is 50 in all four cases.
        Buy(store);
        Assert.Equal(50, CountSavedGems());
        Assert.Contains("\"Pending\":[]", File.ReadAllText(Ledger));
    }

    [Fact]
    public void Nothing_is_sold_if_the_purchase_cant_be_recorded()
    {
        Log.ToConsole = false;
        var store = Start();

        // A directory with the name of the temporary file keeps the ledger from being written.
        var obstacle = Directory.CreateDirectory(Ledger + ".tmp");
        Buy(store);
        obstacle.Delete();
        Assert.Equal(0, CountSavedGems());

        Buy(store);
        // The failed attempt doesn't use up the daily purchase, so the second one succeeds.
        Assert.Equal(["Unknown", "bought"], _events);
        Assert.Equal(50, CountSavedGems());
    }

    /// <summary>
    /// Before the first purchase there may be no ledger, which is noted as an empty object.
    /// </summary>
    private void RecordDisk() => _diskStates.Add((_savedGame, File.Exists(Ledger) ? File.ReadAllText(Ledger) : "{}"));

    private void Buy(IPurchaseController store)
    {
        store.Purchase(Pack, _ => _events.Add("bought"), failure => _events.Add($"{failure.PurchaseFailureReason}"));
        // The callbacks may come later than the call, so half a second of virtual time lets them
        // arrive. Start must have created the loop.
        _loop!.RunVirtual(0.5);
    }

    private long CountSavedGems() =>
        JsonConvert.DeserializeObject<GameDataVo>(_savedGame)!.Currencies.GetValueOrDefault("Gem");

    /// <param name="runningGame">Saved data of a game that continues in another level. If null, the file is loaded.</param>
    private IPurchaseController Start(GameDataVo? runningGame = null)
    {
        _loop?.Dispose();
        _loop = new GameLoop(_today);
        _loop.Module<DataFolder>().Path = _folder;
        // Loading makes a new object, so unsaved changes are lost as in a killed game. A running
        // game keeps its object along with those changes.
        _record = runningGame ?? JsonConvert.DeserializeObject<GameDataVo>(_savedGame)!;

        var gemCurrency = new CurrencyData { Name = "Gem" };
        var gameData = new GameData(new Assets().With<IapData>().With<OffersData>());
        gameData.GetDataBase<IapData>().ConfigIAPTableData.Add(
            new() { ShopItemProductId = Pack, ShopItemCurrency = "Gem", ShopItemAmount = 50 });

        var level = new Container(_loop.Stage.Active);
        level.Bind(gameData);
        level.Bind(Fake.For<ISceneController>());
        level.Bind(Fake.For<IPurchaseHints>());
        level.Bind(Fake.For<ILocalizationProvider>((nameof(ILocalizationProvider.Get), "words")));
        level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record),
            (nameof(IGameDataController.GetCurrentGameDataForSaveOnly), _record)));
        level.Bind(Fake.For<IGameDataDao>((nameof(IGameDataDao.SaveImmediate), (GameDataVo record) => Save(record))));
        level.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.GetCurrencyDataById), gemCurrency),
            (nameof(ICurrencyController.AddCurrency),
                (CurrencyAmount amount, bool _, bool _, bool _) => AddGems(amount.Amount))));
        level.Bind<GameStateVoHolder>();
        level.Bind<PurchasesState>();
        level.Bind<LocalStore>();
        // Created when the level starts, so that purchases left by an earlier run are handled
        // without anyone asking for the controller.
        level.Bind<PurchaseController>().Eager();
        level.Start();

        level.Signals.Fire(new SignalLevelStart());
        level.Signals.Fire(new SignalLevelPrepareComplete());
        // Pending purchases are delivered during this time, so callers can check the gems right
        // after Start.
        _loop.RunVirtual(0.5);
        return level.Get<IPurchaseController>();
    }

    private void AddGems(long amount) => _record.Currencies["Gem"] = _record.Currencies.GetValueOrDefault("Gem") + amount;

    private bool Save(GameDataVo record)
    {
        if (!_canSave)
            return false;

        // Taken before the JSON is replaced, this snapshot catches the moment between recording
        // the purchase and saving the game. A failed save adds no snapshot.
        RecordDisk();
        _savedGame = record.ToJson();
        RecordDisk();
        return true;
    }
}
