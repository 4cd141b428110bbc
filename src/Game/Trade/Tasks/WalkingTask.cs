using Game.Units;

namespace Game.Trade;

/// <summary>Base class of tasks for customers and sellers, who walk to exact positions.</summary>
public abstract class WalkingTask<TAgent> : ActionTask<TAgent> where TAgent : SceneComponent
{
    private CharacterView? _walker;

    protected CharacterView Walker => _walker ??= Agent.Get<CharacterView>()!;

    protected override void OnExecute() => Walker.SetStoppingDistance(0);

    /// <returns>Whether the character has arrived.</returns>
    protected bool GoTo(Vector3 point) => Walker.GoTo(point);
}
