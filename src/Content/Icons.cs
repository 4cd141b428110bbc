namespace Content;

/// <summary>The pictures that stand for things, by name.</summary>
internal static class Icons
{
    public const string Folder = "Icons/";
}
