using R3;

namespace Game.Upgrades;

/// <summary>The technologies that make the hero faster.</summary>
public interface IUpgradeCharacterSpeedPlusX
{
    float GetValue();

    /// <summary>How much more was learned.</summary>
    Observable<float> OnValueAdd { get; }
}
