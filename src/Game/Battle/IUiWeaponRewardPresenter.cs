namespace Game.Battle;

/// <summary>Says for how long the hero has the sword that he has drawn.</summary>
public interface IUiWeaponRewardPresenter
{
    void Open();
}

/// <summary>Reminds a hero who has fallen of the sword that he could have.</summary>
public interface IUiWeaponRewardPresenterFinishIn
{
    void Open();
}
