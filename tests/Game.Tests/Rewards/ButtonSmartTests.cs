/*
 * Checks that a ButtonSmart which needs internet remembers a click made offline and repeats it
 * once there is a connection, and that a later click on another button takes its place. The
 * purchases text grows only in the Clicked handler, and only if CanActivate agrees, so it shows
 * which click got through.
 */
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
        var purchases = "";
        stage.Container.Bind(Fake.For<IApplicationState>((nameof(IApplicationState.HasInternet), () => isOnline)));
        var first = AddButton("first");
        var second = AddButton("second");

        first.Button.Click();
        stage.Play(3);
        second.Button.Click();
        // Resetting the replaced button must not cancel the wait of the second one.
        first.ResetState();
        stage.Play(3);
        Assert.Equal("", purchases);

        isOnline = true;
        stage.Play(3);
        Assert.Equal("second", purchases);

        ButtonSmart AddButton(string name)
        {
            var button = new ButtonSmart { Button = new Button(), NeedsInternet = true };
            stage.Canvas.With(button.With(button.Button));
            stage.Container.Inject(button);
            button.Button.Clicked.Subscribe(_ => purchases += button.CanActivate() ? name : "");
            return button;
        }
    }
}
