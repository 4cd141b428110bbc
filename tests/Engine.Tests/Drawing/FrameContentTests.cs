/*
 * Checks how FrameContent sorts a scene's visuals into batches by mesh and purpose: solid,
 * transparent, small, moving, shadows, ground, silhouettes and outlines. Most tests add boxes with
 * Add, call Gather and compare Counts of a batch list. The content is kept between gathers, and
 * some tests depend on that, as they need a second gather or many before a result shows. Others
 * check the geometry behind it: the sun's view, the flattened ground and whether water is in
 * sight.
 */
namespace Engine.Tests.Drawing;

public sealed class FrameContentTests : IDisposable
{
    /// <summary>
    /// The three meshes share one geometry, so results differ by which mesh was chosen, not by
    /// shape. Static fields are initialized from top to bottom, so Box must stay above Coarse, and
    /// Coarse above Fine.
    /// </summary>
    private static readonly Mesh Box = Shapes.Box(1, 1, 1, 0).ToMesh("box");
    private static readonly Mesh Coarse = new("coarse", Box.Vertices, Box.Indices) { Error = 0.03f };
    private static readonly Mesh Fine = new("fine", Coarse.Vertices, Coarse.Indices) { SimpleVersion = Coarse };

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly FrameContent _content = new();

    /// <summary>Looks along Z over the ground.</summary>
    private readonly CameraView _view = new(new Vector3(0, 5, -10), Rotations.Euler(20, 0, 0), 40, new Vector2(1280, 720));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Shows_what_is_in_view_and_in_the_layers_gathered_by_mesh()
    {
        Add(Fine, 0, 0);
        Add(Fine, 1, 3);
        Add(Coarse, 0, 5);
        Add(Fine, 2, 0).Tint = Color.White.WithAlpha(0.5f);

        // Not drawn: behind the camera, beside the screen, in another layer, and inactive.
        Add(Fine, 0, -30);
        Add(Fine, 60, 0);
        Add(Fine, 0, 0).Object.Layer = RenderLayers.AboveUi;
        Add(Fine, 0, 0).Object.Active = false;

        Gather();

        // The boxes at (0, 0) and (1, 3) share one batch, while the one with an alpha of 0.5 goes
        // to the transparent batches.
        Assert.Equal([(Fine, 2), (Coarse, 1)], Counts(_content.Solid));
        Assert.Equal([(Fine, 1)], Counts(_content.Transparent));
    }

    [Fact]
    public void Small_things_get_the_lighter_mesh_and_tiny_ones_none()
    {
        // About 49 units deep in the view, a unit covers some 20 pixels, so Coarse's error of 0.03
        // is about 0.6 pixels. The second box is closer, but covers only about 0.03 pixels.
        Add(Fine, 0, 40);
        Add(Fine, 0, 5).Transform.LocalScale = new Vector3(0.0005f);

        Gather();
        LevelsOfDetail.WaitForAll();
        // Gathers again after the wait, so that the result doesn't depend on how quickly work on
        // levels of detail gets done.
        Gather();

        Assert.Equal([(Coarse, 1)], Counts(_content.Solid));
    }

    [Fact]
    public void An_object_off_screen_still_casts_its_shadow_onto_the_screen()
    {
        // The box is left of the picture, but eight units high, so its shadow falls into view.
        Add(Fine, -11, -2).Transform.LocalScale = new Vector3(1, 8, 1);

        Gather();

        Assert.Equal(0, _content.Solid.InstanceCount);
        Assert.Equal(1, _content.Shadows.InstanceCount);

        _content.ThrowsShadows = false;
        Gather();
        Assert.Equal(0, _content.Shadows.InstanceCount);
    }

    [Fact]
    public void A_frame_like_the_last_one_allocates_nothing()
    {
        // Gives 300 meshes and so 300 batches, laid out in rows of 20: for i = 45, X is 45 % 20 -
        // 10 = -5 and Z is 45 / 20 = 2.
        for (var i = 0; i < 300; i++)
            Add(new Mesh($"{i}", Coarse.Vertices, Coarse.Indices), i % 20 - 10, i / 20);
        // These rounds let buffers grow and levels of detail finish, since the first rounds may
        // allocate.
        GatherBoth();
        LevelsOfDetail.WaitForAll();
        GatherBoth();
        GatherBoth();

        // Counts allocations of this thread alone.
        var before = GC.GetAllocatedBytesForCurrentThread();
        GatherBoth();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void GatherBoth()
        {
            // This layer is empty here, so the storage filled for the world has to outlast a
            // gather that finds nothing.
            _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.AboveUi.Mask);
            Gather();
        }
    }

    [Fact]
    public void Shadows_move_by_whole_pixels_when_the_camera_moves()
    {
        const int size = 1024;
        var corner = new Vector3(1.3f, 0, 2.1f);
        var start = PixelOf(_view);

        for (var step = 1; step < 40; step++)
        {
            var movedCamera = new CameraView(_view.Position + new Vector3(step * 0.137f, 0, step * 0.071f),
                _view.Rotation, _view.FieldOfView, _view.ScreenSize);
            // The corner stays fixed in the world, so its place in the shadow map may only shift
            // by whole pixels. With fractions, shadow edges would flicker as the camera moves.
            var distance = PixelOf(movedCamera) - start;
            Assert.Equal(MathF.Round(distance.X), distance.X, 0.02f);
            Assert.Equal(MathF.Round(distance.Y), distance.Y, 0.02f);
        }

        Vector2 PixelOf(CameraView camera)
        {
            var position = Vector3.Transform(corner, SunView.Fit(camera, new Daylight().ToSun).Align(size).Matrix);
            // The matrix yields coordinates from -1 to 1, a span of 2, hence size / 2 pixels per
            // unit: 0.5 becomes 256.
            return new Vector2(position.X, position.Y) * size / 2;
        }
    }

    [Fact]
    public void An_arrow_that_comes_later_leaves_the_standing_shadows_alone()
    {
        Add(Fine, 0, 0);
        Gather();
        var hash = _content.StaticHash;

        // The first box is there from the start, the second appears after three seconds of play.
        _loop.RunVirtual(3);
        Add(Fine, 1, 0);
        Gather();
        Assert.Equal(hash, _content.StaticHash);

        // No virtual time passes here; the repeated gathers alone make the second box count as
        // standing, which changes the hash.
        for (var i = 0; i < 200; i++)
            Gather();
        Assert.NotEqual(hash, _content.StaticHash);
    }

    [Fact]
    public void The_sun_sees_land_besides_what_throws_shadows()
    {
        // Neither of the two ground parts casts a shadow. Land still goes into Ground, for the
        // sun's view, while cover appears in neither list.
        var land = new MeshRenderer(Coarse) { CastsShadow = false, Ground = GroundPart.Land };
        _loop.Stage.Add(new SceneObject()).Add(land);
        var cover = new MeshRenderer(Fine) { CastsShadow = false, Ground = GroundPart.Cover };
        _loop.Stage.Add(new SceneObject()).Add(cover);
        Add(Fine, 2, 0);

        _content.GatherStatic(_loop.Module<VisualList>().All, SunView.Fit(_view, new Daylight().ToSun),
            RenderLayers.World, 1);

        Assert.Equal([(Coarse, 1)], Counts(_content.Ground));
        Assert.Equal([(Fine, 1)], Counts(_content.Shadows));
    }

    [Fact]
    public void Only_large_stiff_things_look_up_their_shadows_at_each_pixel()
    {
        Add(Fine, 0, 0).Transform.LocalScale = new Vector3(3);
        Add(Coarse, 0, 10);
        var tree = Add(Coarse, 3, 0);
        tree.Transform.LocalScale = new Vector3(3);
        tree.Material = new Material { Sway = 1 };

        _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World, _loop.Module<Daylight>().ToSun,
            new ReusedShadows { IncludesStatic = true });

        // Only the box scaled to 3 counts as large and stiff. The tree is as large, but its
        // material sways, so it joins the unscaled box among the small ones.
        Assert.Equal([(Fine, 1)], Counts(_content.Solid));
        Assert.Equal([(Coarse, 2)], Counts(_content.Small));
    }

    [Fact]
    public void A_shadow_that_is_shown_later_lies_where_its_runner_will_be()
    {
        var runner = Add(Fine, 0, 0);
        GatherLater();

        runner.Transform.LocalPosition += new Vector3(0.1f, 0, 0);
        GatherLater();
        // The runner went from 0 to 0.1, so its shadow is placed one more such step ahead, at 0.2,
        // while the runner itself is drawn at 0.1.
        Assert.Equal(0.2f, XOfSingle(_content.Shadows), 0.001f);
        Assert.Equal(0.1f, XOfSingle(_content.Moving), 0.001f);

        // An object that is placed somewhere else isn't running there.
        runner.Transform.LocalPosition = new Vector3(3, 0, 0);
        GatherLater();
        // The jump from 0.1 to 3 is not continued; otherwise the shadow would lie at 5.9.
        Assert.Equal(3, XOfSingle(_content.Shadows), 0.001f);

        void GatherLater() => _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World,
            _loop.Module<Daylight>().ToSun, new ReusedShadows { IncludesStatic = true, AreShownLater = true });

        // The last column of an instance is its position.
        static float XOfSingle(MeshBatches batches) => Assert.Single(batches.Filled.ToArray()).Instances[0].X.W;
    }

    [Fact]
    public void A_unit_that_shows_through_objects_is_drawn_as_usual_and_again_on_top_of_them()
    {
        Add(Fine, 0, 0);
        Add(Coarse, 1, 0).Silhouette = 0.5f;

        Gather();
        Assert.Equal([(Coarse, 1)], Counts(_content.ShownThrough));
        // The silhouette comes in addition: the unit stays among the solid things.
        Assert.Equal([(Fine, 1), (Coarse, 1)], Counts(_content.Solid));
    }

    [Fact]
    public void The_outline_of_a_unit_shows_through_objects_when_the_unit_does()
    {
        var unit = Add(Fine, 0, 0);
        unit.Material = new Material { Outline = Color.White };

        Gather();
        // The outline is drawn with the mesh's hull, not with the mesh itself.
        Assert.Equal([(Fine.Hull, 1)], Counts(_content.Outlines));
        Assert.Empty(Counts(_content.OutlinesThrough));

        unit.Silhouette = 0.5f;
        Gather();
        Assert.Equal([(Fine.Hull, 1)], Counts(_content.Outlines));
        Assert.Equal([(Fine.Hull, 1)], Counts(_content.OutlinesThrough));
    }

    [Theory]
    [InlineData(0, 50, false)]
    [InlineData(17, 50, true)]
    [InlineData(0, 10, true)]
    public void The_sea_is_left_out_where_only_land_is_seen(float x, float pitch, bool isSeen)
    {
        // Height is 20 minus the distance from the centre, so the land is a round island whose
        // shore lies at 20. The grid has 61 points one unit apart and reaches from -30 to 30.
        var shore = new GridField(new Vector2(-30), 1, 61, 61).Fill(static point => 20 - point.Length());
        var rotation = Rotations.Euler(pitch, 0, 0);
        // Steps back 15 units against the view direction, so the middle of the picture shows the
        // point (x, 0, 0). At X 0 a pitch of 50 sees nothing but land; X 17 is close to the shore,
        // and a pitch of 10 looks far enough to reach the sea.
        var eye = new Vector3(x, 0, 0) - Vector3.Transform(Vector3.UnitZ, rotation) * 15;
        var view = new CameraView(eye, rotation, 35, new Vector2(1280, 720));
        var water = new WaterSurface(shore);
        _loop.Stage.Add(new SceneObject()).Add(water);

        Assert.Equal(isSeen, water.IsSeen(view));
    }

    [Fact]
    public void Ground_pressed_flat_has_one_place_for_each_point_and_its_height_as_depth()
    {
        var area = SunView.Fit(_view, new Daylight().ToSun);

        var flat = Vector3.Transform(new Vector3(3, 0, 2), area.GroundMatrix);
        var hill = Vector3.Transform(new Vector3(3, 8, 2), area.GroundMatrix);
        var seen = Vector3.Transform(new Vector3(3, 0, 2), area.Matrix);

        Assert.Equal(seen.X, flat.X);
        Assert.Equal(seen.Y, flat.Y);
        Assert.Equal(flat.X, hill.X);
        Assert.Equal(flat.Y, hill.Y);
        // Depth spans 2 over HeightRange and falls as the ground rises, so halving the difference
        // and multiplying by the range gives back the 8 units between the points.
        Assert.Equal(8, (flat.Z - hill.Z) / 2 * SunArea.HeightRange, 0.001f);
    }

    [Fact]
    public void An_object_that_cannot_be_drawn_does_not_affect_the_others()
    {
        // The exception thrown by Faulty is expected here, so its log entry is kept off the
        // console.
        Log.ToConsole = false;
        _loop.Stage.Add(new SceneObject { Components = { new Faulty() } });
        Add(Coarse, 0, 0);

        Gather();

        Assert.Equal([(Coarse, 1)], Counts(_content.Solid));
    }

    /// <summary>
    /// Keeps the order of the filled batches, so the comparisons check the order of meshes as well
    /// as their numbers.
    /// </summary>
    private static List<(Mesh, int)> Counts(MeshBatches batches)
    {
        var counts = new List<(Mesh, int)>();
        foreach (var batch in batches.Filled)
            counts.Add((batch.Mesh, batch.Count));
        return counts;
    }

    private MeshRenderer Add(Mesh mesh, float x, float z) =>
        _loop.Stage.Add(new SceneObject { Transform = { LocalPosition = new Vector3(x, 0, z) } })
            .Add(new MeshRenderer(mesh));

    /// <summary>
    /// Takes the list of visuals and the sun's direction afresh from the loop, so objects added or
    /// changed since the last call are included.
    /// </summary>
    private void Gather() => _content.Gather(_loop.Module<VisualList>().All, _view, RenderLayers.World,
        _loop.Module<Daylight>().ToSun);

    private sealed class Faulty : Visual
    {
        public override void Draw(FrameContent frame) => throw new InvalidOperationException("no colours");
    }
}
