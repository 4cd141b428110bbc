/*
 * Checks that a unit is left out of the frame when a wall hides it completely, and that it is back
 * as soon as the wall no longer does. AddWall and Add fill the stage, and Gather then feeds the
 * loop's visuals to one FrameContent, whose instance counts are compared. That content must live
 * through a whole test, because it carries the occluders from one frame to the next.
 */
namespace Engine.Tests.Drawing;

public sealed class OcclusionBufferTests : IDisposable
{
    private static readonly Mesh Box = Shapes.Box(1, 1, 1, 0).ToMesh("box");

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly FrameContent _content = new() { CullsTriangles = true };
    private CameraView _view = From(-10);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The wall covers X -3 to 3. From the camera at Z -10 its front edge hides X up to about 6.16
    /// at the unit's front, Z 9.5. A unit at 5.8 reaches 6.3 and sticks out, one at 2 is hidden,
    /// and one at Z -2 stands before the wall.
    /// </summary>
    [Theory]
    [InlineData(0, 10, false)]
    [InlineData(2, 10, false)]
    [InlineData(5.8f, 10, true)]
    [InlineData(9, 10, true)]
    [InlineData(0, -2, true)]
    public void A_unit_that_is_completely_behind_a_wall_is_not_drawn(float x, float z, bool isDrawn)
    {
        AddWall();
        Add(x, z, isDynamic: true);

        Gather();

        Assert.Equal(isDrawn ? 1 : 0, _content.Moving.InstanceCount);
    }

    [Fact]
    public void A_hidden_unit_is_drawn_again_once_the_wall_is_transparent_or_gone()
    {
        var wall = AddWall();
        Add(0, 10, isDynamic: true);

        Gather();
        // The wall is static and not counted here, so the numbers are those of the unit alone.
        Assert.Equal(0, _content.Moving.InstanceCount);
        Assert.Equal(0, _content.Shadows.InstanceCount);

        wall.Visibility = 0.8f;
        Gather();
        Assert.Equal(1, _content.Moving.InstanceCount);
        Assert.Equal(1, _content.Shadows.InstanceCount);

        // An object that disappears at once must not leave a hole, not even for one frame.
        wall.Visibility = 1;
        Gather();
        wall.Visibility = 0;
        // With a single frame, the wall is still an occluder of the frame before, which must not
        // hide the unit now.
        Gather(frames: 1);
        Assert.Equal(1, _content.Moving.InstanceCount);

        wall.Visibility = 1;
        Gather();
        Assert.Equal(0, _content.Moving.InstanceCount);

        wall.Object.Destroy();
        _loop.RunVirtual(0.1);
        Gather(frames: 1);
        Assert.Equal(1, _content.Moving.InstanceCount);
    }

    [Fact]
    public void A_unit_stays_hidden_when_the_camera_cuts_to_another_position()
    {
        AddWall();
        Add(0, 10, isDynamic: true);
        Gather();

        _view = From(-20);
        // The first of these frames still follows one that was seen from the old position.
        Gather();

        Assert.Equal(0, _content.Moving.InstanceCount);
    }

    private static CameraView From(float z) => new(new Vector3(0, 2, z), Quaternion.Identity, 40, new Vector2(1280, 720));

    private MeshRenderer AddWall()
    {
        var wall = Add(0, 0, isDynamic: false);
        // Scales the unit box to a wall 6 wide, 12 high and 1 deep.
        wall.Transform.LocalScale = new Vector3(6, 12, 1);
        return wall;
    }

    private MeshRenderer Add(float x, float z, bool isDynamic) =>
        _loop.Stage.Add(new SceneObject { Transform = { LocalPosition = new Vector3(x, 0, z) } })
            .Add(new MeshRenderer(Box) { IsDynamic = isDynamic });

    /// <summary>By default, gathers two frames, since occluders are known from the frame before.</summary>
    private void Gather(int frames = 2)
    {
        for (var i = 0; i < frames; i++)
        {
            _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World,
                Vector3.Normalize(new Vector3(0, 2, 1)), new ReusedShadows { IncludesStatic = true });
        }
    }
}
