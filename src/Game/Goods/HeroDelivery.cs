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
    CurrencyFlights currencyFlights,
    ICharactersController charactersController,
    DeliveryOptions deliveryOptions,
    IInputProvider inputProvider,
    GameData gameData,
    GameLoop loop) : ITick
{
    /// <summary>
    /// How long the hero has to stay, in seconds, before he also delivers goods that the tasks require elsewhere. The
    /// sign tells the player meanwhile, so that he can leave.
    /// </summary>
    private const double TaskGoodsSeconds = 5;

    private readonly List<Visit> _visits = [];
    private double _nextCheckTime;
    private CharacterView? _lastHero;

    /// <summary>
    /// Whether the hero pays the price of the zone in which he stands. Not while a window is open or the camera shows
    /// something else: the player can't walk on then, and may want to keep his goods, for example to buy something in the window.
    /// </summary>
    public bool CanPay => !loop.Module<FocusNavigator>().CapturesKeys && !inputProvider.IsMoveBlocked;

    /// <summary>Pays a price, or delivers goods to a shop or workshop, while the hero stands in the zone.</summary>
    public void Connect(TriggerZone zone, IGoodsReceiver receiver)
    {
        deliveryOptions.Connect(zone, receiver);
        ConnectPayButton(zone);
        zone.OnActivate.Subscribe(_ => Begin(receiver, zone)).EndWith(zone);
        zone.OnDeactivate.Subscribe(_ => End(receiver)).EndWith(zone);
    }

    /// <summary>Lets the player click the zone's sign or press Enter to pay at once, instead of waiting there.</summary>
    public void ConnectPayButton(TriggerZone zone)
    {
        zone.TakesGoods = true;
        zone.IsChosen = () => inputProvider.ChosenObject == zone;
        zone.CanvasTriggerZone?.ButtonPay?.Clicked.Subscribe(_ =>
        {
            // While the camera shows something else, a click only ends that.
            if (inputProvider.IsMoveBlocked)
                return;

            inputProvider.Choose(zone);
            zone.SkipWait();
        }).EndWith(zone);
    }

    /// <summary>Starts the delivery when the hero has arrived.</summary>
    /// <param name="zone">The delivery ends when this zone is deactivated.</param>
    public void Begin(IGoodsReceiver receiver, TriggerZone? zone = null)
    {
        if (_visits.Exists(visit => visit.Receiver == receiver))
            return;

        _visits.Add(new Visit(receiver, zone, []));
        _nextCheckTime = 0;
    }

    /// <summary>Ends the delivery when the hero has left or the place is closed.</summary>
    public void End(IGoodsReceiver receiver)
    {
        if (_visits.Find(visit => visit.Receiver == receiver) is not { } visit)
            return;

        _visits.Remove(visit);
        Stop(visit);
    }

    public void Tick()
    {
        // Checked at intervals, so that different goods start one after the other.
        if (_visits.Count == 0 || loop.Clock.UnscaledTime < _nextCheckTime
            || charactersController.PlayerMain is not { } hero || !hero.Exists())
        {
            return;
        }

        // Changing the skin replaces the hero object, so running payments start again.
        if (hero != _lastHero)
            _visits.ForEach(Stop);

        _lastHero = hero;
        _nextCheckTime = loop.Clock.UnscaledTime + gameData.spawnMultipleLootDelay;
        foreach (var endedVisit in _visits.FindAll(static visit => visit.Zone is { IsActive: false }))
            End(endedVisit.Receiver);

        var isPaying = false;
        foreach (var visit in _visits)
        {
            if (Deliver(visit, hero, isPaying))
                isPaying = true;
        }
    }

    /// <summary>Starts the delivery of the next goods.</summary>
    /// <param name="isPaying">Whether the hero is already paying another price.</param>
    /// <returns>Whether the hero is paying this price.</returns>
    private bool Deliver(Visit visit, CharacterView hero, bool isPaying)
    {
        var receiver = visit.Receiver;
        if (receiver.IsPrice && !CanPay)
        {
            Stop(visit);
            return false;
        }

        receiver.Unload(hero);
        if (receiver.IsPrice && (isPaying || (visit.Zone is { } zone && !hero.TryPayAt(zone))))
            return false;

        if (!receiver.IsPrice)
            UpdateTaskGoodsTime(visit);

        // The player reads a price before he pays it, so it may cost what the tasks require.
        var takesAll = receiver.IsPrice || loop.Clock.Time >= visit.TaskGoodsTime;
        var acceptsGoods = false;
        foreach (var acceptedAmount in receiver.AcceptedAmounts)
        {
            acceptsGoods = true;
            if (StartSpendGradualResources(visit, acceptedAmount, hero, takesAll))
                break;
        }

        return receiver.IsPrice && acceptsGoods;
    }

    private void Stop(Visit visit)
    {
        foreach (var flight in visit.Flights.Values)
        {
            flight.SpendCurrencyTween?.Kill();
            flight.SpendCurrencyTween = null;
            if (visit.Receiver.IsPrice)
                currencyFlights.ClearSpendGradualResources(flight);
        }
    }

    /// <summary>Starts to wait before goods are delivered that the tasks require, or cancels that.</summary>
    private void UpdateTaskGoodsTime(Visit visit)
    {
        // The time only counts while the player sees the sign and can walk on.
        if (!CanPay || loop.Module<InputDevices>().Now.HasLostFocus
            || !deliveryOptions.TakesTaskGoods(visit.Receiver, visit.Zone))
        {
            visit.TaskGoodsTime = null;
        }
        else
        {
            visit.TaskGoodsTime ??= loop.Clock.Time + TaskGoodsSeconds;
        }
    }

    /// <returns>False if these goods are flying already, or the player has none for this place.</returns>
    private bool StartSpendGradualResources(Visit visit, CurrencyAmount acceptedAmount, CharacterView hero,
        bool takesAll)
    {
        if (!visit.Flights.TryGetValue(acceptedAmount.Id, out var flight))
        {
            flight = new CurrencyWallet();
            visit.Flights.Add(acceptedAmount.Id, flight);
        }

        var availableAmount = takesAll
            ? currencyController.GetAmount(acceptedAmount.Id)
            : deliveryOptions.CountSpareBalance(acceptedAmount.Currency!, visit.Zone);
        var amount = Math.Min(acceptedAmount.Amount, availableAmount);
        if (flight.SpendCurrencyTween is not null || amount <= 0)
            return false;

        var receiver = visit.Receiver;
        flight.SetCurrencyId(acceptedAmount.Id);
        flight.SpendCurrencyTween = currencyFlights.SpendGradualResources(
            flight,
            new CurrencyAmount(acceptedAmount.Currency, amount),
            receiver.Position,
            hero.Transform,
            item => HandOver(receiver, item.CurrencyAmount!),
            () => flight.SpendCurrencyTween = null,
            receiver.IsQuick);
        return true;
    }

    private void HandOver(IGoodsReceiver receiver, CurrencyAmount landedAmount)
    {
        var acceptedAmount = receiver.GetAcceptedAmount(landedAmount.Id);
        var ownedAmount = currencyController.GetAmount(landedAmount.Id);
        var amount = Math.Min(landedAmount.Amount, Math.Min(acceptedAmount, ownedAmount));
        if (amount <= 0 || (receiver.IsPrice && !CanPay))
            return;

        var payment = new CurrencyAmount(landedAmount.Currency, amount);

        // In this order, so that missions that follow the balance find the goods in the place already.
        receiver.Receive(payment);
        currencyController.SpendCurrency(payment);
    }

    /// <param name="Flights">The items that are flying to the receiver, by currency id.</param>
    private sealed record Visit(IGoodsReceiver Receiver, TriggerZone? Zone, Dictionary<string, CurrencyWallet> Flights)
    {
        /// <summary>Time from which the hero delivers goods that the tasks require. Null if he isn't waiting for that.</summary>
        public double? TaskGoodsTime { get; set; }
    }
}
