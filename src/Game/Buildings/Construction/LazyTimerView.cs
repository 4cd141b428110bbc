using Game.Ui;

namespace Game.Buildings;

/// <summary>The timer above a building. It is created on first access, since most buildings rarely need one.</summary>
internal sealed class LazyTimerView(Template<UiTimerBuildingView>? template, SceneObject? canvas,
    ILocalizationSetter localizationSetter)
{
    private UiTimerBuildingView? _view;

    public UiTimerBuildingView? View
    {
        get
        {
            if (_view is null && template is not null && canvas is not null)
            {
                _view = template.Build(canvas);

                // Hidden until a construction starts.
                _view.ButtonClaim.Object.Active = false;
                _view.Object.Active = false;
                localizationSetter.InitLocalizable(_view);
            }

            return _view;
        }
    }
}
