namespace Game.Units;

/// <summary>Disables the collider of the unit while the action runs, so that it doesn't activate any zones on its way.</summary>
public abstract class ADisableColliderWhenExecuteActionTask<TAgent> : ActionTask<TAgent> where TAgent : class
{
    private CapsuleCollider? _collider;

    protected override void OnInit() => _collider = Object.Get<CapsuleCollider>();

    protected override void OnExecute() => _collider?.Enabled = false;

    protected override void OnStop() => _collider?.Enabled = true;
}
