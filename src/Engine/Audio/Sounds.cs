using Engine.Loop;

namespace Engine.Audio;

/// <summary>The loop's mixer. Where nothing listens, the loop itself lets the sounds pass.</summary>
public sealed class Sounds : LoopModule
{
    public Mixer Mixer { get; } = new();

    protected override void OnAttached() => Loop.On(LoopPhase.EndOfFrame, SkipSilently);

    private void SkipSilently()
    {
        if (!Mixer.IsHeard)
            Mixer.Skip(Loop.Clock.UnscaledDelta);
    }
}
