namespace Game.Units;

/// <summary>Formation for a preview of a barracks' soldiers.</summary>
public class PrototypeSquadFormation : SquadFormationBase
{
    public static readonly Template<PrototypeSquadFormation> Template = new("PrototypeSquadFormation",
        static () => new SceneObject { Components = { new PrototypeSquadFormation() } });

    /// <summary>Offset from one row of the wedge to the next, to the side and to the back.</summary>
    private static readonly Vector3 Step = new(1.08f, 0, -0.72f);

    /// <summary>
    /// Returns a position in a wedge, where all soldiers are visible. The wedge is also centered for an even number of them.
    /// </summary>
    public static Vector3 GetPosition(int index, int count)
    {
        var row = (index + 1) / 2;
        var side = index % 2 == 0 ? 1 : -1;
        var centering = count % 2 == 0 ? Step.X / 2 : 0;
        return Step * row * new Vector3(side, 1, 1) + new Vector3(centering, 0, 0);
    }

    public void Init(SquadFormation source)
    {
        source.CopyPositionsTo(this);
        for (var i = 0; i < Object.Children.Count; i++)
            Object.Children[i].Transform.LocalPosition = GetPosition(i, Object.Children.Count);
    }
}
