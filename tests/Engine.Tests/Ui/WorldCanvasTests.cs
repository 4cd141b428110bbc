/*
 * Checks two promises of canvases that stand in the world: those out of view produce no vertices,
 * and a click lands on the front one. Each test places white signs in front of the camera from the
 * constructor, lets the shared stage run so that they take effect, and then calls the canvas
 * module directly.
 */
using Engine.Ui.Painting;

namespace Engine.Tests.Ui;

public sealed class WorldCanvasTests : IDisposable
{
    private readonly UiStage _ui = new();

    public WorldCanvasTests() => _ui.Loop.Stage.Add(new SceneObject("Camera") { Components = { new VirtualCamera() } });

    public void Dispose() => _ui.Dispose();

    [Theory]
    [InlineData(0, true)]
    [InlineData(3.2, true)]
    [InlineData(30, false)]
    public void Signs_out_of_sight_cost_nothing(float x, bool isPainted)
    {
        // The depth stays at 5 and the sign moves sideways: at 3.2 it must still yield vertices,
        // at 30 none.
        AddSign("Price", new Vector3(x, 0, 5));
        _ui.Play();

        var frame = new UiFrame();
        _ui.Loop.Module<Canvases>().Paint(frame, Fake.For<IGlyphSource>());

        Assert.Equal(isPainted, frame.Vertices.Length > 0);
    }

    [Theory]
    [InlineData(4, 5, "first")]
    [InlineData(5, 4, "second")]
    [InlineData(5, 5, "second")]
    public void A_click_reaches_the_front_one_of_two_signs_that_nothing_hides(float firstDistance, float secondDistance,
        string clicked)
    {
        // Only with many canvases, the sequence of equal ones is left to the sort algorithm.
        for (var i = 0; i < 20; i++)
            AddSign("far", new Vector3(0, 0, 20 + i * 7 % 10));
        // The smaller distance wins; at 5 and 5 the sign that was added later does.
        AddSign("first", new Vector3(0, 0, firstDistance)).IsAlwaysOnTop = true;
        AddSign("second", new Vector3(0, 0, secondDistance)).IsAlwaysOnTop = true;
        _ui.Play();

        var canvases = _ui.Loop.Module<Canvases>();
        // Repeated painting reveals an order of equal signs that changes between frames.
        for (var frame = 0; frame < 3; frame++)
        {
            canvases.Paint(new UiFrame(), Fake.For<IGlyphSource>());
            Assert.Equal(clicked, canvases.ObjectAt(_ui.Loop.Module<Screen>().Size / 2)?.Parent?.Name);
        }
    }

    private Canvas AddSign(string name, Vector3 position)
    {
        var sign = Canvas.InWorld(name, 250, 250, new Image { Color = Color.White }.Stretched());
        sign.Transform.LocalPosition = position;
        _ui.Loop.Stage.Add(sign.Object);
        return sign;
    }
}
