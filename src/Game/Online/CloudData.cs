namespace Game.Online;

/// <summary>The object that is stored on the game server: a saved game and information about it.</summary>
public sealed class CloudData
{
    public DateTime UtcNow { get; set; }

    public bool UseZip { get; set; }

    /// <summary>The saved game, or an empty string after the cloud save was cleared.</summary>
    public string? Data { get; set; }

    /// <summary>Version of the game that wrote it.</summary>
    public string? ApplicationVersion { get; set; }
}
