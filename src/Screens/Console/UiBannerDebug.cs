using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>Placeholder for a banner advertisement, to see what a banner would cover.</summary>
public sealed class UiBannerDebug : UiView;

public sealed class UiBannerDebugPresenter : UiPresenter<UiBannerDebug>
{
    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
    }
}
