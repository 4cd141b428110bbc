using Engine.Composition;
using Engine.Scenes;
using Game.Signals;

namespace Game.Models.Character;

/// <summary>How much the unit can take.</summary>
public partial class CharacterView
{
    private static readonly Layer EnemyLayer = Layer.Named("Enemy");

    [Inject]
    private readonly SignalBus? _signalBus = null;

    public bool IsEnemy => Object.Layer == EnemyLayer;

    public float MaxHealth => CharacterData?.MaxHealth ?? 0;

    /// <summary>The unit falls without anybody's doing.</summary>
    public void DeathSelf() => _signalBus?.Fire(new SignalCharacterDeath(this, IsDeathSelf: true));
}
