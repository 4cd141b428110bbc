/*
 * Checks the sizes and resting positions of lists in windows and scroll views, and which buy
 * button of a list is highlighted. The tests need no game content: they put plain boxes on a
 * canvas, run the loop so that the layout is calculated, and measure the result. The local
 * functions Hidden and Foremost run the loop themselves before each reading.
 */
using Content.Theme;

namespace Content.Tests.Screens;

public sealed class ListWindowTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Five lines of 100 plus 124 for the rest of the window make 624. An empty list stops at the
    /// minimum of 460, and thirty lines at the maximum of 872, beyond which the list scrolls.
    /// </summary>
    [Theory]
    [InlineData(0, 460)]
    [InlineData(5, 624)]
    [InlineData(30, 872)]
    public void A_window_is_as_high_as_its_list(int lines, float height)
    {
        var list = new Column { Stretches = true };
        var window = Windows.Beside(Labels.Bright("Lessons"), Buttons.Close(),
            Lists.Scrolling(new ScrollView().With(list)).Stretched());
        _loop.Stage.Add(Canvas.OnScreen("Screen", 0, window).Object);
        // The lines are added after the first layout, so the window has to follow a list that
        // grows while it is open.
        _loop.RunVirtual(0.1);
        for (var i = 0; i < lines; i++)
            list.Object.Children.Add(new Box().High(100).Object);

        _loop.RunVirtual(0.1);

        Assert.Equal(height, window.RectOf().Size.Y, 1f);
    }

    /// <summary>
    /// One thing of 100 in a view of 800 starts at (800 - 100) / 2 = 350. Twenty need more than the
    /// width and start at the left edge, where the first remains reachable.
    /// </summary>
    [Theory]
    [InlineData(1, 350)]
    [InlineData(20, 0)]
    public void Few_things_side_by_side_stand_in_the_middle(int count, float firstAt)
    {
        var things = new Row { Alignment = Side.Center };
        var view = new ScrollView { Axes = Axes.Horizontal }.With(things);
        for (var i = 0; i < count; i++)
            things.With(new Box().Sized(100, 100));
        _loop.Stage.Add(Canvas.OnScreen("Screen", 0, view.Sized(800, 100).At(Side.Center)).Object);
        _loop.RunVirtual(0.1);

        var first = (RectTransform)things.Object.Children[0].Transform;
        Assert.Equal(firstAt, first.WorldBounds.Min.X - view.RectOf().WorldBounds.Min.X, 1f);
    }

    [Fact]
    public void At_rest_a_list_ends_between_two_lines()
    {
        var list = new Column { Stretches = true };
        var view = new ScrollView().With(list);
        _loop.Stage.Add(Canvas.OnScreen("Screen", 0, view.Sized(400, 450).At(Side.Center)).Object);
        for (var i = 0; i < 3; i++)
            list.Object.Children.Add(new Column().With(new Box().Sized(400, 60), new Box().Sized(400, 100)).Object);
        // Each entry is 60 + 100 = 160 high. The third would start at 320 and be cut off at 450,
        // so the 130 below the second are hidden.
        Assert.InRange(Hidden(), 130, 135);

        // At the end of the list, the last entry is flush with the lower edge and nothing needs
        // hiding.
        view.VerticalPosition = 0;
        Assert.Equal(0, Hidden());

        float Hidden()
        {
            _loop.RunVirtual(1);
            return view.Object.Get<Mask>()!.HiddenBottom;
        }
    }

    [Fact]
    public void One_offer_of_a_list_stands_out()
    {
        var offers = new BuyButtons();
        var buttons = Enumerable.Range(0, 3).Select(i => offers.Add(Prices.PayButton()).At(Side.Center, 0, -100 * i)).ToArray();
        _loop.Stage.Add(Canvas.OnScreen("Screen", 0, [.. buttons]).Object);
        // The first button can't be pressed, so the next one stands out in its place.
        buttons[0].Interactable = false;
        Assert.Equal(1, Foremost());

        buttons[2].OnEnter(null!);
        Assert.Equal(2, Foremost());

        // Leaving a button doesn't take the highlight away; it stays until that button disappears.
        buttons[2].OnExit(null!);
        Assert.Equal(2, Foremost());

        buttons[2].Object.Active = false;
        Assert.Equal(1, Foremost());

        int Foremost()
        {
            _loop.RunVirtual(0.1);
            return Array.FindIndex(buttons, static button => button.Body!.Picture == Tone.Buy.Button);
        }
    }
}
