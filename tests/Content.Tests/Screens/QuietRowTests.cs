using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Screens;

public sealed class QuietRowTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_button_without_news_rests_until_somebody_looks_for_it()
    {
        var hand = new ScriptedInput();
        _loop.Module<InputDevices>().Source = hand;
        GameContent.AddTo(_loop.Module<Assets>());
        var canvas = Canvas.OnScreen("Hud", 0);
        _loop.Stage.Add(canvas.Object);
        var (gifts, warehouse) = (Add<UiDailyRewardsButtonView>().Button, Add<UiRewardedKeepsButtonView>().ButtonSelect);
        Assert.Equal((1, 1), Seen());

        Play(20);
        Assert.Equal((0, 0), Seen());

        var corner = _loop.Module<Screen>().Size * Vector2.UnitX;
        hand.MoveTo(corner + new Vector2(-30, 30));
        Play(1);
        Assert.Equal((1, 1), Seen());

        (float, float) Seen()
        {
            Play(0.5);
            return (AlphaOf(gifts), AlphaOf(warehouse));
        }

        void Play(double seconds) => _loop.RunVirtual(seconds);

        T Add<T>() where T : UiView => _loop.Module<Assets>().GetAll<Template>("Screens")
            .Single(static template => template.Sample.Get<T>() is not null).Build(canvas.Object).Get<T>()!;
    }

    private static float AlphaOf(SceneComponent part) => part.Object.GetInParents<FadeGroup>()!.Alpha;
}
