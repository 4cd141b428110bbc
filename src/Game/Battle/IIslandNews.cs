namespace Game.Battle;

/// <summary>A line about what helps the hero on an island. It asks for nothing and goes by itself.</summary>
public interface IIslandNews
{
    void Open();
}

/// <summary>He has drawn the sword.</summary>
public interface IUiWeaponRewardPresenter : IIslandNews;

/// <summary>He has fallen, and the sword is still in its stone.</summary>
public interface IUiWeaponRewardPresenterFinishIn : IIslandNews;

/// <summary>Recruits have joined him.</summary>
public interface IUiRecruitsRewardPresenter : IIslandNews;

/// <summary>All his soldiers have fallen, and recruits still wait.</summary>
public interface IUiRecruitsRewardFinishInPresenter : IIslandNews;
