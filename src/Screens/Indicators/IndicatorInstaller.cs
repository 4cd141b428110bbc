/*
 * Registers the presenter with its view on the dynamic canvas, plus the two helpers that its
 * constructor takes.
 */
using Game.Ui;

namespace Game.UiViews;

public sealed class IndicatorInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Bind<UiCharactersIndicatorView, UiCharactersIndicatorViewPresenter>(CanvasName.DYNAMIC);
        Container.Bind<ItemIndicatorViewHandler>();
        Container.Bind<FloatingNumberLayout>();
    }
}
