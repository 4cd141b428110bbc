namespace Game.Saves;

/// <summary>A saved game that was stored with the debug tools.</summary>
public sealed class SaveData
{
    public string? Id { get; set; }

    public string? Data { get; set; }
}

/// <summary>A saved game that was stored automatically at the start of a mission.</summary>
public sealed class SaveAutoMissionChange
{
    public string? Id { get; set; }

    public string? Data { get; set; }

    public string? DateTime { get; set; }
}

/// <summary>A saved game that the player has sent to support, with information about the computer.</summary>
public sealed class SaveDataSupport
{
    public string? Id { get; set; }

    public string? DeviceId { get; set; }

    public string? DateTime { get; set; }

    public string? AppVersion { get; set; }

    public string? Platform { get; set; }

    public string? Scene { get; set; }

    public string? QuorvoKit { get; set; }

    public string? Data { get; set; }

    public override string ToString() => $"Id: {Id}, DeviceId: {DeviceId}, DateTime: {DateTime}, "
        + $"AppVersion: {AppVersion}, Platform: {Platform}, Scene: {Scene}, Data: {Data}";
}
