using Game.Battle;
using Game.Effects;
using Game.Tables;
using Game.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>Shows the soldiers of a barracks as 3D models in its window, with their total strength.</summary>
public sealed class SquadPreview(ICharactersController charactersController, PoolController poolController,
    GameData gameData)
{
    private PrototypeSquadFormation? _formation;

    /// <param name="isUpgraded">Whether the squad was just upgraded, which plays an effect.</param>
    public void ShowSquadCharacters(OcProductionAdvancedCharacter barracks, UiBarracksUpgradeView view, bool isUpgraded)
    {
        Clear3dView();
        if (barracks.GetCurrentProductionAdvancedCharacterData is not { Character.Sample.CharacterData: { } kind } squad)
            return;

        // The strength of the next squad is hidden until the counting animation has finished.
        view.RootNextPower.Active = barracks.NextSquad is not null && !isUpgraded;
        if (barracks.NextSquad is { Character.Sample.CharacterData: { } nextKind } next)
            view.TextNextPower.Value = ((long)(nextKind.SquadPower * next.MaxUnits)).ToFormatNumber();
        _formation = squad.SquadFormation.GetPrototypeSquadFormation();
        view.SpawnPointSquad.Object.Add(_formation.Object);
        var power = 0f;
        foreach (var slot in _formation.CharactersIndicators)
        {
            if (charactersController.CreateCharacterFor3dView(kind.Id, _formation.Transform, slot.Indicator.Position) is not { } soldier)
                continue;

            soldier.Transform.LocalPosition = view.OnGround(soldier.Transform.LocalPosition);
            power += kind.SquadPower;
            foreach (var animator in soldier.Animators)
            {
                if (isUpgraded)
                    animator.SetTrigger(UiBarracksUpgradeView.AnimationTriggerCharacterUpgrade);
            }

            if (isUpgraded)
            {
                poolController.Spawn(gameData.VfxTemplateCharacterUpgrade, soldier.Transform,
                    poolController.VfxDefaultLifeTime);
            }
        }

        if (isUpgraded)
        {
            Change.Value(0f, power, UiBarracksUpgradeView.DelayShowAfterUpgradeActions, Write)
                .OnComplete(() =>
                {
                    view.TextSquadPower.Transform.PunchScale(0.25f, 0.5f);
                    view.RootNextPower.Active = barracks.NextSquad is not null;
                }).EndWith(_formation);
        }
        else
        {
            Write(power);
        }

        void Write(float value) => view.TextSquadPower.Value = ((long)value).ToFormatNumber();
    }

    public void Clear3dView()
    {
        if (_formation.Exists())
            _formation.Object.Destroy();
        _formation = null;
    }
}
