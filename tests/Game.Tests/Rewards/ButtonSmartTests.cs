using Game.App;
using Game.Rewards;
using Game.Tests.Ui;
using R3;

namespace Game.Tests.Rewards;

public sealed class ButtonSmartTests
{
    [Fact]
    public void Without_internet_a_purchase_waits_unless_another_one_replaces_it()
    {
        using var stage = new ScreenStage();
        var isOnline = false;
        var bought = "";
        stage.Container.Bind(Fake.For<IApplicationState>((nameof(IApplicationState.HasInternet), () => isOnline)));
        var first = Offer("first");
        var second = Offer("second");
        first.Button.Click();
        stage.Play(3);
        second.Button.Click();
        first.ResetState();
        stage.Play(3);
        Assert.Equal("", bought);

        isOnline = true;
        stage.Play(3);
        Assert.Equal("second", bought);

        ButtonSmart Offer(string name)
        {
            var smart = new ButtonSmart { Button = new Button(), NeedsInternet = true };
            stage.Canvas.With(smart.With(smart.Button));
            stage.Container.Inject(smart);
            smart.Button.Clicked.Subscribe(_ => bought += smart.CanActivate() ? name : "");
            return smart;
        }
    }
}
