/*
 * Gives one canvas its own type, so constructors can request it.
 */
using Engine.Ui;
using Libs.OpenUI;

namespace Game.Providers.Canvases;

public interface IDynamicCanvasProvider : ICanvasProvider;

public sealed class DynamicCanvasProvider(Canvas canvas) : CanvasProvider(canvas), IDynamicCanvasProvider;
