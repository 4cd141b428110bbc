/*
 * Checks how clips are played on scene objects and how curves run between their keys. The clip
 * tests put a ClipPlayer on a stage, run the loop in virtual time and compare the transforms with
 * values worked out by hand. The curve test needs no loop and samples the curve directly.
 */
namespace Engine.Tests.Animation;

public sealed class ClipPlayerTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_clip_moves_parts_from_how_they_were_built_and_calls_back_at_its_end()
    {
        var player = new ClipPlayer();
        var lid = new SceneObject("Lid") { Transform = { LocalPosition = new(1, 0, 0), LocalScale = new(2, 2, 2) } };
        var chest = _loop.Stage.Add(new SceneObject("chest") { Components = { player }, Children = { lid } });
        var calls = 0;

        // The empty name stands for the player's own object, and the chest has no "Handle", which
        // must do no harm. Moves are added to the built position and sizes multiply the built
        // scale: halfway, the lid is at height 2 with its x still 1, and its scale is 2 * (1, 1,
        // 0.5).
        player.Play(new Clip("open", 1)
        {
            [""] = { Size = { { 0, 1 }, { 0.5f, 1.5f }, { 1, 1 } } },
            ["Lid"] = { Move = { { 0, 0 }, { 1, 4, Ease.Linear } }, Size = { { 0, 1, 1, 0.5f } } },
            ["Handle"] = { Turn = { { 0, 90 } } },
        }, () => calls++);

        _loop.RunVirtual(0.5);
        Assert.Equal(new Vector3(1, 2, 0), Round(lid.Transform.LocalPosition));
        Assert.Equal(new Vector3(2, 2, 1), lid.Transform.LocalScale);
        Assert.Equal(1.5f, MathF.Round(chest.Transform.LocalScale.X, 2));
        Assert.Equal(0, calls);

        // This runs to 1.5 seconds, past the clip's end. The last pose has to stay, and the
        // callback must come only once.
        _loop.RunVirtual(1);
        Assert.Equal(new Vector3(1, 4, 0), lid.Transform.LocalPosition);
        Assert.Equal(1, calls);

        // Without a clip there is nothing to wait for, so the callback comes at once.
        player.Play(null, () => calls++);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_part_that_others_move_and_turn_takes_its_animation_along()
    {
        var player = new ClipPlayer();
        var walker = _loop.Stage.Add(new SceneObject("walker") { Components = { player } });
        player.Play(new Clip("hop", 1)
        {
            [""] = { Move = { { 0, 0 }, { 0.5f, 2 }, { 1, 0 } }, Turn = { { 0, 0 }, { 0.5f, 40 }, { 1, 0 } } },
        });
        // The clip lasts 30 of these 40 frames, so the walk goes on after its end. A player that
        // wrote fixed poses would undo the steps made here.
        for (var frame = 1; frame <= 40; frame++)
        {
            walker.Transform.LocalPosition += Vector3.UnitX;
            walker.Transform.LocalRotation = Rotations.Euler(0, 3, 0) * walker.Transform.LocalRotation;
            _loop.RunFrame(1 / 30.0);

            // After half a second, the hop has reached its highest point.
            if (frame == 15)
                Assert.Equal(2, walker.Transform.LocalPosition.Y, 2);
        }

        // The hop has returned to zero, so only the outside movement is left: 40 steps of 1, and
        // 40 turns of 3 degrees.
        Assert.Equal(new Vector3(40, 0, 0), Vector3.Round(walker.Transform.LocalPosition * 100) / 100);
        Assert.Equal(120, walker.Transform.LocalEulerAngles.Y, 1);
    }

    [Fact]
    public void A_curve_runs_smoothly_through_its_keys_without_leaving_their_range()
    {
        var hill = new Curve { { 0, 0 }, { 0.2f, 1 }, { 0.6f, 3 }, { 1, 3 } };
        // One sample for each hundredth, so index 20 is the key at 0.2. Rounding hides float noise
        // that could upset the comparison with the sorted list.
        var heights = Enumerable.Range(0, 101).Select(i => MathF.Round(hill.At(i / 100f), 4)).ToList();

        Assert.Equal(0, heights[0]);
        Assert.Equal(1, heights[20]);
        Assert.Equal(3, heights[60]);
        Assert.Equal(heights.Order(), heights);
        // The slope is 5 on average on both sides of this key, so a hundredth should add about
        // 0.05. A curve that came to rest at its keys would add almost nothing.
        Assert.True(hill.At(0.21f) - hill.At(0.2f) > 0.02f, "a key on the way is no stop");
        Assert.Equal(3, hill.At(2));
        Assert.Equal(0.25f, Curve.Line(0, 1).At(0.25f));
    }

    private static Vector3 Round(Vector3 value) => Vector3.Round(value * 100) / 100;
}
