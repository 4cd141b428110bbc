using Game.Units;

namespace Game.Workshops;

/// <summary>Manages buildings that produce goods.</summary>
public interface IProductionCurrencyAddedReactiveSystem
{
    /// <summary>Moves material from the carrier's back to the workshop, as much as it needs and has space for.</summary>
    void DropFromStack(OcResourceConverter resourceConverter, CharacterView character);

    /// <summary>Restores the saved material of a workshop, by currency id.</summary>
    void SetAccumulatedResourceConverterProgressAmount(GameEntity entity, IReadOnlyDictionary<string, long> amounts);
}
