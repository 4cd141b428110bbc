using Game.ObjectComponents.Buildings;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class WorkshopTests
{
    [Fact]
    public void A_moment_of_rest_hurries_the_sawmill()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        player.Happen(() => sawmill.LevelUp());
        player.Give("Wood", 50);
        player.WalkTo(sawmill.Object.Get<OcResourceConverter>()!.DropTriggerZone!.Transform.Position);

        player.Press<UiCurrencyConverterView>(static sign => sign.ButtonSpeedup.Button, atMost: 10);

        player.WaitUntil(() => player.Shown<UiCurrencyConverterView>()!.StateMegaSpeed.Active, atMost: 60);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
