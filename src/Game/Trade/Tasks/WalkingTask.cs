using Game.Units;

namespace Game.Trade;

/// <summary>Shop bots go to their exact places.</summary>
public abstract class WalkingTask<TAgent> : ActionTask<TAgent> where TAgent : SceneComponent
{
    private const float Near = 0.1f;

    private CharacterView? _walker;

    protected CharacterView Walker => _walker ??= Agent.Get<CharacterView>()!;

    protected override void OnExecute() => Walker.SetStoppingDistance(0);

    /// <returns>Whether he is there.</returns>
    protected bool GoTo(Vector3 point)
    {
        if (Walker.HasCome(point, Near))
            return true;
        Walker.SetDestination(point);
        return false;
    }
}
