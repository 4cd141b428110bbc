using Engine.Ui.Painting;

namespace Engine.Tests.Ui;

public sealed class WorldCanvasTests : IDisposable
{
    private readonly UiStage _ui = new();

    public void Dispose() => _ui.Dispose();

    [Theory]
    [InlineData(0, true)]
    [InlineData(3.2, true)]
    [InlineData(30, false)]
    public void Signs_out_of_sight_cost_nothing(float aside, bool isPainted)
    {
        _ui.Loop.Stage.Add(new SceneObject("Camera") { Components = { new VirtualCamera() } });
        var sign = Canvas.InWorld("Price", 250, 250, new Image { Color = Color.White }.Stretched());
        sign.Transform.LocalPosition = new Vector3(aside, 0, 5);
        _ui.Loop.Stage.Add(sign.Object);
        _ui.Play();

        var frame = new UiFrame();
        _ui.Loop.Module<Canvases>().Paint(frame, Fake.For<IGlyphSource>());

        Assert.Equal(isPainted, frame.Vertices.Length > 0);
    }

    [Theory]
    [InlineData(4, 5, "first")]
    [InlineData(5, 4, "second")]
    [InlineData(5, 5, "second")]
    public void A_click_reaches_the_front_one_of_two_signs_that_nothing_hides(float first, float second, string reached)
    {
        _ui.Loop.Stage.Add(new SceneObject("Camera") { Components = { new VirtualCamera() } });

        // Only with many canvases, the sequence of equal ones is left to the sort algorithm.
        for (var i = 0; i < 20; i++)
            Add("far", 20 + i * 7 % 10).IsAlwaysOnTop = false;
        Add("first", first);
        Add("second", second);
        _ui.Play();

        var canvases = _ui.Loop.Module<Canvases>();
        for (var frame = 0; frame < 3; frame++)
        {
            canvases.Paint(new UiFrame(), Fake.For<IGlyphSource>());
            Assert.Equal(reached, canvases.ObjectAt(_ui.Loop.Module<Screen>().Size / 2)?.Parent?.Name);
        }

        Canvas Add(string name, float distance)
        {
            var sign = Canvas.InWorld(name, 250, 250, new Image { Color = Color.White }.Stretched());
            sign.IsAlwaysOnTop = true;
            sign.Transform.LocalPosition = new Vector3(0, 0, distance);
            _ui.Loop.Stage.Add(sign.Object);
            return sign;
        }
    }
}
