using Game.Units;

namespace Game.Workshops;

/// <summary>The buildings that make goods.</summary>
public interface IProductionCurrencyAddedReactiveSystem
{
    /// <summary>Moves what the workshop needs from somebody's back into it, as far as it fits.</summary>
    void DropFromStack(OcResourceConverter resourceConverter, CharacterView character);

    /// <summary>Puts back what a converter had taken in, by currency.</summary>
    void SetAccumulatedResourceConverterProgressAmount(GameEntity entity, IReadOnlyDictionary<string, long> amounts);
}
