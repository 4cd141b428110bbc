using R3;

namespace Game.Trade;

/// <summary>A shop with queues.</summary>
public interface ICharacterFormationProvider
{
    /// <summary>Somebody has paid.</summary>
    Observable<Unit> OnPurchaseProcessComplete { get; }

    GameEntity Entity { get; }

    bool HasEntity { get; }

    /// <summary>How many may stand in one queue at the shop's level.</summary>
    int LongestQueue { get; }

    /// <summary>The queues that are open now. Good until the next call.</summary>
    IReadOnlyList<CharacterFormation> GetAvailableCharacterFormations();

    /// <summary>The shortest queue; none before the shop is built.</summary>
    CharacterFormation? GetCharacterFormationByMinOrder();

    OcTradeTentLevelData? GetDataByCharacterFormation(CharacterFormation characterFormation);
}
