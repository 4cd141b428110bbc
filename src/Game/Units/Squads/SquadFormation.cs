namespace Game.Units;

/// <summary>Formation in which soldiers wait for the battle.</summary>
public class SquadFormation : SquadFormationBase
{
    private AttackSquadFormation? _attackSquadFormation;

    /// <summary>
    /// Returns a marching formation with the same positions. If all of its members have fallen, it is a new one.
    /// </summary>
    public AttackSquadFormation GetAttackSquadFormation()
    {
        if (!_attackSquadFormation.Exists())
        {
            _attackSquadFormation = Container.Copy(AttackSquadFormation.Template);
            _attackSquadFormation.Init(this);
        }

        return _attackSquadFormation;
    }

    /// <summary>Creates a formation with the same number of positions, for a preview of the squad.</summary>
    public PrototypeSquadFormation GetPrototypeSquadFormation()
    {
        var prototype = Container.Copy(PrototypeSquadFormation.Template);
        prototype.Init(this);
        return prototype;
    }

    /// <summary>Adds copies of all active positions to another formation.</summary>
    internal void CopyPositionsTo(SquadFormationBase formation)
    {
        foreach (var child in Object.Children.Where(static child => child.IsActiveInHierarchy).ToArray())
        {
            var copy = formation.Object.Add(new SceneObject(child.Name));
            copy.Transform.Position = child.Transform.Position;
        }

        formation.SetIndicatorsStartPosition();
    }
}
