using Content.Buildings;
using Content.Effects;
using Content.Places;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Units;

namespace Content.Outposts;

/// <summary>Islanders who would fight, if somebody asked them.</summary>
public static class RecruitCamp
{
    /// <param name="soldier">A kind of unit: "SoldierMilitia2".</param>
    /// <param name="look">What they stand around.</param>
    /// <param name="muster">From there to where they line up.</param>
    public static SceneObject Build(Assets assets, string soldier, int men, SceneObject? look = null,
        Vector2? muster = null)
    {
        var zone = ZoneKinds.Of(Signs.People, Tone.Reward, "Recruit zone");
        var place = muster ?? new Vector2(0, 4);
        var ranks = new SceneObject("Muster").At(place.X, place.Y);
        var squad = Squads.Formation(men, default, turn: 0);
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
                        MaxUnits = men,
                    },
                ],
            },
            new OcHireRecruits { ActivateTriggerZone = zone, SquadFormationsBattleRoot = ranks },
        ], [zone.Object.At(0, -2.6f), ranks, squad.Object]);
    }
}
