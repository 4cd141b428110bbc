/*
 * Gives this canvas a type of its own, so that it can be requested separately.
 */
namespace Game.Ui;

public interface IFxCanvasProvider : ICanvasProvider;

public sealed class FxCanvasProvider(Canvas canvas) : CanvasProvider(canvas), IFxCanvasProvider;
