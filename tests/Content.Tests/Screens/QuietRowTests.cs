/*
 * Checks that two HUD buttons keep their alpha and their place, both when nothing happens for a
 * long time and when the mouse moves into a corner. The test builds the views from their templates
 * on a canvas of its own and takes their positions once the layout has settled.
 */
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Screens;

public sealed class QuietRowTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_button_without_news_neither_fades_nor_moves()
    {
        var hand = new ScriptedInput();
        _loop.Module<InputDevices>().Source = hand;
        // The templates must be registered before the local function Add searches for them.
        GameContent.AddTo(_loop.Module<Assets>());
        var canvas = Canvas.OnScreen("Hud", 0);
        _loop.Stage.Add(canvas.Object);
        var (gifts, warehouse) = (Add<UiDailyRewardsButtonView>().Button, Add<UiRewardedKeepsButtonView>().ButtonSelect);
        _loop.RunVirtual(0.5);
        var places = Places();

        _loop.RunVirtual(20);
        Assert.Equal((1, 1), (AlphaOf(gifts), AlphaOf(warehouse)));
        // The pointer ends up 30 units from the corner at full width and zero height.
        hand.MoveTo(_loop.Module<Screen>().Size * Vector2.UnitX + new Vector2(-30, 30));
        _loop.RunVirtual(1);
        Assert.Equal(places, Places());

        (Vector3, Vector3) Places() => (gifts.Transform.Position, warehouse.Transform.Position);

        T Add<T>() where T : UiView => _loop.Module<Assets>().GetAll<Template>("Screens")
            .Single(static template => template.Sample.Get<T>() is not null).Build(canvas.Object).Get<T>()!;
    }

    private static float AlphaOf(SceneComponent part) => part.Object.GetInParents<FadeGroup>()!.Alpha;
}
