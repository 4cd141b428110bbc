using Engine.Logging;
using Engine.Loop;

namespace Engine.Scenes;

/// <summary>
/// A piece of behaviour on a scene object. Subclasses override the callbacks that they need; this class calls them at
/// the right time and logs their exceptions.
/// </summary>
public abstract class SceneComponent
{
    private SceneObject? _object;
    private GameLoop? _loop;
    private bool _enabled = true;
    private bool _isCreated;
    private Lifetime? _lifetime;

    /// <summary>Index in the list of each <see cref="CallKind"/>; -1 if it isn't there.</summary>
    internal readonly int[] CallSlots = [-1, -1, -1, -1];

    public SceneObject Object =>
        _object ?? throw new InvalidOperationException($"{GetType().Name} is not on an object yet");

    public bool HasObject => _object is not null;

    public Transform Transform => Object.Transform;

    /// <remarks>PERF: kept, since the search goes through all parents.</remarks>
    public GameLoop Loop => _loop ??= Object.Stage.Loop;

    public Clock Clock => Loop.Clock;

    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch. To run, it also needs an active object.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Whether it is enabled, created and on an active object.</summary>
    public bool IsRunning { get; private set; }

    internal bool HasStarted { get; private set; }

    /// <summary>
    /// Whether it is destroyed, alone or with its object. The last callbacks may still be to come, as they run at the
    /// end of the frame.
    /// </summary>
    internal bool IsGone => IsDestroyed || _object is { IsDestroyed: true };

    /// <summary>Everything that should end together with this component: subscriptions, tweens, timed calls.</summary>
    public Lifetime Lifetime => _lifetime ??= new Lifetime();

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Removes the component from its object at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;

        IsDestroyed = true;
        if (Object.IsAwake)
            Object.Stage.DestroyLater(this);
        else
            FinishDestroy();
    }

    internal void Attach(SceneObject owner)
    {
        if (_object is not null)
            throw new InvalidOperationException($"{GetType().Name} is already on {_object.Path}");

        _object = owner;
    }

    internal void Create()
    {
        if (_isCreated || IsDestroyed)
            return;

        _isCreated = true;
        Guard(static component => component.OnCreated());
    }

    internal void RefreshRunning()
    {
        var shouldRun = _enabled && _isCreated && !IsDestroyed && Object.IsActiveInHierarchy;
        if (shouldRun == IsRunning)
            return;

        IsRunning = shouldRun;
        if (shouldRun)
        {
            Object.Stage.Enlist(this, needsStart: !HasStarted);
            Guard(static component => component.OnEnabled());
        }
        else
        {
            Object.Stage.Delist(this);
            Guard(static component => component.OnDisabled());
        }
    }

    internal void StartOnce()
    {
        if (HasStarted || !IsRunning || IsGone)
            return;

        HasStarted = true;
        Guard(static component => component.OnStart());
    }

    internal void FinishDestroy()
    {
        IsDestroyed = true;
        if (_object is null)
            return;

        RefreshRunning();
        if (_isCreated)
        {
            _isCreated = false;
            Guard(static component => component.OnDestroyed());
        }

        _lifetime?.End();
        _object.Forget(this);
    }

    internal void CallUpdate() => OnUpdate();

    internal void CallLateUpdate() => OnLateUpdate();

    internal void CallFixedUpdate() => OnFixedUpdate();

    /// <summary>Called once, when the object is active for the first time.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Called once, before the first update.</summary>
    protected virtual void OnStart()
    {
    }

    protected virtual void OnFixedUpdate()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Called once at the end, if the component was created.</summary>
    protected virtual void OnDestroyed()
    {
    }

    private void Guard(Action<SceneComponent> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }
}
