namespace Utils;

public static class WeightableExtensions
{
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
