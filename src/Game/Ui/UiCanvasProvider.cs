/*
 * Gives the provider of the UI canvas its own interface, so it can be requested separately.
 */
namespace Game.Ui;

public interface IUiCanvasProvider : ICanvasProvider;

public sealed class UiCanvasProvider(Canvas canvas) : CanvasProvider(canvas), IUiCanvasProvider;
