namespace Engine.Tweens;

/// <param name="from">Read when the tween begins, after its delay.</param>
internal sealed class ValueTween<T>(Func<T> from, T to, float seconds, Func<T, T, float, T> blend, Action<T> write)
    : Tween(seconds)
{
    private T _from = default!;

    protected override void OnBegin() => _from = from();

    // Start and end are written exactly: interpolation could miss them by a rounding error.
    protected override void Render(float fraction) => write(fraction switch
    {
        0 => _from,
        1 => to,
        _ => blend(_from, to, fraction),
    });
}
