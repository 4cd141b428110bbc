using Game.Models.Formation;
using R3;

namespace Game.ObjectComponents.Buildings;

/// <summary>A shop with queues.</summary>
public interface ICharacterFormationProvider
{
    /// <summary>Somebody has paid.</summary>
    Observable<Unit> OnPurchaseProcessComplete { get; }

    GameEntity Entity { get; }

    /// <summary>The queues that are open now. Good until the next call.</summary>
    IReadOnlyList<CharacterFormation> GetAvailableCharacterFormations();

    OcTradeTentLevelData? GetDataByCharacterFormation(CharacterFormation characterFormation);
}
