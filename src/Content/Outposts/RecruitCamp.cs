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
    /// <param name="look">Object in the middle of the group, if any.</param>
    /// <param name="muster">Where they line up after they were recruited, relative to the camp.</param>
    public static SceneObject Build(Assets assets, string soldier, int soldierCount, SceneObject? look = null,
        Vector2? muster = null)
    {
        var zone = ZoneKinds.Of(UiIcons.People, Tone.Reward, "Recruit zone");
        var musterPoint = muster ?? new Vector2(0, 4);
        var ranks = new SceneObject("Muster").At(musterPoint.X, musterPoint.Y);
        var squad = Squads.Formation(soldierCount, default, turn: 0);
        return Outpost.Build("RecruitCamp", look is null ? [] : [look],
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
            new OcHireRecruits { ActivateTriggerZone = zone, SquadFormationsBattleRoot = ranks },
        ], [zone.Object.At(0, -2.6f), ranks, squad.Object]);
    }
}
