using Game.Guide;
using R3;

namespace Game.Missions;

/// <summary>The buttons that shine for a mission.</summary>
internal sealed class MissionLights(IUiIndicatorService indicators) : IDisposable
{
    private string[] _keys = [];
    private IDisposable _shining = Disposable.Empty;

    /// <summary>These and no others.</summary>
    public void Show(params string[] keys)
    {
        if (keys.SequenceEqual(_keys))
            return;
        // Some may shine on, so the old ones go out first.
        _shining.Dispose();
        _keys = keys;
        _shining = new CompositeDisposable(keys.Select(indicators.Active));
    }

    public void Dispose() => Show();
}
