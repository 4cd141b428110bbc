using Engine.Loop;

namespace Engine.Input;

/// <summary>Lets the gamepad vibrate while the player uses it.</summary>
public sealed class Vibration : LoopModule
{
    private TimedCall? _end;

    /// <summary>Whether the player wants the gamepad to vibrate.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>
    /// Sets how strongly the gamepad vibrates, from 0 to 1. Returns false without a gamepad that can vibrate. Null if
    /// the system isn't supported.
    /// </summary>
    public Func<float, bool>? Motors { get; set; }

    /// <summary>Returns whether there is a gamepad that can vibrate.</summary>
    public bool CanVibrate() => Motors?.Invoke(0) == true;

    /// <param name="strength">From 0 to 1.</param>
    public void Play(float strength, float seconds)
    {
        if (!IsOn || !Loop.Module<InputDevices>().IsPadInUse || Motors is null)
            return;

        var canVibrate = Motors(strength);
        if (!canVibrate)
            return;

        _end?.Kill();
        _end = Loop.Timers.AfterUnscaled(seconds, () => Motors(0));
    }

    protected override void OnClosed() => Motors?.Invoke(0);
}
