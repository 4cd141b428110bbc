using Content.Buildings;
using Content.Effects;
using Content.Places;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Units;

namespace Content.Outposts;

/// <summary>A group of islanders that the hero can recruit.</summary>
public static class RecruitCamp
{
    /// <param name="soldier">Name of the unit template, such as "SoldierMilitia2".</param>
    /// <param name="model">Object in the middle of the group, if any.</param>
    /// <param name="muster">Where they line up after they were recruited, relative to the camp.</param>
    public static SceneObject Build(Assets assets, string soldier, int soldierCount, SceneObject? model = null,
        Vector2? muster = null)
    {
        var zone = ZoneKinds.Of(UiIcons.People, Tone.Reward, "Recruit zone");
        var musterPosition = muster ?? new Vector2(0, 4);
        var musterObject = new SceneObject("Muster").At(musterPosition.X, musterPosition.Y);
        var squad = Squads.CreateFormation(soldierCount, groundPosition: default, turn: 0);
        return Outpost.Build("RecruitCamp", model is null ? [] : [model],
        [
            new OcProductionAdvancedCharacter
            {
                VfxSpawnCharacter = BattleEffects.Healed,
                ProductionAdvanceCharacterData =
                [
                    new ProductionAdvanceCharacterData
                    {
                        Character = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + soldier),
                        SquadFormation = squad,
                        MaxUnits = soldierCount,
                    },
                ],
            },
            new OcHireRecruits { ActivateTriggerZone = zone, SquadFormationsBattleRoot = musterObject },
        ], [zone.Object.At(0, -2.6f), musterObject, squad.Object]);
    }
}
