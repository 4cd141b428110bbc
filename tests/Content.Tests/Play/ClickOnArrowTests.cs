/*
 * Checks whether a click near the on-screen arrow selects the arrow's target or a coin.
 * ShowArrowTo adds a target to the stage and waits for the arrow; the tests then derive the click
 * from the arrow's bounds on the screen, in some cases lay a coin there, and read ClickToMove 0.1
 * seconds later, so they judge the decision and not the walk.
 */
using Game.Controls;
using Game.Goods;
using Game.World;

namespace Content.Tests.Play;

public sealed class ClickOnArrowTests : ClickTest
{
    [Fact]
    public void A_click_on_an_arrow_means_the_coin_below_it()
    {
        ShowArrowTo(new Vector3(-4, 0, -2));
        var arrow = Loop.Module<ArrowPriority>().Visible!.VisibleBounds.Center;
        var coin = LayCoin(arrow);

        Player.Input.Click(arrow);
        Player.Play(0.1);
        Assert.Same(coin, Player.GetService<ClickToMove>().ChosenObject);
    }

    [Fact]
    public void A_click_on_an_arrow_that_has_just_moved_aside_means_its_target_and_not_the_coin_beside_it()
    {
        var target = ShowArrowTo(new Vector3(-4, 0, -2));
        var arrow = Loop.Module<ArrowPriority>();
        // The point is taken while the arrow still covers it. Moving the target afterwards shifts
        // the arrow away, and the assertion before the click makes sure that the point has really
        // been left uncovered.
        var click = arrow.Bounds.At(new Vector2(0.5f, 0.9f));
        LayCoin(click, behind: 0.3f);
        target.Transform.Position -= new Vector3(0, 0, 0.4f);
        Player.Play(0.1);
        Assert.False(arrow.Bounds.Contains(click));

        Player.Input.Click(click);
        Player.Play(0.1);
        Assert.Equal(target.Transform.Position, Player.GetService<ClickToMove>().Target);
    }

    /// <param name="beside">Distance from the edge of the arrow, as a fraction of the screen height.</param>
    /// <param name="hasCoins">Whether coins lie slightly behind the clicked point.</param>
    [Theory]
    [InlineData(0.02f, false, true)]
    [InlineData(0.02f, true, false)]
    [InlineData(0.05f, false, false)]
    public void A_click_just_beside_the_arrow_means_its_target_unless_coins_lie_there(float beside, bool hasCoins,
        bool isArrowMeant)
    {
        var target = ShowArrowTo(new Vector3(-6, 0, -12));
        var arrow = Loop.Module<ArrowPriority>();
        Assert.False(arrow.EdgeBounds.IsEmpty);

        // Half the arrow's height leads to its edge, and the rest is a share of the screen height.
        // On a screen 1000 high, 0.02 clicks 20 beyond the edge, which still means the arrow,
        // while 0.05 clicks 50 beyond it, which does not.
        var click = arrow.Bounds.Center
            + new Vector2(0, arrow.Bounds.Size.Y / 2 + beside * Player.View.ScreenSize.Y);
        if (hasCoins)
            LayCoin(click, behind: 0.3f);

        Player.Input.Click(click);
        Player.Play(0.1);
        Assert.Equal(isArrowMeant, target.Transform.Position == Player.GetService<ClickToMove>().Target);
        Assert.Equal(hasCoins, Player.GetService<ClickToMove>().ChosenObject is LootAnimation);
    }

    /// <param name="offset">Distance of the new target from the hero.</param>
    private SceneObject ShowArrowTo(Vector3 offset)
    {
        var target = new SceneObject("Goal") { Transform = { LocalPosition = Player.Hero.Transform.Position + offset } };
        Loop.Stage.Add(target);
        Player.RunInFrame(() => Player.ShowArrowTo(target.Transform));
        // The arrow needs time to appear, because callers read its bounds straight after this
        // method returns.
        Player.Play(1);
        return target;
    }
}
