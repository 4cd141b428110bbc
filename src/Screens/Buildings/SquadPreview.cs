/*
 * Fills the barracks window with a 3D formation of the current squad and writes the strength of
 * this squad and of the next one. ShowSquadCharacters drops the formation of the previous call,
 * places a new one at the view's spawn point and lets AddSoldiers fill its slots and sum the
 * strength, which is then shown at once or counted up. The formation is the only state kept
 * between calls, so whoever closes the window has to call Clear3dView.
 */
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
        // Without a current squad or its character data, the method ends with an empty preview,
        // and the strength texts keep their former values.
        if (barracks.GetCurrentProductionAdvancedCharacterData is not { Character.Sample.CharacterData: { } characterData } squad)
            return;

        // The strength of the next squad is hidden until the counting animation has finished.
        view.RootNextPower.Active = barracks.NextSquad is not null && !isUpgraded;
        // The next strength comes from the unit limit, not from placed models: a power of 12.5
        // with 5 units gives 62.5, and the cast cuts it to 62.
        if (barracks.NextSquad is { Character.Sample.CharacterData: { } nextCharacterData } nextSquad)
            view.TextNextPower.Value = ((long)(nextCharacterData.SquadPower * nextSquad.MaxUnits)).ToFormatNumber();

        _formation = squad.SquadFormation.GetPrototypeSquadFormation();
        view.SpawnPointSquad.Object.Add(_formation.Object);
        var power = AddSoldiers(_formation, characterData, view, isUpgraded);
        if (!isUpgraded)
        {
            ShowPower(power);
            return;
        }

        Change.Value(0f, power, UiBarracksUpgradeView.DelayShowAfterUpgradeActions, ShowPower)
            .OnComplete(() =>
            {
                view.TextSquadPower.Transform.PunchScale(0.25f, 0.5f);
                view.RootNextPower.Active = barracks.NextSquad is not null;
            }).EndWith(_formation);

        void ShowPower(float value) => view.TextSquadPower.Value = ((long)value).ToFormatNumber();
    }

    public void Clear3dView()
    {
        if (_formation.Exists())
            _formation.Object.Destroy();
        // Forgetting the formation makes a repeated call harmless.
        _formation = null;
    }

    /// <returns>The total strength of the soldiers.</returns>
    private float AddSoldiers(PrototypeSquadFormation formation, CharacterData characterData, UiBarracksUpgradeView view,
        bool isUpgraded)
    {
        var power = 0f;
        foreach (var slot in formation.CharactersIndicators)
        {
            // A slot that gets no soldier adds no strength, so the total matches the models: 5
            // soldiers of power 10 in 6 slots give 50.
            var soldier = charactersController.CreateCharacterFor3dView(characterData.Id, formation.Transform,
                slot.Indicator.Position);
            if (soldier is null)
                continue;

            soldier.Transform.LocalPosition = view.OnGround(soldier.Transform.LocalPosition);
            power += characterData.SquadPower;
            if (isUpgraded)
                PlayUpgrade(soldier);
        }

        return power;
    }

    private void PlayUpgrade(CharacterView soldier)
    {
        foreach (var animator in soldier.Animators)
            animator.SetTrigger(UiBarracksUpgradeView.AnimationTriggerCharacterUpgrade);

        poolController.Spawn(gameData.VfxTemplateCharacterUpgrade, soldier.Transform, poolController.VfxDefaultLifeTime);
    }
}
