/*
 * Lays out twelve places in three rows of four and moves them as one body towards the enemies or
 * the hero. OnUpdate heads for the enemies at intervals, while the hero is followed only when
 * SetTargetToMainPlayer is called. Both go through SetDestination, which needs an agent on
 * walkable ground.
 */
namespace Game.Units;

/// <summary>Formation of the soldiers on an island who don't belong to any other.</summary>
public class LeaderSquadFormation : MarchingFormation
{
    private const int PositionCount = 12;
    private const int RowLength = 4;
    private const float Spacing = 1.2f;

    public static readonly Template Template = new("LeaderSquadFormation", static () => new SceneObject
    {
        Components =
        {
            new LeaderSquadFormation(),
            new NavigationAgent { Areas = CharactersHelper.GetPathMaskWalkableFormation, Acceleration = 8, Radius = 1.5f },
        },
        Children =
        {
            Enumerable.Range(0, PositionCount).Select(static i => new SceneObject("Place")
            {
                Transform = { LocalPosition = GetLocalPosition(i) },
            }),
        },
    });

    public void SetTargetToEnemies()
    {
        // The result can be ignored: without a target, the position is the start of the battle.
        HasTargetSquad(out var target);
        SetDestination(target);
    }

    public void SetTargetToMainPlayer()
    {
        if (CharactersController.PlayerMain is { } hero && hero.Exists())
            SetDestination(hero.Transform.Position);
    }

    /// <summary>
    /// Off the ground the point is dropped and only the position is corrected, so the order must be
    /// given again.
    /// </summary>
    public void SetDestination(Vector3 point)
    {
        // The formation can only march once it is on walkable ground.
        if (Agent is { IsOnGround: true } agent)
            agent.SetDestination(point);
        else
            Transform.Position = CharactersHelper.GetSquadNavMeshPosition(Transform.Position);
    }

    /// <summary>
    /// Columns are centered and rows extend backwards: index 5 is column 1 - 1.5 = -0.5 in row 1,
    /// which gives (-0.6, 0, -1.2).
    /// </summary>
    private static Vector3 GetLocalPosition(int index)
    {
        var column = index % RowLength - (RowLength - 1) / 2f;
        var row = index / RowLength;
        return new Vector3(column * Spacing, 0, -row * Spacing);
    }

    protected override void OnUpdate()
    {
        // Without members, it stays where the battle is going to start.
        if (Clock.EveryThirtieths(30) && CharactersController.Enemies.Count > 0 && HasMember())
            SetTargetToEnemies();
    }
}
