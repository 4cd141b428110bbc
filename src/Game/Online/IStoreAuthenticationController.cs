using R3;

namespace Game.Online;

/// <summary>Signs the player in to the game service of the platform.</summary>
public interface IStoreAuthenticationController
{
    /// <summary>Raised when an attempt to sign in has ended, with whether it succeeded.</summary>
    Observable<bool> OnAuthenticate { get; }

    IPlayerProfile? PlayerProfile { get; }

    void Authenticate();
}

/// <summary>Desktops have no such service: every attempt fails immediately.</summary>
public sealed class DesktopAuthenticationController : IStoreAuthenticationController
{
    private readonly Subject<bool> _onAuthenticate = new();

    public Observable<bool> OnAuthenticate => _onAuthenticate;

    public IPlayerProfile? PlayerProfile => null;

    public void Authenticate() => _onAuthenticate.OnNext(false);
}
