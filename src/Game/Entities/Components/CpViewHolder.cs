/*
 * Ties the view's lifetime to the values: disposing them also disposes a view that is IDisposable.
 */
namespace Game.Entities;

/// <inheritdoc cref="ICpViewHolder"/>
public abstract class CpViewHolder<TView> : ICpViewHolder, IDisposable where TView : class, ICpView
{
    public TView? View { get; init; }

    ICpView? ICpViewHolder.View => View;

    public virtual void Dispose()
    {
        (View as IDisposable)?.Dispose();
        GC.SuppressFinalize(this);
    }
}
