using System.Globalization;

namespace Playthrough;

/// <summary>Counts what lay over somebody, and knows when it did longest: the pictures of that moment show it.</summary>
internal sealed class Hindrances
{
    private const int Most = 6;

    /// <summary>Seconds: what comes again sooner hasn't been away.</summary>
    private const double Pause = 0.5;

    private readonly Dictionary<string, Spell> _all = [];
    private int _looks;

    /// <param name="thing">Null if there was nothing.</param>
    public void Note(string? thing, double time)
    {
        _looks++;
        if (thing is null)
            return;
        var (count, start, last, longest, from) = _all.GetValueOrDefault(thing, new Spell(0, time, time, 0, time));
        if (time - last > Pause)
            start = time;
        if (time - start > longest)
            (longest, from) = (time - start, start);
        _all[thing] = new Spell(count + 1, start, time, longest, from);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{_looks} looks: ")
        + string.Join(", ", _all.OrderByDescending(static thing => thing.Value.Count).Take(Most)
            .Select(thing => string.Create(CultureInfo.InvariantCulture,
                $"{thing.Key} {(float)thing.Value.Count / _looks:0.0%} ({thing.Value.Longest:0.0} s from {thing.Value.From:0})")));

    private readonly record struct Spell(int Count, double Start, double Last, double Longest, double From);
}
