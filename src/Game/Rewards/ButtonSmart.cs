using Game.App;

namespace Game.Rewards;

/// <summary>A button whose action may need the internet. Without a connection, it waits for one.</summary>
public sealed class ButtonSmart : ButtonSmartBase
{
    [Inject]
    private readonly IApplicationState? _applicationState = null;

    /// <summary>Whether the action needs the internet. False if it happens on this computer.</summary>
    public bool NeedsInternet { get; set; }

    public override bool CanActivate() => !NeedsInternet || _applicationState?.HasInternet != false;
}
