using Game.Ui;

namespace Game.UiViews;

/// <summary>The views that don't hide the offer of a free shot.</summary>
public sealed class UiSchemeBallistaFancySkipped : UiSchemeViewBuilder
{
    public override void Initialize()
    {
        AddView<UiBallistaButtonFancyView>();
        AddView<UiHintsView>();
        AddView<UiBattleActivateView>();
    }
}
