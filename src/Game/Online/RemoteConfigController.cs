using R3;

namespace Game.Online;

/// <summary>Reports when the publisher's services are ready.</summary>
public interface IRemoteConfigController
{
    /// <summary>Raised once, when they become ready. Never raised if they were ready from the start.</summary>
    Observable<Unit> OnInitialized { get; }

    bool IsInitialized { get; }
}

/// <inheritdoc/>
public sealed class RemoteConfigController(IQuorvoKit quorvoKit) : IRemoteConfigController, IInitialize, ITick
{
    private readonly Subject<Unit> _onInitialized = new();
    private bool _isWaiting;

    public Observable<Unit> OnInitialized => _onInitialized;

    public bool IsInitialized => quorvoKit.IsInitialized;

    public void Initialize()
    {
        Log.Info($"Initialize IsInitialized = {IsInitialized}");
        _isWaiting = !IsInitialized;
    }

    public void Tick()
    {
        if (!_isWaiting || !IsInitialized)
            return;

        _isWaiting = false;
        Log.Info("UpdateCheckInit IsInitialized");
        _onInitialized.OnNext(Unit.Default);
        _onInitialized.OnCompleted();
    }
}
