namespace Content.Units;

/// <summary>A timer for something that is repeated at irregular intervals.</summary>
/// <param name="averageSeconds">Average interval, in seconds.</param>
/// <param name="maxDifference">Maximum difference from the average, in seconds.</param>
internal sealed class IrregularTimer(float averageSeconds, float maxDifference)
{
    private float? _secondsLeft;

    /// <summary>
    /// Counts down by the duration of this frame. The timer stands still in frames in which this isn't called.
    /// </summary>
    /// <returns>Whether the interval is over. Then the next one begins.</returns>
    public bool Advance(SceneComponent component)
    {
        _secondsLeft = (_secondsLeft ?? averageSeconds) - component.Clock.Delta;
        if (_secondsLeft > 0)
            return false;

        // Visual effects don't use the random numbers of the battle, since they must not influence its result.
        _secondsLeft =
            averageSeconds + maxDifference * SeededRandom.Signed(component.Transform.Position, (int)component.Clock.Frame);
        return true;
    }
}
