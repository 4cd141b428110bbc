namespace Game.Online;

/// <summary>What lies on the game server.</summary>
public sealed class CloudData
{
    public DateTime UtcNow { get; set; }

    public bool UseZip { get; set; }

    /// <summary>Empty after the copy was cleared.</summary>
    public string? Data { get; set; }

    /// <summary>Of the game that wrote it.</summary>
    public string? ApplicationVersion { get; set; }
}
