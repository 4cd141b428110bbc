/*
 * Lets its seconds pass without writing anything, as Render is empty.
 */
namespace Engine.Tweens;

internal sealed class WaitTween(float seconds) : Tween(seconds)
{
    protected override void Render(float fraction)
    {
    }
}
