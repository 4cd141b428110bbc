/*
 * Checks what is recognized as unchanged or changed between frames. The first test follows objects
 * into and out of the part of FrameContent that is at rest, the second changes the settings of the
 * daylight one by one and watches its hash, and the third looks for a moving object's shadow on
 * the screen. Both tests of FrameContent gather repeatedly into the same instance, as its results
 * depend on earlier frames.
 */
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
        // The swaying material keeps the tree out of the part at rest, although its object never
        // changes.
        tree.Material = new Material { Sway = 1 };

        Gather(40);
        // After 40 frames the house is at rest, the runner is moving and the tree is in the
        // ordinary small batch.
        Assert.Equal(1, _content.AtRest.Small.InstanceCount);
        Assert.Equal(1, _content.Moving.InstanceCount);
        Assert.Equal(1, _content.Small.InstanceCount);

        var hash = _content.AtRestHash;

        Gather(40);
        // The hash covers what is at rest, so the runner's steps must not alter it.
        Assert.Equal(hash, _content.AtRestHash);

        house.Glow = Color.White;
        Gather(1);
        Assert.Equal(0, _content.AtRest.Small.InstanceCount);
        // With nothing at rest the hash is 0.
        Assert.Equal(0ul, _content.AtRestHash);
        Assert.Equal(2, _content.Small.InstanceCount);

        // The object may change again soon, so it has to stay unchanged for longer this time.
        Gather(40);
        Assert.Equal(0, _content.AtRest.Small.InstanceCount);

        Gather(40);
        Assert.Equal(1, _content.AtRest.Small.InstanceCount);
        // The same house is at rest again, but its new glow has to give another hash.
        Assert.NotEqual(hash, _content.AtRestHash);

        // The camera moves for one frame.
        Gather(1, isCameraStill: false);
        Assert.Equal(0, _content.AtRest.Small.InstanceCount);
        Assert.Equal(2, _content.Small.InstanceCount);

        Gather(1);
        // One still frame is enough here, so the camera's move has not made the house start its
        // wait anew.
        Assert.Equal(1, _content.AtRest.Small.InstanceCount);

        void Gather(int frames, bool isCameraStill = true)
        {
            for (var i = 0; i < frames; i++)
            {
                // A tiny step before each frame keeps the runner from coming to rest.
                runner.Transform.Position += new Vector3(0.001f, 0, 0);
                _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World, _loop.Module<Daylight>().ToSun,
                    new ReusedShadows { IncludesStatic = true }, isCameraStill);
            }
        }
    }

    [Fact]
    public void Each_change_of_the_daylight_is_noticed()
    {
        var light = _loop.Module<Daylight>();
        // Reflection finds the settings, so a new public one is tested without a change here.
        var settings = typeof(Daylight).GetProperties().Where(static property => property.SetMethod is { IsPublic: true });
        foreach (var property in settings)
        {
            var hash = light.Hash;
            // The new value has to differ from the old one. A blue of 1 becomes 0.6, and values
            // from 0 to 1 stay in that range. Types without a case get null, which reflection
            // turns into the default for value types.
            property.SetValue(light, property.GetValue(light) switch
            {
                Color color => color with { B = color.B / 2 + 0.1f },
                Vector3 direction => -direction,
                float number => number + 1,
                _ => null,
            });
            Assert.True(hash != light.Hash, property.Name);
        }
    }

    [Fact]
    public void Shadows_of_moving_things_are_found_on_the_screen()
    {
        var runner = Add(0);
        runner.Transform.Position += new Vector3(0, 1, 0);
        var toSun = _loop.Module<Daylight>().ToSun;
        var areas = new ShadowedAreas();

        Gather();
        // The step between two gatherings makes the runner a moving thing with a patch to be
        // found.
        runner.Transform.Position += new Vector3(0.01f, 0, 0);
        Gather();

        areas.Find(_view, toSun, _content.Patches.Current);

        var center = runner.Transform.Position;
        // Goes from the centre against the sun's direction down to Y 0. With a height of 1 and
        // toSun.Y of 0.5, that is twice toSun.
        var shadow = center - toSun * center.Y / toSun.Y;
        Assert.True(Contains(areas.Shadowed, shadow));
        Assert.False(Contains(areas.Others, shadow));
        Assert.True(Contains(areas.Others, center + new Vector3(4, 0, 0)));
        // Areas are measured in fractions of the screen, so both lists together must add up to 1.
        Assert.Equal(1, areas.Shadowed.Concat(areas.Others).Sum(static area => area.Width * area.Height), 0.001f);

        void Gather() => _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World, toSun,
            new ReusedShadows { IncludesStatic = true });

        bool Contains(IEnumerable<Rect> rects, Vector3 point)
        {
            var pixel = _view.WorldToScreen(point);
            return rects.Any(rect => rect.Contains(new Vector2(pixel.X, pixel.Y) / _view.ScreenSize));
        }
    }

    private MeshRenderer Add(float x) =>
        _loop.Stage.Add(new SceneObject { Transform = { LocalPosition = new Vector3(x, 0, 5) } }).Add(new MeshRenderer(_box));
}
