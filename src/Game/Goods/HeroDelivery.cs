using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// Delivers the player's goods to the place where the hero stands, as long as there are some and the place accepts them.
/// They are only subtracted when they land, and never more than the player has or the place still accepts then.
/// </summary>
public sealed class HeroDelivery(
    ICurrencyController currencyController,
    CurrencyFlights flights,
    ICharactersController charactersController,
    DeliveryOptions deliveryOptions,
    IInputProvider input,
    GameData gameData,
    GameLoop loop) : ITick
{
    /// <summary>
    /// How long the hero has to stay, in seconds, before he also delivers goods that the tasks require elsewhere. The
    /// sign tells the player meanwhile, so that he can leave.
    /// </summary>
    private const double TaskGoodsSeconds = 5;

    private readonly List<Visit> _visits = [];
    private double _nextCheck;
    private CharacterView? _hero;

    /// <summary>
    /// Whether the hero pays the price of the zone in which he stands. Not while a window is open or the camera shows
    /// something else: the player can't walk on then, and may want to keep his goods, for example to buy something in the window.
    /// </summary>
    public bool CanPay => !loop.Module<FocusNavigator>().CapturesKeys && !input.IsMoveBlocked;

    /// <summary>Pays a price, or delivers goods to a shop or workshop, while the hero stands in the zone.</summary>
    public void Connect(TriggerZone zone, IGoodsReceiver place)
    {
        deliveryOptions.Connect(zone, place);
        ConnectPayButton(zone);
        zone.OnActivate.Subscribe(_ => Begin(place, zone)).EndWith(zone);
        zone.OnDeactivate.Subscribe(_ => End(place)).EndWith(zone);
    }

    /// <summary>Lets the player click the zone's sign or press Enter to pay at once, instead of waiting there.</summary>
    public void ConnectPayButton(TriggerZone zone)
    {
        zone.TakesGoods = true;
        zone.IsChosen = () => input.Chosen == zone;
        zone.CanvasTriggerZone?.ButtonPay?.Clicked.Subscribe(_ =>
        {
            // While the camera shows something else, a click only ends that.
            if (input.IsMoveBlocked)
                return;

            input.Choose(zone);
            zone.SkipWait();
        }).EndWith(zone);
    }

    /// <summary>Starts the delivery when the hero has arrived.</summary>
    /// <param name="zone">The delivery ends when this zone is deactivated.</param>
    public void Begin(IGoodsReceiver place, TriggerZone? zone = null)
    {
        if (_visits.Exists(visit => visit.Place == place))
            return;

        _visits.Add(new Visit(place, zone, []));
        _nextCheck = 0;
    }

    /// <summary>Ends the delivery when the hero has left or the place is closed.</summary>
    public void End(IGoodsReceiver place)
    {
        if (_visits.Find(visit => visit.Place == place) is not { } visit)
            return;

        _visits.Remove(visit);
        Stop(visit);
    }

    public void Tick()
    {
        // Checked at intervals, so that different goods start one after the other.
        if (_visits.Count == 0 || loop.Clock.UnscaledTime < _nextCheck
            || charactersController.PlayerMain is not { } hero || !hero.Exists())
        {
            return;
        }

        // Changing the skin replaces the hero object, so running payments start again.
        if (hero != _hero)
            _visits.ForEach(Stop);
        _hero = hero;
        _nextCheck = loop.Clock.UnscaledTime + gameData.spawnMultipleLootDelay;
        foreach (var left in _visits.FindAll(static visit => visit.Zone is { IsActive: false }))
            End(left.Place);
        var isPaying = false;
        foreach (var visit in _visits)
        {
            if (visit.Place.IsPrice && !CanPay)
            {
                Stop(visit);
                continue;
            }

            visit.Place.Unload(hero);
            if (visit.Place.IsPrice && (isPaying || visit.Zone is { } zone && !hero.TryPayAt(zone)))
                continue;

            // The player reads a price before he pays it, so it may cost what the tasks require.
            var takesAll = visit.Place.IsPrice || HasStayed(visit);
            foreach (var wanted in visit.Place.AcceptedAmounts)
            {
                isPaying |= visit.Place.IsPrice;
                if (StartSpendGradualResources(visit, wanted, hero, takesAll))
                    break;
            }
        }
    }

    private void Stop(Visit visit)
    {
        foreach (var flight in visit.Flights.Values)
        {
            flight.SpendCurrencyTween?.Kill();
            flight.SpendCurrencyTween = null;
            if (visit.Place.IsPrice)
                flights.ClearSpendGradualResources(flight);
        }
    }

    private bool HasStayed(Visit visit)
    {
        // Only counts while he sees the sign and can walk on.
        if (!CanPay || loop.Module<InputDevices>().Now.HasLostFocus
            || !deliveryOptions.TakesTaskGoods(visit.Place, visit.Zone))
        {
            visit.TaskGoodsTime = null;
        }
        else
        {
            visit.TaskGoodsTime ??= loop.Clock.Time + TaskGoodsSeconds;
        }

        return loop.Clock.Time >= visit.TaskGoodsTime;
    }

    private bool StartSpendGradualResources(Visit visit, CurrencyAmount wanted, CharacterView hero, bool takesAll)
    {
        if (!visit.Flights.TryGetValue(wanted.Id, out var flight))
            visit.Flights.Add(wanted.Id, flight = new CurrencyWallet());
        var amount = Math.Min(wanted.Amount, takesAll
            ? currencyController.GetAmount(wanted.Id)
            : deliveryOptions.CountSpareBalance(wanted.Currency!, visit.Zone));
        if (flight.SpendCurrencyTween is not null || amount <= 0)
            return false;

        flight.SetCurrencyId(wanted.Id);
        flight.SpendCurrencyTween = flights.SpendGradualResources(flight,
            new CurrencyAmount(wanted.Currency, amount), visit.Place.Position, hero.Transform,
            item => Land(visit.Place, item.CurrencyAmount!), () => flight.SpendCurrencyTween = null, visit.Place.IsQuick);
        return true;
    }

    private void Land(IGoodsReceiver place, CurrencyAmount carried)
    {
        var amount =
            Math.Min(carried.Amount, Math.Min(place.GetAcceptedAmount(carried.Id), currencyController.GetAmount(carried.Id)));
        if (amount <= 0 || (place.IsPrice && !CanPay))
            return;

        var paid = new CurrencyAmount(carried.Currency, amount);

        // In this order, so that missions that follow the balance find the goods in the place already.
        place.Receive(paid);
        currencyController.SpendCurrency(paid);
    }

    /// <param name="Flights">The items that are flying to the place, by currency id.</param>
    private sealed record Visit(IGoodsReceiver Place, TriggerZone? Zone, Dictionary<string, CurrencyWallet> Flights)
    {
        /// <summary>Time from which he delivers goods that the tasks require. Null while he has others.</summary>
        public double? TaskGoodsTime { get; set; }
    }
}
