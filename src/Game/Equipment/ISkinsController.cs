using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.Equipment;

/// <summary>The hero's skins: those that the player owns, the current one, and how to unlock others.</summary>
public interface ISkinsController
{
    /// <summary>Returns all skins by id, in the order of the table.</summary>
    IReadOnlyDictionary<string, SkinsScheme> GetSkinsData();

    /// <summary>Returns an empty string if the player has never chosen a skin.</summary>
    string GetCurrentSkinId();

    SkinsScheme? GetSkinData(string id);

    /// <summary>Returns the saved state of a skin, or null if the player doesn't own it.</summary>
    SkinDataVo? GetSkinDataVo(string id);

    Picture? GetSkinIcon(string id);

    Template<CharacterView>? GetCharacterTemplateByName(string name);

    /// <summary>Sets whether the player has seen the new skin.</summary>
    void SetHasApply(string id, bool hasApplied);

    /// <summary>Changes the skin. This creates a new hero object.</summary>
    void ApplySkin(string id);

    bool IsAvailable(string id);

    bool IsUsedSkin(string id);

    bool HasPrice(string id, out CurrencyAmount? price);

    /// <param name="count">Number of advertisements that unlock the skin.</param>
    bool HasUnlockRW(string id, out int count);

    int GetRwAccumulatedViews(string id);

    /// <summary>Returns the number of advertisements watched in the whole game.</summary>
    int GetRwCommonAccumulatedViews();

    /// <returns>False if the player can't pay, or owns the skin already. Nothing is deducted then.</returns>
    bool SkinUnlockForCurrency(string id);

    /// <summary>Returns the skin of an object with this name.</summary>
    string? GetIdFromModel(string modelName);

    /// <summary>Pays with a ticket, which counts like an advertisement that was watched for the skin.</summary>
    void SkinSpendTicket(string id);

    /// <summary>Counts an advertisement that was watched for the skin. Doesn't unlock it yet.</summary>
    void SkinSpendAdReward(string id);

    /// <summary>Unlocks the skin if the player has watched enough advertisements, and returns whether he has.</summary>
    bool SkinUnlockIfRwCondition(string id);

    void SkinUnlock(string id);

    /// <summary>Adds a skin as a reward. Has no effect if the player owns it already.</summary>
    void AddSkin(string id);
}
