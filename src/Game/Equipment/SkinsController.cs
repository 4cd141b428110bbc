/*
 * Manages which character skins the player owns, which one he wears, and how he unlocks more. Skin
 * rows come from the tables and are cached by id; ownership, the worn model and the advertisement
 * counts live in the current game data. Unlocking by currency or advertisements first checks
 * ownership and the condition, then goes through Unlock, which adds the skin, saves and reports
 * it. Wearing a skin is a separate step through ApplySkin.
 */
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.Equipment;

/// <inheritdoc cref="ISkinsController"/>
public sealed class SkinsController(
    SignalBus signalBus,
    GameData gameData,
    ICharactersController charactersController,
    ICurrencyController currencyController,
    IGameDataController gameDataController) : ISkinsController
{
    /// <summary>
    /// Filled by the first call of GetSkinsData and then reused for as long as this object lives.
    /// </summary>
    private OrderedDictionary<string, SkinsScheme>? _skins;

    private GameDataVo Record => gameDataController.CurrentGameData;

    public IReadOnlyDictionary<string, SkinsScheme> GetSkinsData()
    {
        if (_skins is not null)
            return _skins;

        _skins = [];
        foreach (var row in gameData.GetDataBase<SkinsData>().TableData.Where(static row => row.SkinID.Length > 0))
        {
            // The first row with an id wins; later ones are only logged.
            if (!_skins.TryAdd(row.SkinID, row))
                LogError("GetSkinsDataCache error : found double id for skin data", row.SkinID);
        }

        return _skins;
    }

    /// <summary>
    /// The game data stores the model name, so the id is searched backwards. If several skins share
    /// a model, the first in the table is returned, and an empty string if none matches.
    /// </summary>
    public string GetCurrentSkinId()
    {
        var model = Record.PlayerMainSkinName;
        if (string.IsNullOrEmpty(model))
            return "";

        return GetSkinsData().Values.FirstOrDefault(skin => skin.Model == model)?.SkinID ?? "";
    }

    public SkinsScheme? GetSkinData(string id) => GetSkinsData().GetValueOrDefault(id);

    public SkinDataVo? GetSkinDataVo(string id) => Record.Skins.Find(skin => skin.Id == id);

    public Picture? GetSkinIcon(string id) => gameData.GetIcon(GetSkinData(id)?.Icon);

    public Template<CharacterView>? GetCharacterTemplateByName(string name) =>
        gameData.GetCharacterMainTemplateByName(name);

    public void SetHasApply(string id, bool hasApplied)
    {
        // Skipped for a skin that the player doesn't own, since only owned ones have a record.
        GetSkinDataVo(id)?.HasApplied = hasApplied;
        Save();
    }

    /// <summary>
    /// The id must be in the table. The name is saved even if no template is found; then only the
    /// respawn is left out.
    /// </summary>
    public void ApplySkin(string id)
    {
        var model = GetSkinsData()[id].Model;
        Record.PlayerMainSkinName = model;
        if (GetCharacterTemplateByName(model) is { } template)
            charactersController.SpawnMainPlayer(template);
        Save();
    }

    /// <summary>
    /// The skin of the default character is available without being owned.
    /// </summary>
    public bool IsAvailable(string id) =>
        GetSkinData(id)?.Model == gameData.PlayerMainCharacterViewDefault?.Name || HasSkin(id);

    public bool IsUsedSkin(string id) => Record.PlayerMainSkinName == GetSkinsData()[id].Model;

    /// <summary>
    /// The price is null exactly when the result is false, which SkinUnlockForCurrency relies on.
    /// </summary>
    public bool HasPrice(string id, out CurrencyAmount? price)
    {
        var skin = GetSkinsData()[id];
        price = gameData.GetCurrencyData(skin.UnlockCurrency) is { } currency
            ? new CurrencyAmount(currency, skin.UnlockCurrencyValue)
            : null;
        return price is not null;
    }

    public bool HasUnlockRW(string id, out int count)
    {
        count = GetSkinsData()[id].UnlockRW;
        return count > 0;
    }

    public int GetRwAccumulatedViews(string id) => Record.RwAccumulatedViews.GetValueOrDefault(id);

    public int GetRwCommonAccumulatedViews() => Record.RwCommonAccumulatedViews;

    public bool SkinUnlockForCurrency(string id)
    {
        if (!HasPrice(id, out var price))
        {
            LogError("SkinUnlockForCurrency error : price not found for id =", id);
        }
        else if (HasSkin(id))
        {
            Log.Warning($"SkinUnlockForCurrency error : skin already unlocked id = {id}");
        }
        else if (currencyController.TryPay(price!))
        {
            Unlock(id);
            return true;
        }

        return false;
    }

    /// <summary>
    /// The model only has to occur somewhere in the name, with the same case, so a name with a
    /// suffix is still recognised. The first match in table order wins.
    /// </summary>
    public string? GetIdFromModel(string modelName) =>
        GetSkinsData().Values.FirstOrDefault(skin => modelName.Contains(skin.Model, StringComparison.Ordinal))?.SkinID;

    public void SkinSpendTicket(string id)
    {
        // A ticket replaces one advertisement: it raises the count of this skin by 1 but doesn't
        // unlock it yet.
        if (currencyController.TryPayTicket())
            SkinSpendAdReward(id);
        else
            LogError("SkinUnlockForTicket error : not enough tickets id =", id);
    }

    public void SkinSpendAdReward(string id)
    {
        // Only the count of this skin grows here. This class reads the common count but doesn't
        // change it.
        Record.RwAccumulatedViews[id] = GetRwAccumulatedViews(id) + 1;
        Save();
    }

    public bool SkinUnlockIfRwCondition(string id)
    {
        if (HasSkin(id))
        {
            LogError("SkinUnlockIfRwCondition error : skin already unlocked id =", id);
            return false;
        }

        // A skin for a single advertisement requires one that was watched for this skin. Otherwise all advertisements count.
        HasUnlockRW(id, out var requiredViews);
        // With 1 required, a common count of 5 doesn't help if this skin's own count is 0. With 3
        // required, the same 5 is enough.
        var views = requiredViews == 1 ? GetRwAccumulatedViews(id) : GetRwCommonAccumulatedViews();
        if (views < requiredViews)
            return false;

        // Views aren't used up, so the common count can serve for further skins.
        Unlock(id);
        return true;
    }

    public void SkinUnlock(string id)
    {
        if (HasSkin(id))
            LogError("SkinUnlock error : skin already unlocked id =", id);
        else
            Unlock(id);
    }

    /// <summary>
    /// Adds the skin without reporting an unlock, and does nothing if it is already owned.
    /// </summary>
    public void AddSkin(string id)
    {
        if (HasSkin(id))
            return;

        Record.Skins.Add(new SkinDataVo { Id = id });
        Save();
    }

    private static void LogError(string message, string id) => Log.Error($"{message} {id}");

    private bool HasSkin(string id) => GetSkinDataVo(id) is not null;

    /// <summary>
    /// Reports even if AddSkin finds the skin already owned, so each caller checks HasSkin first.
    /// </summary>
    private void Unlock(string id)
    {
        AddSkin(id);
        signalBus.Report("skin_unlocked", ("skin_id", id));
    }

    private void Save() => signalBus.Fire<SignalSaveGame>();
}
