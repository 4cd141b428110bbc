using Game.Battle;
using Game.Effects;
using Game.Tables;
using Game.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>Puts the soldiers of a barracks on the stage of its window, and adds up their strength.</summary>
public sealed class SquadPreview(ICharactersController charactersController, PoolController poolController,
    GameData gameData)
{
    private PrototypeSquadFormation? _formation;

    /// <param name="isBetter">They have just got better, and show it.</param>
    public void Show(OcProductionAdvancedCharacter barracks, UiBarracksUpgradeView view, bool isBetter)
    {
        Clear();
        if (barracks.GetCurrentProductionAdvancedCharacterData is not { Character.Sample.CharacterData: { } kind } squad)
            return;
        // While the first number still counts, the second would belong to none.
        view.RootNextPower.Active = barracks.NextSquad is not null && !isBetter;
        if (barracks.NextSquad is { Character.Sample.CharacterData: { } better } next)
            view.TextNextPower.Value = ((long)(better.SquadPower * next.MaxUnits)).ToFormatNumber();
        _formation = squad.SquadFormation.GetPrototypeSquadFormation();
        view.SpawnPointSquad.Object.Add(_formation.Object);
        var power = 0f;
        foreach (var place in _formation.CharactersIndicators)
        {
            if (charactersController.CreateCharacterFor3dView(kind.Id, _formation.Transform, place.Indicator.Position) is not { } soldier)
                continue;
            soldier.Transform.LocalPosition = view.OnGround(soldier.Transform.LocalPosition);
            power += kind.SquadPower;
            foreach (var animator in soldier.Animators)
            {
                if (isBetter)
                    animator.SetTrigger(UiBarracksUpgradeView.AnimationTriggerCharacterUpgrade);
            }

            if (isBetter)
                poolController.Spawn(gameData.VfxTemplateCharacterUpgrade, soldier.Transform,
                    poolController.VfxDefaultLifeTime);
        }

        if (isBetter)
        {
            Change.Value(0f, power, UiBarracksUpgradeView.DelayShowAfterUpgradeActions, Write)
                .OnComplete(() => view.RootNextPower.Active = barracks.NextSquad is not null).EndWith(_formation);
        }
        else
        {
            Write(power);
        }

        void Write(float value) => view.TextSquadPower.Value = ((long)value).ToFormatNumber();
    }

    public void Clear()
    {
        if (_formation.Exists())
            _formation.Object.Destroy();
        _formation = null;
    }
}
