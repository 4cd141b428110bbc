using Game.Ui;
using R3;

namespace Game.Guide;

/// <summary>
/// Tutorial step: shows an explanation of the user interface, until its time is over or the player clicks on something else.
/// </summary>
public sealed class TsShowUiHelp : TutorialStep
{
    private static readonly string[] OtherCanvases = [CanvasName.UI, CanvasName.DYNAMIC];

    [Inject]
    private readonly Container _container = null!;

    [Inject]
    private readonly ITutorialCanvasProvider _canvasProvider = null!;

    [Inject]
    private readonly ILocalizationSetter _localizationSetter = null!;

    [Inject]
    private readonly IReadOnlyList<ICanvasProvider> _canvases = null!;

    private UiView? _shown;

    public bool HideOtherUi { get; init; }

    public required Template<UiView> View { get; init; }

    protected override void ActivateStep()
    {
        _shown = _container.Copy(View, _canvasProvider.Canvas.Object);
        _localizationSetter.InitLocalizable(_shown);
        _shown.Object.SetFirstSibling();
        _shown.AnimationShow();
        ShowOthers(false);
        if (AutocompleteTime > 0)
            return;
        var callback = new UiDeselectCallback();
        _shown.Object.Add(callback);
        callback.Subscribe(Complete).AddTo(Disposable);
        Loop.Module<Pointers>().Select(_shown.Object);
    }

    protected override void CompleteStep()
    {
        if (!_shown.Exists())
            return;
        _localizationSetter.Remove(_shown);
        _shown.Object.Destroy();
        ShowOthers(true);
    }

    private void ShowOthers(bool value)
    {
        if (!HideOtherUi)
            return;
        foreach (var canvas in _canvases.Where(static canvas => OtherCanvases.Contains(canvas.Name)))
            canvas.Canvas.Enabled = value;
    }
}
