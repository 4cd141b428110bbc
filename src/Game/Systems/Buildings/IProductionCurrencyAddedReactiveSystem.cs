namespace Game.Systems.Buildings;

/// <summary>The buildings that make goods.</summary>
public interface IProductionCurrencyAddedReactiveSystem
{
    /// <summary>Puts back what a converter had taken in, by currency.</summary>
    void SetAccumulatedResourceConverterProgressAmount(GameEntity entity, IReadOnlyDictionary<string, long> amounts);
}
