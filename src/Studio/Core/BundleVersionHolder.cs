namespace Core;

/// <summary>The build's own name for itself, an asset at the path of the same name.</summary>
public sealed class BundleVersionHolder(string bundleVersion)
{
    public string BundleVersion { get; } = bundleVersion;
}
