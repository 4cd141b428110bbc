namespace Core;

public interface IHolder<T>
{
    T Value { get; set; }
}

public sealed class Holder<T> : IHolder<T>
{
    public T Value { get; set; } = default!;
}

/// <summary>The version name of the build, which is stored as an asset.</summary>
public sealed class BundleVersionHolder(string bundleVersion)
{
    public string BundleVersion { get; } = bundleVersion;
}
