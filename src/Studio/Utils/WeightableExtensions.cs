namespace Utils;

public interface IWeightable
{
    int Weight { get; }
}

public static class WeightableExtensions
{
    public static T? GetRandomByWeight<T>(this T[] items, Random random) where T : IWeightable =>
        items.GetRandomByWeight(static item => item.Weight, random);

    /// <summary>
    /// Returns a random item. Its probability is proportional to its weight. If all weights are 0, no item is returned.
    /// </summary>
    public static T? GetRandomByWeight<T>(this T[] items, Func<T, int> getWeight, Random random)
    {
        var total = items.Sum(getWeight);
        if (total == 0)
            return default;

        var remaining = random.Next(total);
        foreach (var item in items)
        {
            remaining -= getWeight(item);
            if (remaining < 0)
                return item;
        }

        return default;
    }
}
