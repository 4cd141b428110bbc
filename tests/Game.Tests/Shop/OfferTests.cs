/*
 * Runs the offer systems frame by frame against a clock, a purchase event and a saved record that
 * the test controls. StartLevel builds new contexts and services around the same record, which is
 * how a restart of the game is played. RequestOffer and Buy feed in a command or a payment and
 * then run frames through Play. The tests read the active offers, the record and the list of
 * bundles handed out.
 */
using Game.App;
using Game.Entities;
using Game.Online;
using Game.Saves;
using Game.Shop;
using R3;

namespace Game.Tests.Shop;

public sealed class OfferTests : IDisposable
{
    /// <summary>
    /// Small and Large compete in one group, where Large has the higher priority. First and Second
    /// share a product id, so a payment for "shared" doesn't tell by itself which offer was meant.
    /// The other offers use their id as product id.
    /// </summary>
    private static readonly OfferVo[] Offers =
    [
        CreateOffer("Day", EOfferDurationType.Temporary) with { Duration = 60 },
        CreateOffer("Small", EOfferDurationType.Permanent) with { CategoryId = "group", Priority = 1 },
        CreateOffer("Large", EOfferDurationType.Permanent) with { CategoryId = "group", Priority = 2 },
        CreateOffer("Once", EOfferDurationType.OneShot),
        CreateOffer("NoAds", EOfferDurationType.Permanent),
        CreateOffer("First", EOfferDurationType.Permanent) with { ProductId = "shared" },
        CreateOffer("Second", EOfferDurationType.Permanent) with { ProductId = "shared" },
    ];

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    /// <summary>
    /// Lives as long as the test and is handed to each new level, so it plays the part of the saved
    /// game.
    /// </summary>
    private readonly GameDataVo _record = new();
    private readonly List<string> _receivedBundles = [];
    private readonly Subject<PurchaseStatus> _purchases = new();
    private bool _hasAdvertisements;
    /// <summary>
    /// The fake time provider reads this field and _deltaTime at each call, so Play can move the
    /// time of a running level.
    /// </summary>
    private DateTime _now = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private Container _level = null!;
    private float _deltaTime;

    public OfferTests() => StartLevel();

    private OfferContext Context => _level.Get<OfferContext>();

    /// <summary>Ids of all active offers, in alphabetical order.</summary>
    private string ActiveOffers
    {
        get
        {
            // The ids are joined before the returned handle is disposed at the end of the getter.
            using var _ = _level.Get<IOfferUtils>().GetActiveOffers(out var offers);
            return string.Join(' ', offers.Select(static offer => offer.Guid.Value).Order());
        }
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void An_offer_also_expires_while_the_game_is_closed_but_not_while_it_is_shown()
    {
        RequestOffer("Day");
        // A requested offer opens its window at once, so there is an open entity to close here.
        Context.OpenEntity!.IsOpen = false;
        Play(20);
        Assert.Equal(40, Context.GetEntityWithGuid("Day")!.TimeReminder.Seconds);

        // The clock stands still during the restart, so 40 - 1 = 39 seconds are left after the
        // next frame.
        StartLevel();
        Play(1);
        Assert.Equal(39, Context.GetEntityWithGuid("Day")!.TimeReminder.Seconds);
        Assert.False(Context.IsOpen);

        // An offer doesn't end while its window is open.
        Context.GetEntityWithGuid("Day")!.IsWaitShow = true;
        // 45 seconds are more than the 39 that were left, yet the offer stays because its window
        // is open.
        Play(45);
        Assert.Equal("Day", ActiveOffers);

        // The time behind the open window has counted, so the first frame after closing ends the
        // offer instead of leaving it 38 seconds.
        Context.OpenEntity!.IsOpen = false;
        Play(1);
        Assert.Equal("", ActiveOffers);
        Assert.Empty(_record.Offers);

        // The time also passes while the game is closed.
        RequestOffer("Day");
        // The clock moves without a frame, so no system sees these 60 seconds pass. They equal the
        // whole duration, and the new level has to work that out from the record.
        _now = _now.AddSeconds(60);
        StartLevel();
        Play(1);
        Assert.Equal("", ActiveOffers);
        Assert.Empty(_record.Offers);
    }

    [Fact]
    public void Of_a_group_the_best_is_offered_and_one_can_be_bought()
    {
        RequestOffer("Small");
        Assert.Equal("Small", ActiveOffers);

        // Large replaces Small, as its priority is 2 against 1.
        RequestOffer("Large");
        Assert.Equal("Large", ActiveOffers);

        Buy("Large");
        Assert.Equal("", ActiveOffers);
        Assert.Equal("Large", string.Join(' ', _receivedBundles));

        // The purchase of Large has used up the group, so even a new request for Small is refused.
        RequestOffer("Small");
        Assert.Equal("", ActiveOffers);
    }

    [Fact]
    public void What_was_paid_is_given_once_whenever_the_game_ended()
    {
        // The game was killed after the payment was saved, but before the bundle was given.
        _record.PurchasesProductId.Add("Day");
        // The constructor has already started a level with an empty record; only a new one begins
        // with this payment in it. The second frame would reveal a bundle that is given twice.
        StartLevel();
        Play(1);
        Play(1);
        Assert.Equal(["Day"], _receivedBundles);

        // Small was never requested, so a payment is honoured without an active offer. The restart
        // then checks that it isn't delivered again.
        Buy("Small");
        StartLevel();
        Play(1);
        Assert.Equal(["Day", "Small"], _receivedBundles);
    }

    [Fact]
    public void Of_two_offers_at_the_same_price_the_player_gets_the_one_that_he_sees()
    {
        // Second comes first on purpose. The table lists First earlier, so a search by product id
        // alone would deliver First here.
        foreach (var offer in (string[])["Second", "First"])
        {
            RequestOffer(offer);
            Buy("shared");
        }

        StartLevel();
        Play(1);
        Assert.Equal(["Second", "First"], _receivedBundles);
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "Once")]
    public void A_one_time_offer_ends_when_its_window_closes(bool isPaid, string expectedBundles)
    {
        RequestOffer("Once");
        // A one-time offer isn't written to the record, even while it is active.
        Assert.Empty(_record.Offers);

        // The window closes before the payment arrives, with no frame in between, so the offer
        // must still be there to deliver the bundle.
        Context.OpenEntity!.IsOpen = false;
        if (isPaid)
            Buy("Once");

        Play(1);
        Assert.Equal("", ActiveOffers);
        Assert.Equal(expectedBundles, string.Join(' ', _receivedBundles));
    }

    [Fact]
    public void The_removal_of_advertisements_is_only_sold_where_there_are_any()
    {
        RequestOffer("NoAds");
        Assert.Equal("", ActiveOffers);

        _hasAdvertisements = true;
        // The offer has to be requested again after advertisements become available.
        RequestOffer("NoAds");
        Assert.Equal("NoAds", ActiveOffers);
    }

    [Fact]
    public void A_temporary_offer_that_has_become_permanent_goes_on()
    {
        // The record holds a start for Small, although the table now lists it as permanent.
        _record.Offers.Add(new OfferStateVo("Small", 1));
        StartLevel();
        Play(1);

        Assert.Equal("Small", ActiveOffers);
    }

    [Fact]
    public void An_edited_start_makes_no_offer_longer_however_often_the_game_is_started()
    {
        // The start lies as far in the future as the type allows, which must neither overflow nor
        // lengthen the offer.
        _record.Offers.Add(new OfferStateVo("Day", long.MaxValue));
        StartLevel();
        Play(1);
        Assert.Equal("Day", ActiveOffers);

        Play(30);
        StartLevel();
        // 1 + 30 + 30 = 61 seconds exceed the duration of 60. If the restart had set the start
        // anew, 30 seconds would still be left.
        Play(30);
        Assert.Equal("", ActiveOffers);
        Assert.Empty(_record.Offers);
    }

    private static OfferVo CreateOffer(string id, EOfferDurationType duration) => new()
    {
        Enabled = true,
        Id = id,
        ProductId = id,
        DurationType = duration,
        Categories = [new() { Products = [new() { Content = id }] }],
    };

    private void RequestOffer(string id)
    {
        _level.Get<GameCommandBuffer>().CreateNewOffer(id);
        // Two frames of no length let the systems work through the command without using up any of
        // the offer's time.
        Play(0);
        Play(0);
    }

    private void Buy(string id)
    {
        // The id is in the record before the event is raised, so subscribers find the purchase
        // there already.
        _record.PurchasesProductId.Add(id);
        _purchases.OnNext(new PurchaseStatus(id, ""));
        Play(0);
    }

    /// <summary>Runs a single frame of this length.</summary>
    private void Play(float seconds)
    {
        // The clock and the frame length change together before any system runs. All updates come
        // before the first cleanup, so systems still see what the others did in this frame.
        _now = _now.AddSeconds(seconds);
        _deltaTime = seconds;
        var systems = _level.Get<IReadOnlyList<ISystem>>();
        foreach (var system in systems.OfType<IUpdateSystem>())
            system.Update();
        foreach (var system in systems.OfType<ICleanupSystem>())
            system.Cleanup();
    }

    /// <summary>Starts the level again with the current saved game.</summary>
    private void StartLevel()
    {
        // What the previous level held in memory is left behind; just the record and the fields of
        // the test carry over.
        _level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        _level.Bind(new Contexts().Offer);
        _level.Bind(new AdsData());
        _level.Bind(Fake.For<ITimeProvider>((nameof(ITimeProvider.UtcNow), () => _now),
            (nameof(ITimeProvider.DeltaTime), () => _deltaTime)));
        _level.Bind(Fake.For<IOffersDatabase>((nameof(IOffersDatabase.Offers), Offers),
            (nameof(IOffersDatabase.GetById), (string id) => Array.Find(Offers, offer => offer.Id == id))));
        // Return emits on subscription, so the holder counts as initialised at once. The lists are
        // those of the record itself, so what the systems add or remove is visible to the
        // assertions and to the next level.
        _level.Bind(Fake.For<IOfferStateVoHolder>((nameof(IOfferStateVoHolder.OnInit), Observable.Return(Unit.Default)),
            (nameof(IOfferStateVoHolder.Offers), _record.Offers),
            (nameof(IOfferStateVoHolder.PurchasedOffers), _record.PurchasedOffers)));
        _level.Bind(Fake.For<IPurchaseStateVoHolder>((nameof(IOfferStateVoHolder.OnInit), Observable.Return(Unit.Default)),
            (nameof(IPurchaseStateVoHolder.PurchasedProductIds), _record.PurchasesProductId)));
        _level.Bind(Fake.For<IPurchaseController>((nameof(IPurchaseController.OnPurchaseComplete), _purchases)));
        // Notes the content of the first product, which CreateOffer sets to the id of the offer.
        _level.Bind(Fake.For<IAccrueOfferService>((nameof(IAccrueOfferService.Accrue),
            (IReadOnlyList<OfferProductCategoryVo> categories) => _receivedBundles.Add(categories[0].Products[0].Content))));
        _level.Bind(Fake.For<IAdController>((nameof(IAdController.HasInterstitials), () => _hasAdvertisements)));
        _level.Bind<GameCommandBuffer>();
        _level.Bind<OffersState>();
        _level.Bind<PurchasesState>();
        _level.Bind<OfferUtils>();
        _level.Install(new OfferSystemsInstaller());
        _level.Bind<OfferCleanupSystems>();
        _level.Start();

        // Initialize runs once per level, after the bindings are complete and before the first
        // frame.
        foreach (var system in _level.Get<IReadOnlyList<ISystem>>().OfType<IInitializeSystem>())
            system.Initialize();
    }
}
