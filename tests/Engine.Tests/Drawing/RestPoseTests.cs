namespace Engine.Tests.Drawing;

public sealed class RestPoseTests : IDisposable
{
    private readonly Mesh _box = Shapes.Box(1, 1, 1, 0).ToMesh("box");
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly FrameContent _content = new() { CullsTriangles = true };
    private readonly CameraView _view = new(new Vector3(0, 5, -10), Rotations.Euler(20, 0, 0), 40, new Vector2(1280, 720));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Objects_that_stay_the_same_for_a_while_are_gathered_separately_until_they_change()
    {
        var house = Add(0);
        var runner = Add(2);
        var tree = Add(4);
        tree.Material = new Material { Sway = 1 };
        Gather(40);
        Assert.Equal((1, 1, 1),
            (_content.AtRest.Small.InstanceCount, _content.Moving.InstanceCount, _content.Small.InstanceCount));
        var mark = _content.AtRestHash;

        Gather(40);
        Assert.Equal(mark, _content.AtRestHash);

        house.Glow = Color.White;
        Gather(1);
        Assert.Equal((0, 0ul), (_content.AtRest.Small.InstanceCount, _content.AtRestHash));
        Assert.Equal(2, _content.Small.InstanceCount);

        // The object may change again soon, so it has to stay unchanged for longer this time.
        Gather(40);
        Assert.Equal(0, _content.AtRest.Small.InstanceCount);
        Gather(40);
        Assert.Equal(1, _content.AtRest.Small.InstanceCount);
        Assert.NotEqual(mark, _content.AtRestHash);

        // The camera moves for one frame.
        Gather(1, viewRests: false);
        Assert.Equal((0, 2), (_content.AtRest.Small.InstanceCount, _content.Small.InstanceCount));
        Gather(1);
        Assert.Equal(1, _content.AtRest.Small.InstanceCount);

        void Gather(int pictures, bool viewRests = true)
        {
            for (var i = 0; i < pictures; i++)
            {
                runner.Transform.Position += new Vector3(0.001f, 0, 0);
                _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World, _loop.Module<Daylight>().ToSun,
                    new ReusedShadows { Static = true }, viewRests);
            }
        }
    }

    [Fact]
    public void Each_change_of_the_daylight_is_noticed()
    {
        var light = _loop.Module<Daylight>();
        foreach (var part in typeof(Daylight).GetProperties().Where(static part => part.SetMethod is { IsPublic: true }))
        {
            var mark = light.Hash;
            part.SetValue(light, part.GetValue(light) switch
            {
                Color color => color with { B = color.B / 2 + 0.1f },
                Vector3 way => -way,
                float number => number + 1,
                _ => null,
            });
            Assert.True(mark != light.Hash, part.Name);
        }
    }

    [Fact]
    public void Shadows_of_moving_things_are_found_on_the_screen()
    {
        var runner = Add(0);
        runner.Transform.Position += new Vector3(0, 1, 0);
        var toSun = _loop.Module<Daylight>().ToSun;
        var places = new ShadowedAreas();
        Gather();
        runner.Transform.Position += new Vector3(0.01f, 0, 0);
        Gather();

        places.Find(_view, toSun, _content.Patches.Current);

        var center = runner.Transform.Position;
        Assert.True(Holds(places.Shadowed, center - toSun * center.Y / toSun.Y));
        Assert.False(Holds(places.Others, center - toSun * center.Y / toSun.Y));
        Assert.True(Holds(places.Others, center + new Vector3(4, 0, 0)));
        Assert.Equal(1, places.Shadowed.Concat(places.Others).Sum(static place => place.Width * place.Height), 0.001f);

        void Gather() => _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World, toSun,
            new ReusedShadows { Static = true });

        bool Holds(IEnumerable<Rect> rects, Vector3 point)
        {
            var pixel = _view.WorldToScreen(point);
            return rects.Any(rect => rect.Contains(new Vector2(pixel.X, pixel.Y) / _view.ScreenSize));
        }
    }

    private MeshRenderer Add(float x) =>
        _loop.Stage.Add(new SceneObject { Transform = { LocalPosition = new Vector3(x, 0, 5) } }).Add(new MeshRenderer(_box));
}
