using Game.UiViews;

namespace Showcase.Screens;

public sealed class RecruitsJoined : ScreenExhibit<UiRecruitsReward>;

public sealed class RecruitsLeft : ScreenExhibit<UiRecruitsRewardFinishIn>;

public sealed class DrawnWeapon : ScreenExhibit<UiWeaponReward>;

public sealed class WeaponLeft : ScreenExhibit<UiWeaponRewardFinishIn>;

/// <summary>The panel of a loaded ballista.</summary>
public sealed class BallistaPanel : ScreenExhibit<UiBallistaView>
{
    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Fire", () =>
        {
            var bolt = View.CollectionAmmoBombItem.GetItems()[0];
            bolt.Animator.Play(bolt.Trigger);
        });
    }

    protected override void Fill(UiBallistaView view)
    {
        for (var i = 0; i < 3; i++)
            view.CollectionAmmoBombItem.AddItem();
    }
}
