/*
 * Plays clicks around the upgrade price of a stall: they lead the hero to it, accept it once he is
 * there, or lead him away while he pays. The constructor raises the stall to level 1 and gives the
 * player plenty of goods. SetOut sends the hero off towards the price, and Arrive also waits until
 * the payment is active; the tests go on from one of these two stages.
 */
using Game.Buildings;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Clicks on the price of a building.</summary>
public sealed class PriceClickTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly HomePlayer _player;
    private readonly BuildingView _stall;

    public PriceClickTests()
    {
        _player = new HomePlayer(_loop);
        _stall = _player.Building("BuildingStall1");
        _player.RunInFrame(() =>
        {
            // Otherwise the stall would have two prices in the same position, and a click would reach either of them.
            _player.GetService<IBuildTriggerZoneAddedReactiveSystem>().HideTriggerZone(_stall.Entity);
            _stall.LevelUp(setLevel: 1);
        });
        foreach (var good in new[] { "RegularCoins", "Wood", "Stone" })
            _player.Give(good, 5000);
        _player.CloseMessagesFor(8);
    }

    private Vector3 Price => HomePlayer.Zone(_stall, "Upgrade zone");

    private TriggerZone Mark => _stall.Object.Find("Upgrade zone")!.Get<TriggerZone>()!;

    private bool IsThere => _player.DistanceTo(Price) < 0.7f;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_click_from_a_distance_only_leads_to_the_price_and_a_second_one_there_accepts_it()
    {
        SetOut();
        // A tenth of the ring shows that he stands at the price but has not yet waited long
        // enough. The second click must then activate it within 0.15 seconds.
        _player.WaitUntil(() => Mark.StandingProgress > 0.1f, atMost: 6);
        ClickPrice();
        Assert.False(Mark.IsActive);

        _player.Play(0.15);
        Assert.True(Mark.IsActive, $"{Mark.StandingProgress:0.00} of the ring");
    }

    [Fact]
    public void A_click_on_a_price_that_is_being_paid_does_not_move_the_hero()
    {
        Arrive();
        while (_stall.Level == 1)
        {
            ClickPrice();
            _player.Play(0.4);
            Assert.True(IsThere, _player.Situation);
        }

        // The payment has just raised the level from 1 to 2. Four more seconds show that the
        // repeated clicks have not bought another level.
        _player.Play(4);
        Assert.Equal(2, _stall.Level);
    }

    [Fact]
    public void A_click_elsewhere_during_a_payment_moves_the_hero_away_at_once()
    {
        Arrive();
        _player.Play(0.4);
        // The distance is measured from where he stood at the click, not from the price, so it
        // shows how far he has come in half a second.
        var from = _player.Hero.Transform.Position;

        _player.ClickAt(Price + new Vector3(-5, 0, 0));
        _player.Play(0.5);
        Assert.True(_player.DistanceTo(from) > 1, _player.Situation);
    }

    /// <summary>Waits until the hero has read the price and starts to pay it.</summary>
    private void Arrive()
    {
        SetOut();
        _player.WaitUntil(() => Mark.IsActive, atMost: 6);
    }

    private void SetOut()
    {
        // Starts five units away in both x and z, about 7.1 units in all, so that the click on the
        // price really comes from a distance.
        _player.WalkTo(Price + new Vector3(5, 0, -5));
        _player.Play(3);
        _player.ClickAt(Price);
    }

    private void ClickPrice()
    {
        // Corners 0 and 2 are used as opposite ones, so their mean is the middle of the button:
        // (0, 0) and (4, 2) give (2, 1).
        Span<Vector3> corners = stackalloc Vector3[4];
        Mark.CanvasTriggerZone!.ButtonPay!.Rect.GetWorldCorners(corners);
        _player.ClickAt((corners[0] + corners[2]) / 2);
    }
}
