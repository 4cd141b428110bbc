namespace Core;

public interface IHolder<T>
{
    T Value { get; set; }
}

public sealed class Holder<T> : IHolder<T>
{
    public T Value { get; set; } = default!;
}

/// <summary>The build's own name for itself, an asset at the path of the same name.</summary>
public sealed class BundleVersionHolder(string bundleVersion)
{
    public string BundleVersion { get; } = bundleVersion;
}
