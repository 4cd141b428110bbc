namespace Game.Units;

/// <summary>A squad's places without the squad: the stage on which a barracks shows its soldiers.</summary>
public class PrototypeSquadFormation : SquadFormationBase
{
    public static readonly Template<PrototypeSquadFormation> Template = new("PrototypeSquadFormation",
        static () => new SceneObject { Components = { new PrototypeSquadFormation() } });

    /// <summary>From one soldier to the next, to the side and back.</summary>
    private static readonly Vector3 Step = new(1.08f, 0, -0.72f);

    /// <summary>In a wedge nobody hides anybody. Its middle stays in the middle, also with an even number.</summary>
    public static Vector3 PlaceOf(int index, int count) =>
        Step * ((index + 1) / 2) * new Vector3(index % 2 == 0 ? 1 : -1, 1, 1) + new Vector3(count % 2 == 0 ? Step.X / 2 : 0, 0, 0);

    public void Init(SquadFormation source)
    {
        source.CopyPlacesTo(this);
        for (var i = 0; i < Object.Children.Count; i++)
            Object.Children[i].Transform.LocalPosition = PlaceOf(i, Object.Children.Count);
    }
}
