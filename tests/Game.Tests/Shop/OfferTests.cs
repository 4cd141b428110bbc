using Game.App;
using Game.Entities;
using Game.Online;
using Game.Saves;
using Game.Shop;
using R3;

namespace Game.Tests.Shop;

public sealed class OfferTests : IDisposable
{
    private static readonly OfferVo[] Offers =
    [
        Offer("Day", EOfferDurationType.Temporary) with { Duration = 60 },
        Offer("Small", EOfferDurationType.Permanent) with { CategoryId = "group", Priority = 1 },
        Offer("Large", EOfferDurationType.Permanent) with { CategoryId = "group", Priority = 2 },
        Offer("Once", EOfferDurationType.OneShot),
        Offer("NoAds", EOfferDurationType.Permanent),
        Offer("First", EOfferDurationType.Permanent) with { ProductId = "shared" },
        Offer("Second", EOfferDurationType.Permanent) with { ProductId = "shared" },
    ];

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly GameDataVo _record = new();
    private readonly List<string> _given = [];
    private readonly Subject<PurchaseStatus> _purchases = new();
    private bool _isInterrupted;
    private DateTime _now = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private Container _level = null!;
    private float _step;

    public OfferTests() => Open();

    private OfferContext Context => _level.Get<OfferContext>();

    private string Active
    {
        get
        {
            using var _ = _level.Get<IOfferUtils>().GetActiveOffers(out var offers);
            return string.Join(' ', offers.Select(static offer => offer.Guid.Value).Order());
        }
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void An_offer_runs_out_also_while_the_game_is_closed_but_not_under_the_players_eyes()
    {
        Begin("Day");
        Context.OpenEntity!.IsOpen = false;
        Step(20);
        Assert.Equal(40, Context.GetEntityWithGuid("Day")!.TimeReminder.Seconds);

        Open();
        Step(1);
        Assert.Equal(39, Context.GetEntityWithGuid("Day")!.TimeReminder.Seconds);
        Assert.False(Context.IsOpen);

        Context.GetEntityWithGuid("Day")!.IsWaitShow = true;
        Step(45);
        Assert.Equal("Day", Active);

        Context.OpenEntity!.IsOpen = false;
        Step(1);
        Assert.Equal("", Active);
        Assert.Empty(_record.Offers);

        Begin("Day");
        _now = _now.AddSeconds(60);
        Open();
        Step(1);
        Assert.Equal("", Active);
        Assert.Empty(_record.Offers);
    }

    [Fact]
    public void Of_a_group_the_best_is_offered_and_one_can_be_bought()
    {
        Begin("Small");
        Assert.Equal("Small", Active);

        Begin("Large");
        Assert.Equal("Large", Active);

        Buy("Large");
        Assert.Equal("", Active);
        Assert.Equal("Large", string.Join(' ', _given));

        Begin("Small");
        Assert.Equal("", Active);
    }

    [Fact]
    public void What_was_paid_is_given_once_whenever_the_game_ended()
    {
        // The game was killed after the payment was saved, but before the bundle was given.
        _record.PurchasesProductId.Add("Day");
        Open();
        Step(1);
        Step(1);
        Assert.Equal(["Day"], _given);

        Buy("Small");
        Open();
        Step(1);
        Assert.Equal(["Day", "Small"], _given);
    }

    [Fact]
    public void Of_two_offers_at_the_same_price_the_player_gets_the_one_that_he_sees()
    {
        foreach (var offer in (string[])["Second", "First"])
        {
            Begin(offer);
            Buy("shared");
        }

        Open();
        Step(1);
        Assert.Equal(["Second", "First"], _given);
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "Once")]
    public void An_offer_for_a_moment_is_gone_when_its_window_closes(bool isPaid, string given)
    {
        Begin("Once");
        Assert.Empty(_record.Offers);

        Context.OpenEntity!.IsOpen = false;
        if (isPaid)
            Buy("Once");
        Step(1);
        Assert.Equal("", Active);
        Assert.Equal(given, string.Join(' ', _given));
    }

    [Fact]
    public void The_removal_of_advertisements_is_only_sold_where_there_are_any()
    {
        Begin("NoAds");
        Assert.Equal("", Active);

        _isInterrupted = true;
        Begin("NoAds");
        Assert.Equal("NoAds", Active);
    }

    [Fact]
    public void An_offer_that_has_become_a_lasting_one_goes_on()
    {
        _record.Offers.Add(new OfferStateVo("Small", 1));
        Open();
        Step(1);

        Assert.Equal("Small", Active);
    }

    [Fact]
    public void An_edited_start_makes_no_offer_longer_however_often_the_game_is_started()
    {
        _record.Offers.Add(new OfferStateVo("Day", long.MaxValue));
        Open();
        Step(1);
        Assert.Equal("Day", Active);

        Step(30);
        Open();
        Step(30);
        Assert.Equal("", Active);
        Assert.Empty(_record.Offers);
    }

    private static OfferVo Offer(string id, EOfferDurationType duration) => new()
    {
        Enabled = true,
        Id = id,
        ProductId = id,
        DurationType = duration,
        Categories = [new() { Products = [new() { Content = id }] }],
    };

    private void Begin(string id)
    {
        _level.Get<GameCommandBuffer>().CreateNewOffer(id);
        Step(0);
        Step(0);
    }

    private void Buy(string id)
    {
        _record.PurchasesProductId.Add(id);
        _purchases.OnNext(new PurchaseStatus(id, ""));
        Step(0);
    }

    private void Step(float seconds)
    {
        _now = _now.AddSeconds(seconds);
        _step = seconds;
        var systems = _level.Get<IReadOnlyList<ISystem>>();
        foreach (var system in systems.OfType<IUpdateSystem>())
            system.Update();
        foreach (var system in systems.OfType<ICleanupSystem>())
            system.Cleanup();
    }

    /// <summary>Starts the level again with the current saved game.</summary>
    private void Open()
    {
        _level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        _level.Bind(new Contexts().Offer);
        _level.Bind(new AdsData());
        _level.Bind(Fake.For<ITimeProvider>((nameof(ITimeProvider.UtcNow), () => _now),
            (nameof(ITimeProvider.DeltaTime), () => _step)));
        _level.Bind(Fake.For<IOffersDatabase>((nameof(IOffersDatabase.Offers), Offers),
            (nameof(IOffersDatabase.GetById), (string id) => Array.Find(Offers, offer => offer.Id == id))));
        _level.Bind(Fake.For<IOfferStateVoHolder>((nameof(IOfferStateVoHolder.OnInit), Observable.Return(Unit.Default)),
            (nameof(IOfferStateVoHolder.Offers), _record.Offers),
            (nameof(IOfferStateVoHolder.PurchasedOffers), _record.PurchasedOffers)));
        _level.Bind(Fake.For<IPurchaseStateVoHolder>((nameof(IOfferStateVoHolder.OnInit), Observable.Return(Unit.Default)),
            (nameof(IPurchaseStateVoHolder.PurchasedProductIds), _record.PurchasesProductId)));
        _level.Bind(Fake.For<IPurchaseController>((nameof(IPurchaseController.OnPurchaseComplete), _purchases)));
        _level.Bind(Fake.For<IAccrueOfferService>((nameof(IAccrueOfferService.Accrue),
            (IReadOnlyList<OfferProductCategoryVo> categories) => _given.Add(categories[0].Products[0].Content))));
        _level.Bind(Fake.For<IAdController>((nameof(IAdController.HasInterstitials), () => _isInterrupted)));
        _level.Bind<GameCommandBuffer>();
        _level.Bind<OffersState>();
        _level.Bind<PurchasesState>();
        _level.Bind<OfferUtils>();
        _level.Install(new OfferSystemsInstaller());
        _level.Bind<OfferCleanupSystems>();
        _level.Start();
        foreach (var system in _level.Get<IReadOnlyList<ISystem>>().OfType<IInitializeSystem>())
            system.Initialize();
    }
}
