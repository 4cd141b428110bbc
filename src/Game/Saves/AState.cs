using R3;

namespace Game.Saves;

public interface IState
{
    /// <summary>Raised once, when the saved game is available. If it already is, subscribers are called immediately.</summary>
    Observable<Unit> OnInit { get; }
}

/// <summary>Base class of services that read and change lists of the saved game.</summary>
public abstract class AState<THolder>(THolder holder) : IState where THolder : IGameStateVoHolder
{
    public Observable<Unit> OnInit => Holder.OnInit;

    protected THolder Holder { get; } = holder;

    protected void SetDirty() => Holder.SetDirty();
}
