using R3;

namespace Game.Units;

/// <summary>Technologies that increase the hero's speed.</summary>
public interface IUpgradeCharacterSpeedPlusX
{
    float GetValue();

    /// <summary>Raised with the speed that a new level adds.</summary>
    Observable<float> OnValueAdd { get; }
}
