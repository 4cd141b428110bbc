using Engine.Cameras;
using Engine.Loop;

namespace Engine.Drawing;

/// <summary>Elliptical screen areas in which objects are cut open, so that the player sees who is behind them.</summary>
public sealed class Cutaways : LoopModule
{
    /// <summary>Half the width and half the height of an opening, as multiples of <see cref="ViewTarget.HalfWidth"/>.</summary>
    private static readonly Vector2 HalfSize = new(3.3f, 5);

    /// <summary>
    /// Result if there is no opening on the screen. Not quite 0 wide, since positions are divided by the size.
    /// </summary>
    private static readonly Vector4 NoOpening = new(0, 0, 1e-3f, 1e-3f);

    public ViewTarget? FirstTarget { get; set; }

    public ViewTarget? SecondTarget { get; set; }

    public bool Contain(Vector2 screen, in CameraView view) =>
        IsInside(GetOpening(FirstTarget, view), screen) || IsInside(GetOpening(SecondTarget, view), screen);

    /// <returns>The centre of an opening (X, Y) and half its width and height (Z, W), in pixels.</returns>
    public static Vector4 GetOpening(ViewTarget? target, in CameraView view)
    {
        if (target is not { } visibleTarget)
            return NoOpening;

        // Lower than the middle of the body: without the ground in front of its feet, a unit would seem to float.
        var middle = view.WorldToScreen(visibleTarget.Middle - visibleTarget.HalfWidth * Vector3.UnitY);
        if (middle is not { Z: > 0 })
            return NoOpening;

        var halfSize = HalfSize * (visibleTarget.HalfWidth * view.Projection.M22 * view.ScreenSize.Y / 2 / middle.Z);
        return new Vector4(middle.X, middle.Y, halfSize.X, halfSize.Y);
    }

    private static bool IsInside(Vector4 opening, Vector2 screen) =>
        new Vector2((screen.X - opening.X) / opening.Z, (screen.Y - opening.Y) / opening.W).Length() < 1;
}
