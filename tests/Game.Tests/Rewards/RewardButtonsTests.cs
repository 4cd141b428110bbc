/*
 * Checks that a reward dialog pays exactly once whichever buttons are pressed, and that an offer
 * is reported only if it was really made. ShowButtons connects the buttons to fakes that read
 * _ticketCount and _isWatched, so a test sets these fields first, then clicks and reads what was
 * collected in _rewards.
 */
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tests.Ui;

namespace Game.Tests.Rewards;

public sealed class RewardButtonsTests : IDisposable
{
    private readonly ScreenStage _stage = new();
    private readonly List<string> _rewards = [];
    private readonly Button _plain = new();
    private readonly Button _tickets = new();
    private readonly ButtonRewardSmart _advertisement = new() { Button = new Button() };
    private int _ticketCount;
    private bool _isWatched;

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("plain", 0, false, "plain")]
    [InlineData("tickets", 1, false, "multiplied")]
    // The ticket was spent elsewhere before the button was pressed.
    [InlineData("tickets", 0, false, "plain")]
    [InlineData("advertisement", 0, true, "multiplied")]
    [InlineData("advertisement", 0, false, "plain")]
    public void A_reward_is_taken_once_whatever_is_pressed_after(string pressed, int tickets, bool isWatched,
        string expected)
    {
        _ticketCount = tickets;
        _isWatched = isWatched;
        ShowButtons();

        var firstButton = pressed switch
        {
            "plain" => _plain,
            "tickets" => _tickets,
            _ => _advertisement.Button,
        };
        // The chosen button is clicked first and then all three, itself included. Any reward after
        // the first would lengthen the list.
        foreach (var button in new[] { firstButton, _plain, _tickets, _advertisement.Button })
            button.Click();

        Assert.Equal([expected], _rewards);
        // The fake takes a ticket without looking at the count, so spending one that is not there
        // would leave -1 here.
        Assert.Equal(0, _ticketCount);
    }

    [Theory]
    [InlineData(true, new[] { "rewarded_offer", "custom_ctr", "custom_ctr" })]
    [InlineData(false, new string[0])]
    public void Only_offers_that_are_shown_appear_in_the_statistics(bool isOffered, string[] expected)
    {
        var sent = new List<string>();
        // The subscription precedes the report, so no event is missed.
        _stage.Container.Signals.Subscribe<SignalAnalyticsCustomSend>(signal => sent.Add(signal.EventName));
        var ads = Fake.For<IAdController>((nameof(IAdController.IsRewardedOffered), isOffered));

        new RewardOffer("here", ads, _stage.Container.Signals).ReportOpened();

        Assert.Equal(expected, sent);
    }

    private void ShowButtons()
    {
        var currencies = Fake.For<ICurrencyController>(
            (nameof(ICurrencyController.HasTickets), () => _ticketCount > 0),
            (nameof(ICurrencyController.SpendTicketReward), () => _ticketCount--));
        // The fake advertisement ends inside the ShowRewarded call and passes on _isWatched. If it
        // was not watched to the end, the player still gets the plain reward.
        var ads = Fake.For<IAdController>(
            (nameof(IAdController.IsRewardedAvailable), true),
            (nameof(IAdController.ShowRewarded), (string _, Action<bool> complete, bool _) => complete(_isWatched)));
        // Injection takes what is bound at that moment, so the fake has to be in the container
        // before the button is injected.
        _stage.Container.Bind(ads);
        _stage.Canvas.With(_plain, _tickets, _advertisement.With(_advertisement.Button));
        _stage.Container.Inject(_advertisement);

        var offer = new RewardOffer("here", ads, _stage.Container.Signals);
        new RewardButtons(offer, currencies, _advertisement, _tickets,
            isEarned => _rewards.Add(isEarned ? "multiplied" : "plain"), _plain).Begin();
    }
}
