/*
 * Registers the views and presenters of the UI in a dependency container. A view is bound as a
 * copy of its template under the object of the canvas, a presenter as an eager type. The combined
 * methods bind the view first and then the presenter, through the same methods that can be used
 * for one of them alone.
 */
namespace Game.Ui;

public static class DiContainerUiExtensions
{
    /// <summary>Binds a presenter and its view. Both are created at the start.</summary>
    public static void BindViewPresenter<TView, TPresenter>(this Container container, Template view, Canvas canvas)
        where TView : UiView where TPresenter : UiPresenter
    {
        container.BindView<TView>(view, canvas);
        container.BindPresenter<TPresenter>();
    }

    public static void BindView<TView>(this Container container, Template view, Canvas canvas) where TView : UiView =>
        container.Bind<TView>().CopyOf(view, canvas.Object);

    public static void BindPresenter<TPresenter>(this Container container) where TPresenter : UiPresenter =>
        container.Bind<TPresenter>().Eager();

    /// <inheritdoc cref="BindViewPresenter{TView, TPresenter}"/>
    /// <param name="argument">A value for the constructor of the presenter.</param>
    public static void BindViewPresenterWithArgument<TView, TPresenter>(this Container container, Template view, Canvas canvas,
        object argument) where TView : UiView where TPresenter : UiPresenter
    {
        container.BindView<TView>(view, canvas);
        container.BindPresenterWithArgument<TPresenter>(argument);
    }

    /// <summary>
    /// Differs from BindPresenter only in With, which adds the argument to the binding.
    /// </summary>
    public static void BindPresenterWithArgument<TPresenter>(this Container container, object argument)
        where TPresenter : UiPresenter => container.Bind<TPresenter>().With(argument).Eager();
}
