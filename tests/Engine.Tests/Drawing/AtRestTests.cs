/*
 * Checks when FrameContent moves an unchanged object into its AtRest batches and when it takes it
 * out again. One content is used for all gathers, because it has to remember from picture to
 * picture what has stayed the same. The house stands still, while the runner moves before each
 * gather and serves as the contrast.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Modelling;
using Engine.Scenes;

namespace Engine.Tests.Drawing;

public sealed class AtRestTests : IDisposable
{
    private readonly Mesh _box = Shapes.Box(1, 1, 1, 0).ToMesh("box");
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly FrameContent _content = new();
    private readonly CameraView _view = new(new Vector3(0, 5, -10), Rotations.Euler(20, 0, 0), 40, new Vector2(1280, 720));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void What_looks_the_same_for_a_while_is_kept_apart_until_it_changes()
    {
        var house = Add(0);
        var runner = Add(2);
        Gather(40);
        Assert.Equal((1, 1), (_content.AtRest.Small.InstanceCount, _content.Moving.InstanceCount));
        var mark = _content.RestMark;

        Gather(40);
        // The mark stays the same as long as the same things rest in the same look.
        Assert.Equal(mark, _content.RestMark);

        house.Glow = Color.White;
        Gather(1);
        // One changed picture is enough to empty the resting batches and set the mark to 0; the
        // house is drawn with the small things instead.
        Assert.Equal((0, 0ul), (_content.AtRest.Small.InstanceCount, _content.RestMark));
        Assert.Equal(1, _content.Small.InstanceCount);

        // It may change again soon, and is watched for longer.
        Gather(40);
        // The first time 40 pictures were enough; after a change they are not, but 80 are.
        Assert.Equal(0, _content.AtRest.Small.InstanceCount);
        Gather(40);
        Assert.Equal(1, _content.AtRest.Small.InstanceCount);
        Assert.NotEqual(mark, _content.RestMark);

        Gather(1, viewRests: false);
        Assert.Equal((0, 1), (_content.AtRest.Small.InstanceCount, _content.Small.InstanceCount));

        void Gather(int pictures, bool viewRests = true)
        {
            for (var i = 0; i < pictures; i++)
            {
                // Even a thousandth of a unit per picture keeps the runner from resting, and over
                // the 162 pictures it covers only about 0.16, so it stays in view.
                runner.Transform.Position += new Vector3(0.001f, 0, 0);
                _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World, _loop.Module<Daylight>().ToSun,
                    new KnownShadows { Standing = true }, viewRests);
            }
        }
    }

    private MeshRenderer Add(float x) =>
        _loop.Stage.Add(new SceneObject { Transform = { LocalPosition = new Vector3(x, 0, 5) } }).Add(new MeshRenderer(_box));
}
