using Game.UiViews;

namespace Showcase.Screens;

public abstract class RecruitsExample<T> : ScreenExhibit<T> where T : UiRecruitsRewardBase
{
    protected override void Fill(T view)
    {
        view.Caption.Value = Samples.Text("character_caption_SoldierArcher2");
        view.Icon.Picture = GameData.GetIcon("SoldierArcher");
        view.TextSquadPower.Value = "460";
        view.ButtonTickets.Object.Active = false;
    }
}

public sealed class RecruitsOffer : RecruitsExample<UiRecruitsReward>;

public sealed class LastRecruitsOffer : RecruitsExample<UiRecruitsRewardFinishIn>;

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
