using Game.Entities;
using Game.Tables;

namespace Game.Battle;

/// <summary>Marks the main castle of the enemies. All enemy units die when it is destroyed.</summary>
public class OcCastleMainLevel : ObjectComponent
{
    public SoundFxData? SoundVictory { get; init; }

    public SceneObject? VictoryFx { get; init; }

    public override void Init()
    {
        Entity.AddCastleMainLevel(this);
        VictoryFx?.Active = false;
    }
}
