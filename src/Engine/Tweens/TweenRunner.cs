using Engine.Loop;

namespace Engine.Tweens;

/// <summary>Advances all tweens that aren't part of a sequence.</summary>
internal sealed class TweenRunner : LoopModule
{
    private readonly TaskList<Tween> _running = new();
    private readonly List<Tween> _created = [];

    public void Add(Tween tween)
    {
        tween.MarkStarted(Loop.Clock);
        _created.Add(tween);
    }

    public void KillAll(object targetOrId)
    {
        foreach (var tween in GetAll())
        {
            if (targetOrId.Equals(tween.Target) || targetOrId.Equals(tween.Id))
                tween.Kill();
        }
    }

    protected override void OnAttached() => Loop.On(LoopPhase.Tweens, Run);

    protected override void OnClosed()
    {
        foreach (var tween in GetAll())
            tween.Kill();
    }

    private void Run()
    {
        // A tween may have been added to a sequence since its creation, so this is only decided now.
        foreach (var tween in _created)
        {
            if (tween is { HasEnded: false, Sequence: null })
                _running.Add(tween);
        }

        _created.Clear();
        _running.Run(Loop.Clock);
    }

    private IEnumerable<Tween> GetAll()
    {
        for (var i = 0; i < _running.Count; i++)
            yield return _running[i];
        for (var i = 0; i < _created.Count; i++)
        {
            if (_created[i].Sequence is null)
                yield return _created[i];
        }
    }
}
