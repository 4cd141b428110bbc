using System.Collections;

namespace Content.Tests.Play.Conditions;

/// <summary>Waits frame by frame until a condition is satisfied, even while the game is paused. Can be used only once.</summary>
public sealed class WaitCondition(ICondition condition, double timeout) : IEnumerable
{
    private double _time;

    /// <exception cref="TimeoutException">
    /// The condition wasn't satisfied in time. The message says what was found instead.
    /// </exception>
    public IEnumerator GetEnumerator()
    {
        while (!condition.Satisfied())
        {
            if (_time > timeout)
                throw new TimeoutException(FormattableString.Invariant($"Operation timed out ({timeout}s): {condition}"));

            yield return null;
            _time += GameLoop.Current.Clock.UnscaledDelta;
        }
    }
}
