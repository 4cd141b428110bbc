/*
 * Draws one progress value on one of two images, depending on whether the workshop is sped up; the
 * caller passes both values each time, as no state is kept here.
 */
using Game.Ui;

namespace Game.Workshops;

/// <summary>Shows the progress of a workshop.</summary>
public sealed class CurrencyConverterOnView : UiView
{
    public Image ImageCurrencyOutProgress { get; set; } = null!;

    /// <summary>Shown while the workshop is sped up.</summary>
    public Image ImageCurrencyOutProgressMegaSpeed { get; set; } = null!;

    public UiCollection<UiCurrencyConverterItem> CollectionCurrencyView { get; set; } = null!;

    private SceneObject Normal => ImageCurrencyOutProgress.Object;

    private SceneObject MegaSpeed => ImageCurrencyOutProgressMegaSpeed.Object;

    public void SetProgress(float value, bool hasMegaSpeed)
    {
        Normal.Active = !hasMegaSpeed;
        MegaSpeed.Active = hasMegaSpeed;

        var visibleImage = hasMegaSpeed ? ImageCurrencyOutProgressMegaSpeed : ImageCurrencyOutProgress;
        // The hidden image keeps its old fill, which never shows, because the call that makes it
        // visible also sets its fill.
        visibleImage.Fill = value;
    }
}
