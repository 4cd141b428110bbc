using System.Collections;

namespace Content.Tests.Play.Conditions;

/// <summary>Waits frame by frame until a condition holds, also while the game stands still. It serves one wait.</summary>
public sealed class WaitCondition(ICondition condition, double timeout) : IEnumerable
{
    private double _time;

    /// <exception cref="TimeoutException">It says what is there instead.</exception>
    public IEnumerator GetEnumerator()
    {
        for (; !condition.Satisfied(); _time += GameLoop.Current.Clock.UnscaledDelta)
        {
            if (_time > timeout)
                throw new TimeoutException(FormattableString.Invariant($"Operation timed out ({timeout}s): {condition}"));
            yield return null;
        }
    }
}
