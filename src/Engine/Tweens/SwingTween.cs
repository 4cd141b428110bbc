namespace Engine.Tweens;

/// <summary>Swings around the current value, with decreasing strength, and ends exactly there.</summary>
internal sealed class SwingTween(Func<Vector3> read, Action<Vector3> write, float seconds, Vector3[] peaks)
    : Tween(seconds)
{
    private Vector3 _rest;

    /// <summary>
    /// Returns the peaks of a swing with decreasing strength. Those on the opposite side are scaled by
    /// <paramref name="elasticity"/>.
    /// </summary>
    public static Vector3[] CreatePeaks(Vector3 amount, float seconds, int vibrato, float elasticity)
    {
        var peaks = new Vector3[Math.Max(2, (int)(vibrato * seconds))];
        for (var i = 0; i < peaks.Length - 1; i++)
        {
            var side = i % 2 == 0 ? 1 : -elasticity;
            var strength = 1 - (float)i / peaks.Length;
            peaks[i] = amount * side * strength;
        }

        // The last peak stays zero: the value comes to rest there.
        return peaks;
    }

    protected override void OnBegin() => _rest = read();

    protected override void Render(float fraction)
    {
        if (fraction is <= 0 or >= 1)
        {
            write(_rest);
            return;
        }

        var position = fraction * peaks.Length;
        var swing = (int)position;
        var progress = position - swing;

        // The first swing starts at full speed, as after a hit. All others begin and end smoothly.
        var blend = swing == 0 ? MathF.Sin(progress * MathF.PI / 2) : 0.5f - 0.5f * MathF.Cos(progress * MathF.PI);
        var previousPeak = swing == 0 ? Vector3.Zero : peaks[swing - 1];
        write(_rest + Vector3.Lerp(previousPeak, peaks[swing], blend));
    }
}
