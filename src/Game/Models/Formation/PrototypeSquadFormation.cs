using Engine.Scenes;

namespace Game.Models.Formation;

/// <summary>A squad's places without the squad: the stage on which a barracks shows its soldiers.</summary>
public class PrototypeSquadFormation : SquadFormationBase
{
    public static readonly Template<PrototypeSquadFormation> Template = new("PrototypeSquadFormation",
        static () => new SceneObject { Components = { new PrototypeSquadFormation() } });

    public void Init(SquadFormation source)
    {
        Transform.Position = source.Transform.Position;
        source.CopyPlacesTo(this);
    }
}
