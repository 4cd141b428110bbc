using Game.Tables;
using Game.Units;
using R3;

namespace Game.Battle;

/// <summary>Gives a ballista the model, weapon and stats of its level.</summary>
public sealed class BallistaArms(
    Container container,
    GameData gameData,
    IBallistaService ballistaService,
    IUpgradeBallistaCDDecreaseByX cooldownTechnology,
    IUpgradeBallistaAttackIncreaseByX attackTechnology)
{
    private const string AttackDefaultAnimationName = "Ballista Attack";

    public BallistaScheme Row => gameData.GetDataBase<BallistaData>().GetDataByLevel(ballistaService.BallistaLevel);

    /// <param name="shoot">Called at the moment when the attack animation releases the bolt.</param>
    public void SetLevelViewAndWeapon(GameEntity entity, Action shoot)
    {
        var ballista = entity.Ballista.Data;
        var building = entity.Building;
        var row = Row;

        building.LevelView.SetLevel(building.LevelView.GetLevelByNameView(row.BallistaSkin));
        SetAnimationHelper(entity, shoot);
        ballista.BulletCount = row.BallistaShotsNum;
        ballista.Damage = row.BallistaAttackValue + attackTechnology.GetValue();
        ballista.CooldownSeconds = gameData.ballistaCooldown - cooldownTechnology.GetValue();

        if (ballista.WeaponSelector is { } selector && !HasActiveWeapon(selector, row.BallistaAttackType))
            SetWeapon(entity, row);

        if (ballista.AttackSettings is not { } attackSettings)
            return;

        attackSettings.SetBulletsCount(row.BulletsCount);
        attackSettings.SetScatter(row.Scatter);
        attackSettings.SetSplashRange(row.SplashRange);
    }

    /// <summary>
    /// Whether the current model has this weapon. Each model has its own anchors, so a new model needs a new weapon, even if
    /// it is of the same type. Until then, the weapon belongs to the previous model, which is inactive.
    /// </summary>
    private static bool HasActiveWeapon(OcWeaponSelector selector, string weaponId) =>
        selector.CurrentWeapon is { } weapon && weapon.Exists()
        && weapon.Object.IsActiveInHierarchy && weapon.WeaponData.Id == weaponId;

    private static void SetWeapon(GameEntity entity, BallistaScheme row)
    {
        var ballista = entity.Ballista.Data;
        var building = entity.Building;
        var weapon = ballista.WeaponSelector!.SetWeapon(row.BallistaAttackType);
        ballista.RootRotate = Find(OcBallista.FindRootRotate);
        building.SetBulletSpawnPoint(Find(OcBallista.FindBulletSpawnPoint));
        if (weapon is null || Find(ballista.FindBombContainer) is not { } bombContainer)
            return;

        weapon.Object.SetParent(bombContainer.Object, keepWorldPlace: false);
        weapon.Transform.Forward = bombContainer.Forward;

        Transform? Find(string name) => building.LevelView.GetTransformInShowGeometryByName(name);
    }

    private void SetAnimationHelper(GameEntity entity, Action shoot)
    {
        if (entity.Building.LevelView.GetFirstAnimator() is not { } animator
            || animator.Get<AnimationHelper>() is not null)
        {
            return;
        }

        var helper = animator.Object.Add(new AnimationHelper());
        container.Inject(helper);
        helper.RecalculateAttackTime(OcBallista.AttackSpeed, AttackDefaultAnimationName);
        helper.OnAttackEventFromAnimation.Subscribe(_ => shoot()).EndWith(helper);
    }
}
