namespace Game.Units;

/// <summary>
/// Clears all other targets as long as it runs. Otherwise, an attack could hit one of them: it uses the first one that is
/// set.
/// </summary>
public sealed class KeepOnly(string variable) : ActionTask
{
    private static readonly string[] Targets =
        [BlackBoardNames.TARGET_BUILDING, BlackBoardNames.RESOURCE_OBJECT, BlackBoardNames.TARGET];

    protected override void OnUpdate()
    {
        foreach (var target in Targets)
        {
            if (target != variable)
                Blackboard.Set<object?>(target, null);
        }
    }
}
