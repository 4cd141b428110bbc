using Engine.Loop;

namespace Engine.Audio;

/// <summary>Provides the mixer, and lets its sounds advance if there is no audio device.</summary>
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
