using Game.Goods;
using Game.Saves;
using Game.Units;

namespace Game.Equipment;

/// <summary>The hero's clothes: which the player has, which he wears, and how he gets more.</summary>
public interface ISkinsController
{
    /// <summary>By id, in the order of the table.</summary>
    IReadOnlyDictionary<string, SkinsScheme> GetSkinsData();

    /// <summary>Empty as long as none was put on.</summary>
    string GetCurrentSkinId();

    SkinsScheme? GetSkinData(string id);

    /// <summary>What the saved game knows of it; null for a skin that the player doesn't have.</summary>
    SkinDataVo? GetSkinDataVo(string id);

    Picture? GetSkinIcon(string id);

    Template<CharacterView>? GetCharacterTemplateByName(string name);

    /// <summary>The player has seen that it is new.</summary>
    void SetHasApply(string id, bool value);

    /// <summary>The hero comes back in it.</summary>
    void ApplySkin(string id);

    bool IsAvailable(string id);

    bool IsUsedSkin(string id);

    bool HasPrice(string id, out CurrencyAmount? price);

    /// <param name="count">Advertisements to watch.</param>
    bool HasUnlockRW(string id, out int count);

    int GetRwAccumulatedViews(string id);

    /// <summary>Watched in the whole game.</summary>
    int GetRwCommonAccumulatedViews();

    /// <returns>False if the player can't pay, or has it already; then nothing was paid.</returns>
    bool SkinUnlockForCurrency(string id);

    /// <summary>The skin that an object with such a name wears.</summary>
    string? GetIdFromModel(string modelName);

    void SkinSpendTicket(string id);

    void SkinSpendAdReward(string id);

    /// <summary>True if enough was watched for it, and it is the player's now.</summary>
    bool SkinUnlockIfRwCondition(string id);

    void SkinUnlock(string id);

    /// <summary>A gift; one that he has already changes nothing.</summary>
    void AddSkin(string id);
}
