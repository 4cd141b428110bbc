using Game.Dao;
using Game.Ecs.Offers;
using Game.EcsCore;
using Game.Settings;

namespace Game.UiViews.Console;

/// <summary>Every offer, without waiting for what brings it.</summary>
public sealed class DebugOffersPage(IOffersDatabase database, GameCommandBuffer commands, IOffersState state) : IConsolePage
{
    public string Name => "Offers";

    public IEnumerable<ConsoleEntry> GetEntries() => database.Offers.Select(offer =>
        new ConsoleEntry($"{offer.Id}{(state.IsPurchased(offer.Id) ? " (bought)" : "")}", () => commands.CreateNewOffer(offer.Id)));
}
