namespace Game.Units;

/// <summary>A strike takes whatever is named first; as long as this runs, that is what the unit has come for.</summary>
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
