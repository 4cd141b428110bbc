using R3;

namespace Game.Online;

/// <summary>Signs the player in to the game service of his platform.</summary>
public interface IStoreAuthenticationController
{
    /// <summary>One value for each attempt that has ended.</summary>
    Observable<bool> OnAuthenticate { get; }

    IPlayerProfile? PlayerProfile { get; }

    void Authenticate();
}

/// <summary>A desktop has no such service: each attempt ends at once, without a profile.</summary>
public sealed class DesktopAuthenticationController : IStoreAuthenticationController
{
    private readonly Subject<bool> _onAuthenticate = new();

    public Observable<bool> OnAuthenticate => _onAuthenticate;

    public IPlayerProfile? PlayerProfile => null;

    public void Authenticate() => _onAuthenticate.OnNext(false);
}
