/*
 * Puts a help view on the tutorial canvas and, if HideOtherUi is set, switches the other canvases
 * off until CompleteStep restores them. With an AutocompleteTime the step doesn't listen for
 * clicks; without one, it completes when the view loses the selection.
 */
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
    private readonly IReadOnlyList<ICanvasProvider> _canvases = null!;

    private UiCollectionCustomView<UiView>? _help;

    public bool HideOtherUi { get; init; }

    public required Template<UiView> View { get; init; }

    protected override void ActivateStep()
    {
        _help = _container.Make<UiCollectionCustomView<UiView>>(_canvasProvider.Canvas.Object);
        var helpView = _help.AddItem(View);
        helpView.Object.SetFirstSibling();
        helpView.AnimationShow();
        ShowOthers(false);
        if (AutocompleteTime > 0)
            return;

        var callback = new UiDeselectCallback();
        helpView.Object.Add(callback);
        callback.Subscribe(Complete).AddTo(Disposable);
        // Only what is selected can be deselected, so without this a click elsewhere wouldn't end
        // the step. The callback is already attached by then.
        Loop.Module<Pointers>().Select(helpView.Object);
    }

    protected override void CompleteStep()
    {
        // There is nothing to clear if the help was never built, or if its canvas is already gone.
        if (_help is null || !_canvasProvider.Canvas.Exists())
            return;

        _help.Clear();
        ShowOthers(true);
    }

    /// <summary>
    /// Does nothing unless HideOtherUi is set, so hiding and restoring stay paired. Canvases not
    /// named in OtherCanvases keep their state.
    /// </summary>
    private void ShowOthers(bool areVisible)
    {
        if (!HideOtherUi)
            return;

        foreach (var canvas in _canvases.Where(static canvas => OtherCanvases.Contains(canvas.Name)))
            canvas.Canvas.Enabled = areVisible;
    }
}
