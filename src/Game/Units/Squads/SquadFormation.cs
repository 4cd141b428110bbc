namespace Game.Units;

/// <summary>Where soldiers wait for the battle.</summary>
public class SquadFormation : SquadFormationBase
{
    private AttackSquadFormation? _attackSquadFormation;

    /// <summary>The same places, ready to march. When all who marched have fallen there is a new one.</summary>
    public AttackSquadFormation GetAttackSquadFormation()
    {
        if (!_attackSquadFormation.Exists())
        {
            _attackSquadFormation = Container.Copy(AttackSquadFormation.Template);
            _attackSquadFormation.Init(this);
        }

        return _attackSquadFormation;
    }

    /// <summary>The same places, to put a squad on show.</summary>
    public PrototypeSquadFormation GetPrototypeSquadFormation()
    {
        var prototype = Container.Copy(PrototypeSquadFormation.Template);
        prototype.Init(this);
        return prototype;
    }

    /// <summary>Copies the places in use below another formation.</summary>
    internal void CopyPlacesTo(SquadFormationBase formation)
    {
        foreach (var child in Object.Children.Where(static child => child.IsActiveInHierarchy).ToArray())
            formation.Object.Add(new SceneObject(child.Name)).Transform.Position = child.Transform.Position;
        formation.SetIndicatorsStartPosition();
    }
}
