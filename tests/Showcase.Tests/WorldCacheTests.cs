using Engine.Desktop;
using Raylib_cs;
using Showcase.Levels;
using Color = Engine.Drawing.Color;

namespace Showcase.Tests;

/// <summary>Compares the pixels of frames that are drawn into a hidden window.</summary>
public sealed class WorldCacheTests
{
    [Fact]
    public void While_the_camera_stands_still_the_reused_world_looks_like_a_new_frame()
    {
        using var loop = new GameLoop(DesktopProgram.VirtualStart);
        using var window = new GameWindow(loop, "Kept world", new Vector2(640, 360), isHidden: true);
        uint[] shown = [];
        window.Drawn += () => shown = ReadPixels();
        new BusyHolm().Open(loop.Stage);
        for (var frame = 0; frame < 40; frame++)
            loop.RunFrame(1 / 60.0);

        AssertLooksNew();

        foreach (var building in loop.Stage.FindAll<MeshRenderer>().Where(static building => building.HidesPeople))
            building.Glow = Color.Hex("#FF0000");
        loop.RunFrame(1 / 60.0);
        AssertLooksNew();

        void AssertLooksNew()
        {
            var reused = shown;

            // This movement is too small to be visible, but the renderer never reuses the world of a frame for a camera that
            // moves.
            loop.Stage.FindAll<VirtualCamera>().Single().Transform.Position += new Vector3(0.0001f, 0, 0);
            loop.RunFrame(0);

            // Meshes of a lower level of detail may have become available in between.
            var differences = reused.Zip(shown).Count(static pair => Differ(pair.First, pair.Second));
            Assert.InRange(differences, 0, reused.Length / 50);
        }
    }

    /// <summary>Returns whether the red, green or blue of two pixels differs by more than a tenth.</summary>
    private static bool Differ(uint first, uint second)
    {
        for (var shift = 0; shift < 24; shift += 8)
        {
            if (Math.Abs((int)(first >> shift & 255) - (int)(second >> shift & 255)) > 24)
                return true;
        }

        return false;
    }

    private static unsafe uint[] ReadPixels()
    {
        var image = Raylib.LoadImageFromScreen();
        var pixels = new ReadOnlySpan<uint>(image.Data, image.Width * image.Height).ToArray();
        Raylib.UnloadImage(image);
        return pixels;
    }
}
