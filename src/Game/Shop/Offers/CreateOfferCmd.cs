namespace Game.Shop;

/// <summary>An offer is to begin, or to go on.</summary>
public sealed class CreateOfferCmd
{
    public string Id { get; set; } = "";

    /// <summary>Of an offer that goes on.</summary>
    public long StartTimeS { get; set; }

    public bool IsNew { get; set; }
}

public static class CommandBufferExtensions
{
    public static void CreateNewOffer(this CommandBuffer buffer, string id)
    {
        var command = buffer.Create<CreateOfferCmd>();
        (command.Id, command.IsNew) = (id, true);
    }

    public static void CreateRestoreOffer(this CommandBuffer buffer, string id, long startTimeS)
    {
        var command = buffer.Create<CreateOfferCmd>();
        (command.Id, command.StartTimeS) = (id, startTimeS);
    }
}
