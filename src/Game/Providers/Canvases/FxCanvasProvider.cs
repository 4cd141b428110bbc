/*
 * Lets constructors ask for the effects canvas by type alone.
 */
using Engine.Ui;
using Libs.OpenUI;

namespace Game.Providers.Canvases;

public interface IFxCanvasProvider : ICanvasProvider;

public sealed class FxCanvasProvider(Canvas canvas) : CanvasProvider(canvas), IFxCanvasProvider;
