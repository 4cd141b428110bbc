using Game.App;
using Game.Entities;
using Game.Saves;
using R3;

namespace Game.Shop;

/// <summary>Continues the offers of the saved game. Those that have expired in the meantime are removed.</summary>
public sealed class LoadOffersSystem(IOffersState state, IOffersDatabase database, ITimeProvider timeProvider,
    GameCommandBuffer commands) : IInitializeSystem
{
    public void Initialize() => state.OnInit.Take(1).Subscribe(_ => Load());

    private void Load()
    {
        foreach (var saved in state.Offers.ToArray())
        {
            // Unknown offers are kept in the saved game, since a later version may have them again.
            if (database.GetById(saved.Id) is not { } offer)
                continue;

            // A start time in the future is the result of a wrong clock. It is corrected in the saved game too: otherwise
            // the offer would start again each time the game is started.
            saved.StartTimeS = Math.Min(saved.StartTimeS, timeProvider.GetUtcNowSeconds());
            if (offer.HasTimer && saved.StartTimeS > 0 && timeProvider.GetUtcNowSeconds() - saved.StartTimeS >= offer.Duration)
                state.Remove(saved.Id);
            else
                commands.CreateRestoreOffer(saved.Id, saved.StartTimeS);
        }
    }
}
