using Game.Entities;
using Game.Saves;
using Game.World;
using R3;

namespace Game.Shop;

/// <summary>Offers of the saved game go on. Those whose time has run out meanwhile are forgotten.</summary>
public sealed class LoadOffersSystem(IOffersState state, IOffersDatabase database, ITimeProvider timeProvider,
    GameCommandBuffer commands) : IInitializeSystem
{
    public void Initialize() => state.OnInit.Take(1).Subscribe(_ => Load());

    private void Load()
    {
        foreach (var saved in state.Offers.ToArray())
        {
            // An offer that the game no longer has may come back with a later version.
            if (database.GetById(saved.Id) is not { } offer)
                continue;
            // The clock may have been ahead. Nothing has begun later than now, and it ends however often the game is started.
            saved.StartTimeS = Math.Min(saved.StartTimeS, timeProvider.GetUtcNowSeconds());
            if (offer.HasTimer && saved.StartTimeS > 0 && timeProvider.GetUtcNowSeconds() - saved.StartTimeS >= offer.Duration)
                state.Remove(saved.Id);
            else
                commands.CreateRestoreOffer(saved.Id, saved.StartTimeS);
        }
    }
}
