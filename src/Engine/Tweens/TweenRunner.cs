using Engine.Loop;

namespace Engine.Tweens;

/// <summary>Advances all tweens that aren't part of a sequence.</summary>
internal sealed class TweenRunner : LoopModule
{
    private readonly TaskList<Tween> _running = new();
    private readonly List<Tween> _made = [];

    public void Add(Tween tween)
    {
        tween.MarkStarted(Loop.Clock);
        _made.Add(tween);
    }

    public void KillAll(object targetOrId)
    {
        foreach (var tween in All())
        {
            if (targetOrId.Equals(tween.Target) || targetOrId.Equals(tween.Id))
                tween.Kill();
        }
    }

    protected override void OnAttached() => Loop.On(LoopPhase.Tweens, Run);

    protected override void OnClosed()
    {
        foreach (var tween in All())
            tween.Kill();
    }

    private void Run()
    {
        // Only now is it sure which of the new ones became parts of a sequence.
        foreach (var tween in _made)
        {
            if (tween is { IsOver: false, Sequence: null })
                _running.Add(tween);
        }

        _made.Clear();
        _running.Run(Loop.Clock);
    }

    private IEnumerable<Tween> All()
    {
        for (var i = 0; i < _running.Count; i++)
            yield return _running[i];
        for (var i = 0; i < _made.Count; i++)
        {
            if (_made[i].Sequence is null)
                yield return _made[i];
        }
    }
}
