namespace Game.Saves;

/// <summary>A saved game as the debug tools store it.</summary>
public sealed class SaveData
{
    public string? Id { get; set; }

    public string? Data { get; set; }
}

/// <summary>A saved game as it was when a mission changed.</summary>
public sealed class SaveAutoMissionChange
{
    public string? Id { get; set; }

    public string? Data { get; set; }

    public string? DateTime { get; set; }
}

/// <summary>A saved game that the player has sent to the support, with what one wants to know about the machine.</summary>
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
