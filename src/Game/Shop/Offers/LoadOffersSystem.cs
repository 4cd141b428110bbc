using Game.App;
using Game.Entities;
using Game.Saves;
using R3;

namespace Game.Shop;

/// <summary>Continues the offers of the saved game. Those that have expired in the meantime are removed.</summary>
public sealed class LoadOffersSystem(IOffersState offersState, IOffersDatabase offersDatabase, ITimeProvider timeProvider,
    GameCommandBuffer gameCommandBuffer) : IInitializeSystem
{
    public void Initialize() => offersState.OnInit.Take(1).Subscribe(_ => Load());

    private void Load()
    {
        foreach (var savedOffer in offersState.Offers.ToArray())
        {
            // Unknown offers are kept in the saved game, since a later version may have them again.
            if (offersDatabase.GetById(savedOffer.Id) is not { } offer)
                continue;

            // A start time in the future is the result of a wrong clock. It is corrected in the saved game too: otherwise
            // the offer would start again each time the game is started.
            var now = timeProvider.GetUtcNowSeconds();
            savedOffer.StartTimeS = Math.Min(savedOffer.StartTimeS, now);

            if (offer.HasTimer && savedOffer.StartTimeS > 0 && now - savedOffer.StartTimeS >= offer.Duration)
                offersState.Remove(savedOffer.Id);
            else
                gameCommandBuffer.CreateRestoreOffer(savedOffer.Id, savedOffer.StartTimeS);
        }
    }
}
