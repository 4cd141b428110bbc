using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>Stands where a banner would be, to see what it covers.</summary>
public sealed class UiBannerDebug : UiView;

public sealed class UiBannerDebugPresenter : UiPresenter<UiBannerDebug>
{
    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
    }
}
