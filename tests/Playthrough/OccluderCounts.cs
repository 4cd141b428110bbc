using System.Globalization;

namespace Playthrough;

/// <summary>
/// Counts what hid a unit, and records when each object did so for longest: screenshots of that moment show it.
/// </summary>
internal sealed class OccluderCounts
{
    private const int MaxListed = 6;

    /// <summary>Shorter interruptions don't end an occurrence, in seconds.</summary>
    private const double MaxInterruption = 0.5;

    private readonly Dictionary<string, Occurrence> _all = [];
    private int _samples;

    /// <param name="thing">Name of the object that hides the unit, or null.</param>
    public void Note(string? thing, double time)
    {
        _samples++;
        if (thing is null)
            return;

        var (count, start, last, longest, from) = _all.GetValueOrDefault(thing, new Occurrence(0, time, time, 0, time));
        if (time - last > MaxInterruption)
            start = time;
        if (time - start > longest)
        {
            longest = time - start;
            from = start;
        }

        _all[thing] = new Occurrence(count + 1, start, time, longest, from);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{_samples} samples: ")
        + string.Join(", ", _all.OrderByDescending(static thing => thing.Value.Count).Take(MaxListed)
            .Select(thing => string.Create(CultureInfo.InvariantCulture,
                $"{thing.Key} {(float)thing.Value.Count / _samples:0.0%} "
                + $"(longest {thing.Value.Longest:0.0} s, from second {thing.Value.From:0})")));

    private readonly record struct Occurrence(int Count, double Start, double Last, double Longest, double From);
}
