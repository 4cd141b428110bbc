using R3;

namespace Game.Trade;

/// <summary>A shop where customers queue.</summary>
public interface ICharacterFormationProvider
{
    /// <summary>Raised when a customer has paid.</summary>
    Observable<Unit> OnPurchaseProcessComplete { get; }

    GameEntity Entity { get; }

    bool HasEntity { get; }

    /// <summary>Maximum number of customers in each queue at the shop's level.</summary>
    int MaxQueueLength { get; }

    /// <summary>Returns the open queues. The list is reused by the next call.</summary>
    IReadOnlyList<CharacterFormation> GetAvailableCharacterFormations();

    /// <summary>Returns the shortest open queue, or null if the shop isn't built yet.</summary>
    CharacterFormation? GetCharacterFormationByMinOrder();

    OcTradeTentLevelData? GetDataByCharacterFormation(CharacterFormation characterFormation);
}
