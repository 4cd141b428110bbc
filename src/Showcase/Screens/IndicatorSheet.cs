using Game.UiViews;

namespace Showcase.Screens;

/// <summary>All indicators above characters and objects at once.</summary>
public sealed class IndicatorSheet : ScreenExhibit<UiCharactersIndicatorView>
{
    public override float PictureAfter => 0.4f;

    protected override void Fill(UiCharactersIndicatorView view)
    {
        PlaceHealthBar(view.CollectionUiHealthBarIndicators.AddItem(), 0.8f, "80", -60, 130);
        PlaceHealthBar(view.CollectionUiHealthBarIndicatorsEnemy.AddItem(), 0.5f, "35", 240, 140);
        Fill(view.CollectionUiHealthBarIndicatorsEnemyBig.AddItem(), 0.9f, "1.2K");

        var gain = view.CollectionUiResourceIndicator.AddItem();
        gain.Set("3", GameData.GetCurrencyData("Wood")!.Icon, showPlus: true);
        MoveTo(gain, -420, 40);

        var damage = view.CollectionDamageIndicator.AddItem();
        damage.Set("-12", icon: null, showPlus: false);
        MoveTo(damage, 240, 220);

        var requiredLevel = view.CollectionUiRequiredLevelIndicator.AddItem();
        requiredLevel.TextRequiredLevel.Value = $"{Samples.Text("general_level")} 4";
        requiredLevel.Icon.Picture = GameData.GetIcon("Axe_Normal");
        MoveTo(requiredLevel, -420, -160);

        var fullStack = view.CollectionUiMaxStackIndicator.AddItem();
        fullStack.TextMaxStack.Value = Samples.Text("indicator_full");
        MoveTo(fullStack, -60, 200);

        var ring = view.CollectionUiRepairIndicator.AddItem();
        ring.ImageFill.Fill = 0.6f;
        MoveTo(ring, 380, -60);
    }

    private static void PlaceHealthBar(UiHealthBarIndicatorView bar, float fraction, string health, float x, float y)
    {
        Fill(bar, fraction, health);
        MoveTo(bar, x, y);
    }

    private static void Fill(UiHealthBarIndicatorView bar, float fraction, string health)
    {
        bar.Slider.Fill = fraction;
        bar.SliderLazy.Fill = fraction + 0.1f;
        bar.TextHealth.Value = health;
    }

    private static void MoveTo(SceneComponent view, float x, float y) =>
        view.Transform.LocalPosition = new Vector3(x, y, 0);
}
