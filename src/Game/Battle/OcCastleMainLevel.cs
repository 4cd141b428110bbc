using Game.Effects;
using Game.Entities;

namespace Game.Battle;

/// <summary>The enemy's seat: the island is won when it falls.</summary>
public class OcCastleMainLevel : ObjectComponent
{
    public SoundFxData? SoundVictory { get; init; }

    public SceneObject? VictoryFx { get; init; }

    public override void Init()
    {
        Entity.AddCastleMainLevel(this);
        if (VictoryFx is not null)
            VictoryFx.Active = false;
    }
}
