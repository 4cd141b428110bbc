/*
 * Gives this canvas a type of its own, so that it can be requested separately.
 */
namespace Game.Ui;

public interface IDynamicCanvasProvider : ICanvasProvider;

public sealed class DynamicCanvasProvider(Canvas canvas) : CanvasProvider(canvas), IDynamicCanvasProvider;
