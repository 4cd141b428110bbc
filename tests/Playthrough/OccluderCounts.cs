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

    private readonly Dictionary<string, Occurrence> _occurrences = [];
    private int _samples;

    /// <param name="occluder">Name of the object that hides the unit, or null.</param>
    public void Note(string? occluder, double time)
    {
        _samples++;
        if (occluder is null)
            return;

        var first = new Occurrence(0, time, time, 0, time);
        var (count, start, last, longest, longestStart) = _occurrences.GetValueOrDefault(occluder, first);
        if (time - last > MaxInterruption)
            start = time;
        if (time - start > longest)
        {
            longest = time - start;
            longestStart = start;
        }

        _occurrences[occluder] = new Occurrence(count + 1, start, time, longest, longestStart);
    }

    public override string ToString()
    {
        var mostFrequent = _occurrences.OrderByDescending(static pair => pair.Value.Count).Take(MaxListed)
            .Select(pair => Describe(pair.Key, pair.Value));
        return string.Create(CultureInfo.InvariantCulture, $"{_samples} samples: ") + string.Join(", ", mostFrequent);
    }

    private string Describe(string occluder, Occurrence occurrence) => string.Create(CultureInfo.InvariantCulture,
        $"{occluder} {(float)occurrence.Count / _samples:0.0%} "
        + $"(longest {occurrence.Longest:0.0} s, from second {occurrence.LongestStart:0})");

    /// <param name="Count">Samples in which the object hid the unit.</param>
    /// <param name="Start">Start of the latest occurrence.</param>
    /// <param name="Last">Time of the latest of these samples.</param>
    /// <param name="Longest">Length of the longest occurrence.</param>
    private readonly record struct Occurrence(int Count, double Start, double Last, double Longest, double LongestStart);
}
