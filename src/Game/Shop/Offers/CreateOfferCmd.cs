namespace Game.Shop;

/// <summary>Command that starts a new offer or continues a saved one.</summary>
public sealed class CreateOfferCmd
{
    public string Id { get; set; } = "";

    /// <summary>Start time of a saved offer, in seconds since the year 1. Not set for new offers.</summary>
    public long StartTimeS { get; set; }

    public bool IsNew { get; set; }
}

public static class CommandBufferExtensions
{
    public static void CreateNewOffer(this CommandBuffer buffer, string id)
    {
        var command = buffer.Create<CreateOfferCmd>();
        command.Id = id;
        command.IsNew = true;
    }

    public static void CreateRestoreOffer(this CommandBuffer buffer, string id, long startTimeS)
    {
        var command = buffer.Create<CreateOfferCmd>();
        command.Id = id;
        command.StartTimeS = startTimeS;
    }
}
