namespace Content.Theme;

public static class VirtualJoysticks
{
    /// <summary>
    /// An invisible virtual joystick over the whole screen, which appears where it is touched. Add it first, so that
    /// all other controls are in front of it.
    /// </summary>
    public static VirtualJoystick Floating()
    {
        var knob = Disc(110, 0.75f);
        var baseDisc = Disc(250, 0.22f).With(knob);
        return new VirtualJoystick { Base = baseDisc.Rect, Knob = knob.Rect }.Stretched().With(baseDisc);
    }

    private static Image Disc(float size, float alpha) => new Image(new RoundedBox
    {
        Radius = size / 2,
        Fill = Color.White.WithAlpha(alpha),
        BorderWidth = 5,
        BorderColor = Color.White.WithAlpha(alpha * 0.8f),
    })
    {
        CatchesPointer = false,
    }.Sized(size, size);
}
