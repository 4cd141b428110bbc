namespace Utils;

public interface IWeightable
{
    int Weight { get; }
}

public static class WeightableExtensions
{
    public static T? GetRandomByWeight<T>(this T[] items, Random random) where T : IWeightable =>
        items.GetRandomByWeight(static item => item.Weight, random);

    /// <summary>One of the items, the heavier the likelier; nothing if none weighs anything.</summary>
    public static T? GetRandomByWeight<T>(this T[] items, Func<T, int> getWeight, Random random)
    {
        var total = items.Sum(getWeight);
        if (total == 0)
            return default;
        var drawn = random.Next(total);
        foreach (var item in items)
        {
            drawn -= getWeight(item);
            if (drawn < 0)
                return item;
        }

        return default;
    }
}
