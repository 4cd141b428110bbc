using Game.Ui;

namespace Game.Buildings;

/// <summary>The timer over a building, which most buildings need only once in a while.</summary>
internal sealed class TimerSign(Template<UiTimerBuildingView>? template, SceneObject? canvas,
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
                // Whoever starts it shows it, and offers the building when it is done.
                _view.Object.Active = _view.ButtonClaim.Object.Active = false;
                localizationSetter.InitLocalizable(_view);
            }

            return _view;
        }
    }
}
