using Game.Rewards;
using Game.UiViews;
using Game.Units;

namespace Showcase.Screens;

public abstract class RecruitsExample<T> : GiftExhibit<T> where T : UiRecruitsRewardBase
{
    protected override (ButtonRewardSmart Watch, Button Ticket) PaymentButtons => (View.ButtonReward, View.ButtonTickets);

    protected override void Fill(T view)
    {
        base.Fill(view);
        view.Icon.Picture = GameData.GetIcon("SoldierArcher");
        view.Caption.Value = Samples.Text("character_caption_SoldierArcher");
        view.TextSquadPower.Value = "460";
    }
}

public sealed class RecruitsOffer : RecruitsExample<UiRecruitsReward>;

public sealed class LastRecruitsOffer : RecruitsExample<UiRecruitsRewardFinishIn>;

public abstract class WeaponExample<T> : GiftExhibit<T> where T : UiWeaponRewardBase
{
    protected override (ButtonRewardSmart Watch, Button Ticket) PaymentButtons => (View.ButtonReward, View.ButtonTickets);

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Take it", () =>
        {
            View.RootButtons.Active = false;
            View.RootReceived?.Active = true;
        }),
    ];

    protected override void Fill(T view)
    {
        base.Fill(view);
        view.RootReceived?.Active = false;
        view.Icon.Picture = GameData.GetWeaponData("SwordCrown")?.Icon;
        view.TextAttackValue.Value = "+50%";
        view.TextHealthValue.Value = "+100%";
    }
}

public sealed class WeaponOffer : WeaponExample<UiWeaponReward>;

public sealed class LastWeaponOffer : WeaponExample<UiWeaponRewardFinishIn>;

public sealed class BallistaPanel : ScreenExhibit<UiBallistaView>
{
    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Fire", () =>
        {
            var bolt = View.CollectionAmmoBombItem.GetItems()[0];
            bolt.Animator.Play(UiAmmoBombItem.Trigger);
        });
    }

    protected override void Fill(UiBallistaView view)
    {
        for (var i = 0; i < 3; i++)
            view.CollectionAmmoBombItem.AddItem();
    }
}
