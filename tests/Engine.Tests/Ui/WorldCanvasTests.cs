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
        _ui.Loop.Module<Canvases>().Paint(frame, StandIn.For<IGlyphSource>());

        Assert.Equal(isPainted, frame.Vertices.Length > 0);
    }
}
