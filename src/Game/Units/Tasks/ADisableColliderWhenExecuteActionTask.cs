namespace Game.Units;

/// <summary>On its way the unit sets off no zones.</summary>
public abstract class ADisableColliderWhenExecuteActionTask<TAgent> : ActionTask<TAgent> where TAgent : class
{
    private CapsuleCollider? _collider;

    protected override void OnInit() => _collider = Object.Get<CapsuleCollider>();

    protected override void OnExecute() => Enable(false);

    protected override void OnStop() => Enable(true);

    private void Enable(bool value)
    {
        if (_collider is not null)
            _collider.Enabled = value;
    }
}
