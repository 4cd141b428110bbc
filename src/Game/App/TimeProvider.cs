/*
 * Answers every time query from the engine clock when asked, and keeps no copy.
 */
namespace Game.App;

public sealed class TimeProvider(Clock clock) : ITimeProvider
{
    public float DeltaTime => clock.Delta;

    public float FixedDeltaTime => Clock.FixedDelta;

    public DateTime UtcNow => clock.UtcNow;

    public DateTimeOffset UtcNowOffset => new(clock.UtcNow, TimeSpan.Zero);
}
